namespace Brindlecourt;

/// <summary>Turns the names that tables and stories use into addresses of the content, and tells what these still need.</summary>
public static class AssetAddressUtility
{
    private const string BgmPrefix = "BGM/";
    private const string SePrefix = "SE/";

    public static string BgmNameToAddress(string name) => BgmPrefix + name;

    public static string SeNameToAddress(string name) => SePrefix + name;

    public static string TutorialImageNameToAddress(string name) => "Tutorial/Image/" + name;

    public static string MansionAssetNameToAddress(string name) => "Mansion/Prefab/" + name;

    public static string RoomTemplateAddress(string name) => "Prefab/Room/" + name;

    public static string StoryTemplateAddress(string name) => "Prefab/Story/" + name;

    public static bool IsBgmAddress(string text) => text.Contains(BgmPrefix, StringComparison.Ordinal);

    public static bool IsSeAddress(string text) => text.Contains(SePrefix, StringComparison.Ordinal);

    public static bool ExistsInCatalog(string address) => AssetCatalog.Current.Addresses.ContainsKey(address);

    /// <summary>Whether it can be loaded without a download.</summary>
    public static bool IsDownloaded(string address) =>
        ExistsInCatalog(address) && AssetCatalog.Current.GetBundles(address).All(BundleCache.IsCached);

    /// <summary>The bytes that are still missing. Unknown addresses need none.</summary>
    public static long CalcTotalDownloadSize(IEnumerable<string> addresses) =>
        GetAssetBundleRequestOptions(addresses).Sum(static bundle => bundle.BundleSize);

    /// <summary>The bundles that the addresses need, each once, in the order in which they are reached.</summary>
    public static IEnumerable<AssetBundleOption> ExtractAssetBundleResources(IEnumerable<string> addresses) =>
        addresses.SelectMany(AssetCatalog.Current.GetBundles).Distinct();

    /// <summary>Those of them that have to be downloaded.</summary>
    public static IEnumerable<AssetBundleOption> GetAssetBundleRequestOptions(IEnumerable<string> addresses) =>
        ExtractAssetBundleResources(addresses).Where(static bundle => bundle.BundleSize > 0 && !BundleCache.IsCached(bundle));
}
