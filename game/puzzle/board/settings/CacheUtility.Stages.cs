namespace Brindlecourt;

public static partial class CacheUtility
{
    /// <summary>Forgets all stages, and deletes the files from which they could come back.</summary>
    public static void ClearPuzzleSettingCache()
    {
        PuzzleStageSettingCache.ClearArchiveCache();
        FileUtility.DeleteFiles($"*.{PuzzleStageDownloadManager.CATALOG_EXTENSION}");
        FileUtility.DeleteFiles($"*.{PuzzleStageDownloadManager.ARCHIVE_EXTENSION}");
    }
}
