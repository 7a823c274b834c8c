/*
 * Loads pictures for its callers through one queue and one routine, so that a downloader has no
 * more than one transfer running. Download adds a command and starts the routine if none is at
 * work; the routine tries the file on disk first and the network second. The result goes back with
 * the id that the caller gave, so that the caller can tell which request it answers.
 */
using System.Collections;

namespace Brindlecourt;

/// <summary>Fetches the pictures of notices one after another, and keeps each as a file named after its address.</summary>
public sealed class NoticeImageDownloader : Behaviour
{
    private readonly Queue<DownloadCommand> _downloadQueue = new();
    private Routine? _downloadRoutine;

    public static string CreateCachePath(string imageUrl) => Path.Combine(PlatformUtility.TemporaryCachePath, HashUtility.CalcMd5(imageUrl));

    public static bool HasCache(string imageUrl) => Disk.Current.Exists(CreateCachePath(imageUrl));

    /// <summary>Null as well for a file that cannot be read; the next download replaces it.</summary>
    public static Sprite? LoadCachedImage(string imageUrl)
    {
        try
        {
            return HasCache(imageUrl) ? LoadPngFromBinary(Disk.Current.Read(CreateCachePath(imageUrl))) : null;
        }
        catch (Exception exception) when (FileUtility.IsDiskError(exception))
        {
            return null;
        }
    }

    /// <summary>After a transfer that failed nobody is called; after one that brought no picture, without a sprite.</summary>
    public void Download(int downloadId, string imageUrl, Action<int, Sprite?> onFinished)
    {
        _downloadQueue.Enqueue(new DownloadCommand(imageUrl, downloadId, onFinished));
        // A running routine takes the new command by itself, since its loop looks at the queue
        // again after each one. A second routine would transfer alongside it.
        if (_downloadRoutine is not { IsRunning: true })
        {
            _downloadRoutine = StartRoutine(DownloadRoutine());
        }
    }

    private static Sprite? LoadPngFromBinary(byte[] bytes)
    {
        try
        {
            return Sprite.FromTexture("notice", PictureFile.Read(bytes));
        }
        catch (InvalidDataException)
        {
            // Bytes that can't be read as a picture count as none, so a damaged cache file leads
            // to a new download instead of ending the routine.
            return null;
        }
    }

    private static bool SavePngToCache(byte[] bytes, string path) => FileUtility.WriteAllBytes(path, bytes) == FileSaveResult.Success;

    private IEnumerator DownloadRoutine()
    {
        while (_downloadQueue.TryDequeue(out var command))
        {
            // Looked up again at its turn: an earlier command in the queue may have saved the same
            // picture while this one waited.
            if (LoadCachedImage(command.ImageUrl) is { } cached)
            {
                command.OnFinished(command.DownloadId, cached);
            }
            else if (WebPage.Parse(command.ImageUrl) is { } address)
            {
                using var transfer = HttpTransfer.Get(address.AbsoluteUri);
                yield return transfer;
                if (transfer.Succeeded)
                {
                    var sprite = LoadPngFromBinary(transfer.Data);
                    // The file is written only after the bytes have proved to be a picture, so
                    // other content doesn't get into the cache.
                    var isKept = sprite is not null && SavePngToCache(transfer.Data, CreateCachePath(command.ImageUrl));
                    command.OnFinished(command.DownloadId, isKept ? sprite : null);
                }
            }
        }
    }

    private sealed record DownloadCommand(string ImageUrl, int DownloadId, Action<int, Sprite?> OnFinished);
}
