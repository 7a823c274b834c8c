namespace Brindlecourt;

/// <summary>Turns the names that tables and stories use into addresses of the content.</summary>
public static class AssetAddressUtility
{
    public static string BgmNameToAddress(string name) => "BGM/" + name;

    public static string SeNameToAddress(string name) => "SE/" + name;

    /// <summary>Whether a sound can be played without a download.</summary>
    public static bool IsDownloaded(string address) => GameContent.HasSound(address);

    public static string MansionAssetNameToAddress(string name) => "Mansion/Prefab/" + name;

    public static string RoomTemplateAddress(string name) => "Prefab/Room/" + name;
}
