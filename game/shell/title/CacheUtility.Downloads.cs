namespace Brindlecourt;

/// <summary>What the title fetches, and can fetch again.</summary>
public static partial class CacheUtility
{
    /// <summary>The built-in tables count again, until a login brings newer ones.</summary>
    public static void ClearMasterDataCache()
    {
        MasterDataAccessor.ClearCache();
        MasterDataAccessor.MasterDataVersion.UpdateCachedVersion(0);
        FileUtility.DeleteFiles($"*MasterData*{MasterDataPath.Extension}");
    }

    /// <summary>The next login fetches the catalogue again, and no bundle counts as downloaded.</summary>
    public static void ClearAssetBundleCache()
    {
        AssetDownloadManager.DeleteCatalog();
        ClearTemplateCaches();
        BundleCache.Clear();
    }

    /// <summary>What they hold may come from a bundle that is about to go.</summary>
    public static void ClearTemplateCaches()
    {
        RoomTemplateCache.Clear();
        RoomCharacterTemplateCache.Clear();
        MansionFloorCache.Clear();
    }
}
