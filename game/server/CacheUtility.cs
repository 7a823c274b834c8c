namespace Brindlecourt;

/// <summary>Gives back what is only kept to save time.</summary>
public static class CacheUtility
{
    /// <summary>It takes several frames: for moments behind a fade, and for emergencies.</summary>
    public static void ClearMemory()
    {
        TextureMemory.FreeUnused();
        GC.Collect();
    }

    /// <summary>Forgets all stages, and deletes the files from which they could come back.</summary>
    public static void ClearPuzzleSettingCache()
    {
        PuzzleStageSettingCache.ClearArchiveCache();
        DeleteDownloads($"*.{PuzzleStageDownloadManager.CATALOG_EXTENSION}");
        DeleteDownloads($"*.{PuzzleStageDownloadManager.ARCHIVE_EXTENSION}");
    }

    /// <summary>The built-in tables count again, until a login brings newer ones.</summary>
    public static void ClearMasterDataCache()
    {
        MasterDataAccessor.ClearCache();
        MasterDataAccessor.MasterDataVersion.UpdateCachedVersion(0);
        DeleteDownloads($"*MasterData*{MasterDataPath.Extension}");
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

    private static void DeleteDownloads(string pattern)
    {
        try
        {
            Array.ForEach(Directory.GetFiles(PlatformUtility.GetWritablePath(), pattern), FileUtility.DeleteFile);
        }
        catch (Exception exception) when (FileUtility.IsDiskError(exception))
        {
            Log.Warning($"The downloads cannot be listed: {exception.Message}");
        }
    }
}
