using System.Collections;

namespace Brindlecourt;

/// <summary>
/// Downloads plain files, such as stage archives, straight to the disk. A file gets its name only when all of it has come, and
/// what failed for want of a connection is tried again after a pause.
/// </summary>
public sealed class AssetDownloadQueue : IDisposable
{
    public const int MAX_REQUEST = 8;
    public const int TIMEOUT = 600;
    public const int MAX_RETRY = 3;

    private static readonly string[] PassingErrors =
        [HttpTransfer.TimeoutError, HttpTransfer.SecureConnectionError, HttpTransfer.NoConnectionError];

    private readonly List<Entry> _urls = [];
    private readonly List<(Entry Entry, HttpTransfer Transfer)> _sendingRequests = [];
    private readonly List<Failure> _failures = [];

    /// <summary>Of the last pass, like <see cref="HasSaveError"/>.</summary>
    public bool HasDownloadError => _failures.Exists(static failure => !failure.IsSaveError);

    public bool HasSaveError => _failures.Exists(static failure => failure.IsSaveError);

    /// <param name="key">Names the file within this queue; a second entry with it takes the place of the first.</param>
    public void Add(string key, string url, string writePath)
    {
        _urls.RemoveAll(entry => entry.Key == key);
        _urls.Add(new Entry(key, url, writePath));
    }

    /// <summary>A routine that ends when every file has come or failed for good.</summary>
    public IEnumerator Download()
    {
        for (var retries = 0; _urls.Count > 0; retries++)
        {
            if (retries > MAX_RETRY)
            {
                CloudServicesManager.SendLog("DL Puzzle Fail");
                yield break;
            }

            if (retries > 0)
            {
                if (_failures.Exists(static failure => failure.ShouldClearMemory))
                {
                    CacheUtility.ClearMemory();
                }

                yield return Wait.Seconds((1 << retries) + 1);
            }

            _failures.Clear();
            _urls.Shuffle();
            while (_urls.Count > 0 || _sendingRequests.Count > 0)
            {
                CreateRequests();
                yield return null;
                _sendingRequests.RemoveAll(request => FinishIfDone(request.Entry, request.Transfer));
            }

            _urls.AddRange(_failures.Where(static failure => failure.ShouldRetry).Select(static failure => failure.Entry));
        }
    }

    /// <summary>Breaks off what is under way; no part of it stays on the disk.</summary>
    public void Dispose()
    {
        foreach (var (_, transfer) in _sendingRequests)
        {
            transfer.Dispose();
            FileUtility.DeleteFile(transfer.FilePath!);
        }

        _sendingRequests.Clear();
    }

    private void CreateRequests()
    {
        while (_sendingRequests.Count < MAX_REQUEST && _urls is [.., var entry])
        {
            _urls.RemoveAt(_urls.Count - 1);
            var file = entry.WritePath + FileUtility.TEMP_FILE_EXTENSION;
            _sendingRequests.Add((entry, new HttpTransfer(HttpMethod.Get, entry.Url) { FilePath = file, TimeoutSec = TIMEOUT }.Send()));
        }
    }

    private bool FinishIfDone(Entry entry, HttpTransfer transfer)
    {
        if (!transfer.IsDone)
        {
            return false;
        }

        if (!transfer.Succeeded || !FileUtility.RenameFile(transfer.FilePath!, entry.WritePath))
        {
            var isSaveError = transfer.Succeeded || transfer.Result == TransferResult.DataProcessingError;
            var error = transfer.Error.Length > 0 ? transfer.Error : "NoError";
            CloudServicesManager.AddLog($"{(isSaveError ? "Save" : "DL")} Puzzle Fail: URL={entry.Url} Status={transfer.StatusCode} Error={error}");
            _failures.Add(new Failure(entry, isSaveError, PassingErrors.Any(error.Contains), transfer.StatusCode is 0 or 200));
        }

        transfer.Dispose();
        return true;
    }

    private sealed record Entry(string Key, string Url, string WritePath);

    private sealed record Failure(Entry Entry, bool IsSaveError, bool ShouldRetry, bool ShouldClearMemory);
}
