namespace Brindlecourt;

/// <summary>A row of a master table.</summary>
public interface IMasterDataKey
{
    /// <summary>Names the row within its table.</summary>
    string? Key { get; }
}
