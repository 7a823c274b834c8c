namespace Brindlecourt;

/// <summary>Gives back what is only kept to save time.</summary>
public static class CacheUtility
{
    public static void ClearMemory()
    {
        TextureMemory.FreeUnused();
        GC.Collect();
    }

    /// <summary>Forgets all stages, and deletes the files from which they could come back.</summary>
    public static void ClearPuzzleSettingCache()
    {
        PuzzleStageSettingCache.ClearArchiveCache();
        foreach (var extension in new[] { PuzzleStageDownloadManager.CATALOG_EXTENSION, PuzzleStageDownloadManager.ARCHIVE_EXTENSION })
        {
            Array.ForEach(Directory.GetFiles(PlatformUtility.GetWritablePath(), $"*.{extension}"), FileUtility.DeleteFile);
        }
    }
}
