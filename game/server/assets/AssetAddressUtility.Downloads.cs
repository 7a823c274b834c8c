namespace Brindlecourt;

/// <summary>What the addresses still need from the server.</summary>
public static partial class AssetAddressUtility
{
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
