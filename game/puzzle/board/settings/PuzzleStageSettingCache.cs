/*
 * Keeps the stage catalogue in use and the still encoded bytes of unpacked stages, all held in the
 * values of the current run. Loading a catalogue first empties what was built from the previous
 * one, then puts the new one in place. A request for a stage looks among the kept bytes, and on a
 * miss asks the catalogue for the archive, unpacks all of it and looks again. The last stage for a
 * player comes from the same catalogue through player sets built at first use. The check for
 * broken files reads a catalogue by name without putting it to use.
 */
using System.Text;
using System.Text.Json;

namespace Brindlecourt;

/// <summary>The catalogue in use, and the stages that were taken out of their archives.</summary>
public static class PuzzleStageSettingCache
{
    public const string CatalogPath = "PuzzleData/PuzzleCatalog";

    public static PuzzleStageSettingCatalog Catalog { get => ThisRun.Catalog; private set => ThisRun.Catalog = value; }

    /// <summary>The last regular stage for this player.</summary>
    public static int MaxStage
    {
        // The groups are searched from A to D and the first one with the player wins: someone
        // listed in A with 50 and in C with 80 gets 50. The user id is read at each call, while
        // the sets stay until ClearArchiveCache drops them.
        get
        {
            ThisRun.CachedStageGroups ??= Prepare(Catalog.StageGroupA, Catalog.StageGroupB, Catalog.StageGroupC, Catalog.StageGroupD);
            var userId = UserDataAccessorManager.ProfileDataAccessor.UserId;
            foreach (var (userIds, maxStage) in ThisRun.CachedStageGroups)
            {
                if (userIds.Contains(userId))
                {
                    return maxStage;
                }
            }

            return Catalog.MaxStageGroupDefault;

            static List<(HashSet<int> UserIds, int MaxStage)> Prepare(params PuzzleStageSettingCatalog.StageGroup[] groups) =>
                [.. groups.Select(group => (group.UserIds.ToHashSet(), group.MaxStage))];
        }
    }

    private static RunValues ThisRun => RunState.Of<RunValues>();

    public static bool HasStageInCache(string stageName) => ThisRun.CachedPuzzleStages.ContainsKey(stageName);

    /// <summary>
    /// Takes all stages out of a downloaded archive. One that is broken is deleted, so that it is fetched again.
    /// </summary>
    public static bool ExtractArchive(string archiveName)
    {
        // The download check comes first, so unpacking and deleting are tried only for an archive
        // that is there.
        if (!PuzzleStageDownloadManager.IsArchiveDownloaded(archiveName) || ExtractOrDelete(archiveName) is not { } entries)
        {
            CloudServicesManager.AddLog("ExtractArchive: fail");
            return false;
        }

        foreach (var (name, bytes) in entries)
        {
            // A name that is already kept gets the newer bytes instead of raising an error.
            ThisRun.CachedPuzzleStages[name] = bytes;
        }

        return true;
    }

    /// <summary>The document of a stage; empty when it is not to be had.</summary>
    /// <exception cref="InvalidDataException">The document is damaged.</exception>
    public static string LoadStage(string stageName)
    {
        if (!HasStageInCache(stageName))
        {
            var archiveName = Catalog.GetArchiveName(stageName);
            if (archiveName.Length == 0)
            {
                CloudServicesManager.AddLog("Puzzle ArchiveName is empty");
                return "";
            }

            // The result can be ignored, because the lookup below decides. It also covers an
            // archive that unpacks well but does not hold the stage.
            ExtractArchive(archiveName);
        }

        if (ThisRun.CachedPuzzleStages.TryGetValue(stageName, out var bytes))
        {
            // The text is decoded anew at each call; only the encoded bytes are kept.
            return PuzzleStageArchiver.DecodeJson(bytes);
        }

        CloudServicesManager.AddLog("LoadStage: Failed to extract??");
        return "";
    }

    /// <summary>
    /// Must go with each change of catalogue, or MaxStage would go on using the groups of the old
    /// one.
    /// </summary>
    public static void ClearArchiveCache()
    {
        ThisRun.CachedPuzzleStages.Clear();
        ThisRun.CachedStageGroups = null;
    }

    /// <summary>Takes the catalogue that came with the game. This is done at the start, before the player's data exist.</summary>
    public static bool LoadCatalogFromResources()
    {
        ClearArchiveCache();
        // The empty catalogue goes in before the read, so a failure leaves no earlier one in use:
        // MaxStage is then 0 and no stage has an archive.
        Catalog = new PuzzleStageSettingCatalog();
        try
        {
            Catalog = StageJson.Read<PuzzleStageSettingCatalog>(Resources.ReadText(CatalogPath));
            return true;
        }
        catch (Exception exception) when (IsBrokenCatalog(exception))
        {
            // The login brings another one.
            CloudServicesManager.AddLog($"LoadCatalogFromResources: {exception.Message}");
            return false;
        }
    }

