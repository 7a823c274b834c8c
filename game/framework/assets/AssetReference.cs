namespace Brindlecourt;

/// <summary>Content that a template names by its address.</summary>
public sealed record AssetReference(string Address)
{
    public static AssetReference Parse(string address) => new(address);

    /// <summary>Code that plays or loads by address takes a reference as well.</summary>
    public static implicit operator string(AssetReference reference) => reference.Address;

    public override string ToString() => Address;
}
