namespace Brindlecourt;

/// <summary>The stage archives as the packer writes them. The game gets them from its server; tools and tests take them from here.</summary>
public static class PackedStageArchives
{
    public const string Folder = "PuzzleData/Archives";

    /// <summary>Does for the stages what a login would do. The game has to be started.</summary>
    public static void PutInPlaceOfDownloads()
    {
        foreach (var name in PuzzleStageDownloadManager.GetPuzzleArchivesToDownload(PuzzleStageSettingCache.Catalog))
        {
            PuzzleStageDownloadManager.SaveArchive(name, Engine.Resources.ReadBytes($"{Folder}/{name}"));
        }

        PuzzleStageSettingUtility.Init();
    }
}