    /// <summary>Takes a downloaded catalogue. If it cannot be read, the one in use stays.</summary>
    public static bool LoadCatalogFromCache(string puzzleCatalogName)
    {
        ClearArchiveCache();
        try
        {
            // The assignment happens only after ReadCatalog has returned, which is why a failure
            // keeps the old catalogue. Its player sets, cleared above, are built again when next
            // needed.
            Catalog = ReadCatalog(puzzleCatalogName);
            return true;
        }
        catch (Exception exception) when (IsBrokenCatalog(exception))
        {
            CloudServicesManager.AddLog($"LoadCatalogError: {exception.Message}");
            var info = new StringBuilder("Catalog Load Fail");
            if (PuzzleStageDownloadManager.IsCatalogDownloaded(puzzleCatalogName))
            {
                var path = PuzzleStageDownloadManager.GetDownloadCatalogPath(puzzleCatalogName);
                FileUtility.CheckFileState(path, info, deleteIfException: true);
            }

            CloudServicesManager.SendLog("LoadCatalogFromCache Fail", "info", info.ToString());
            return false;
        }
    }

    /// <summary>
    /// Deletes the archives of a downloaded catalogue that cannot be unpacked. A broken catalogue takes all stage files with it.
    /// </summary>
    /// <returns>Whether the check came to its end.</returns>
    public static async Task<bool> CheckBrokenFiles(string puzzleCatalogName, int maxCheckFilePerFrame)
    {
        // A catalogue already checked to its end, or not downloaded, leaves nothing to do and
        // counts as success.
        if (puzzleCatalogName == ThisRun.CheckedCatalog || !PuzzleStageDownloadManager.IsCatalogDownloaded(puzzleCatalogName))
        {
            return true;
        }

        try
        {
            var checkedFiles = 0;
            foreach (var archive in ReadCatalog(puzzleCatalogName).Archives)
            {
                if (!PuzzleStageDownloadManager.IsArchiveDownloaded(archive.ArchiveFileName))
                {
                    continue;
                }

                // The result is not needed here: a broken archive is deleted and the loop goes on,
                // so the check can return true after deletions.
                ExtractOrDelete(archive.ArchiveFileName);
                if (++checkedFiles > maxCheckFilePerFrame)
                {
                    checkedFiles = 0;
                    await Task.Yield();
                }
            }

            // Set only after the whole loop, so a check that broke off is done again at the next
            // call.
            ThisRun.CheckedCatalog = puzzleCatalogName;
            return true;
        }
        catch (Exception exception) when (IsBrokenCatalog(exception))
        {
            CloudServicesManager.AddLog($"CheckBrokenFiles: {exception.Message}");
            CacheUtility.ClearPuzzleSettingCache();
            return false;
        }
    }

    private static PuzzleStageSettingCatalog ReadCatalog(string puzzleCatalogName)
    {
        var bytes = Disk.Current.Read(PuzzleStageDownloadManager.GetDownloadCatalogPath(puzzleCatalogName));
        var catalog = StageJson.Read<PuzzleStageSettingCatalog>(PuzzleStageArchiver.DecodeJson(bytes));
        int[] lastStages =
        [
            catalog.MaxStageGroupDefault,
            catalog.StageGroupA.MaxStage, catalog.StageGroupB.MaxStage, catalog.StageGroupC.MaxStage, catalog.StageGroupD.MaxStage,
        ];
        // The smallest of the five decides: 300, 0, 0, 0, 0 passes, while a single -1 rejects the
        // catalogue. A group missing from the document counts as 0. The exception is one that
        // IsBrokenCatalog accepts, so both callers handle it like unreadable data.
        return lastStages.Min() >= 0 ? catalog : throw new InvalidDataException("The catalogue has a negative last stage.");
    }

    /// <summary>
    /// The failures that mean a bad catalogue; any other exception goes on to the caller.
    /// </summary>
    private static bool IsBrokenCatalog(Exception exception) =>
        FileUtility.IsDiskError(exception) || exception is InvalidDataException or JsonException or ArgumentException;

    /// <summary>
    /// Null from Extract marks a broken archive and is passed on after the delete. If Extract
    /// throws instead, the file stays.
    /// </summary>
    private static Dictionary<string, byte[]>? ExtractOrDelete(string archiveName)
    {
        var path = PuzzleStageDownloadManager.GetDownloadArchivePath(archiveName);
        var entries = PuzzleStageArchiver.Extract(path);
        if (entries == null)
        {
            FileUtility.DeleteFile(path);
        }

        return entries;
    }

    private sealed class RunValues
    {
        public Dictionary<string, byte[]> CachedPuzzleStages { get; } = [];

        /// <summary>
        /// Null means not yet built for the catalogue in use.
        /// </summary>
        public List<(HashSet<int> UserIds, int MaxStage)>? CachedStageGroups { get; set; }

        public string? CheckedCatalog { get; set; }

        public PuzzleStageSettingCatalog Catalog { get; set; } = new();
    }
}
