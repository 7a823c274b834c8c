using System.Collections;
using System.Globalization;

namespace Brindlecourt;

// An event's stages are in no catalogue. Its archive is fetched when the first of them is opened, and then kept.
public sealed partial class BalloonEventPuzzleStartPresenter
{
    private static StageCache Cache => RunState.Of<StageCache>();

    /// <param name="stageId">Counted from 0.</param>
    /// <param name="onFinished">Gets null when the stage cannot be had.</param>
    public void LoadEventStage(BalloonEventMasterInfo eventMaster, int stageId, Action<PuzzleStageSetting?> onFinished)
    {
        var archiveName = eventMaster.PuzzleArchiveName ?? "";
        if (FindArchivePath(archiveName) is not { } path)
        {
            onFinished(null);
        }
        else if (Cache.Find(archiveName, stageId) == null && !Disk.Current.Exists(path))
        {
            StartRoutine(DownloadEventStage(archiveName, path, stageId, onFinished));
        }
        else
        {
            onFinished(LoadStageFromFile(archiveName, path, stageId));
        }
    }

    private static string? FindArchivePath(string archiveName)
    {
        try
        {
            return PuzzleStageDownloadManager.GetDownloadArchivePath(archiveName);
        }
        catch (ArgumentException)
        {
            return null;
        }
    }

    private static IEnumerator DownloadEventStage(string archiveName, string path, int stageId, Action<PuzzleStageSetting?> onFinished)
    {
        using var connecting = new ConnectingScope();
        using var queue = new AssetDownloadQueue();
        queue.Add(archiveName, UrlManager.PuzzleDataBaseUrl + archiveName, path);
        yield return queue.Download();
        onFinished(queue.HasDownloadError || queue.HasSaveError ? null : LoadStageFromFile(archiveName, path, stageId));
    }

    private static PuzzleStageSetting? LoadStageFromFile(string archiveName, string archivePath, int stageId)
    {
        try
        {
            if (Cache.Find(archiveName, stageId) == null)
            {
                Cache.Save(archiveName, PuzzleStageArchiver.Extract(archivePath) ?? throw new InvalidDataException(archivePath));
            }

            // Without a name it has no number, and so none of the lessons that belong to a numbered stage.
            return Cache.Find(archiveName, stageId) is not { } bytes ? null
                : PuzzleStageSettingUtility.ReadIfValid("", PuzzleStageArchiver.DecodeJson(bytes)) ?? throw new InvalidDataException(archivePath);
        }
        catch (Exception error) when (error is InvalidDataException or IOException)
        {
            CloudServicesManager.SendLog("LoadBalloonEventStage Fail", "Stage", $"{stageId}");

            // The next opening fetches it again.
            Cache.Save("", []);
            FileUtility.DeleteFile(archivePath);
            return null;
        }
    }

    /// <summary>The stages of the archive that was read last, still compressed.</summary>
    private sealed class StageCache
    {
        private readonly Dictionary<int, byte[]> _encodedJsons = [];
        private string _archiveName = "";

        public byte[]? Find(string archiveName, int stageId) => archiveName == _archiveName ? _encodedJsons.GetValueOrDefault(stageId) : null;

        public void Save(string archiveName, Dictionary<string, byte[]> encodedJson)
        {
            _archiveName = archiveName;
            _encodedJsons.Clear();
            foreach (var (name, bytes) in encodedJson)
            {
                if (int.TryParse(name, CultureInfo.InvariantCulture, out var stageNo))
                {
                    _encodedJsons[stageNo - 1] = bytes;
                }
            }
        }
    }
}
