namespace Brindlecourt;

/// <summary>Content that a template names by its address.</summary>
public sealed record AssetReference(string Address)
{
    public static AssetReference Parse(string address) => new(address);

    public override string ToString() => Address;
}
