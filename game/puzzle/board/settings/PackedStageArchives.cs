namespace Brindlecourt;

/// <summary>
/// The archives that come with the game. As long as no server offers stages, they are put where a download would put them.
/// </summary>
public static class PackedStageArchives
{
    public const string Folder = "PuzzleData/Archives";

    /// <summary>Once at the start, after the built-in catalogue has been loaded.</summary>
    public static void PutInPlaceOfDownloads()
    {
        foreach (var name in PuzzleStageDownloadManager.GetPuzzleArchivesToDownload(PuzzleStageSettingCache.Catalog))
        {
            PuzzleStageDownloadManager.SaveArchive(name, Resources.ReadBytes($"{Folder}/{name}"));
        }
    }
}
