using System.IO.Compression;

namespace Brindlecourt;

/// <summary>
/// The downloaded bundles, each unpacked into Bundles/NAME-HASH of the writable folder. The program gets later rooms and their
/// music only from here; tools and tests find them in the packed content, and so count every bundle as downloaded.
/// </summary>
public static class BundleCache
{
    private static readonly Lock Installing = new();

    public static string Folder => Path.Combine(PlatformUtility.GetWritablePath(), "Bundles");

    private static RunValues ThisRun => RunState.Of<RunValues>();

    /// <summary>Right after <see cref="GameContent.Open"/>: forgets all that belongs to a bundle, until it is loaded by address.</summary>
    public static void UseDownloadsOnly()
    {
        ThisRun.UsesDownloadsOnly = true;
        ForgetBundledContent();
    }

    public static bool IsCached(AssetBundleOption bundle) =>
        !ThisRun.UsesDownloadsOnly || Directory.Exists(Path.Combine(Folder, bundle.FolderName));

    /// <summary>Downloads what the address lacks, and makes its bundles known to the loaders.</summary>
    public static async Task<bool> Fetch(string address, CancellationToken cancellation)
    {
        if (!ThisRun.UsesDownloadsOnly)
        {
            return true;
        }

        if (!AssetCatalog.Current.GetBundles(address).All(IsCached))
        {
            await Download(address, cancellation);
        }

        return AssetCatalog.Current.GetBundles(address).All(bundle => IsCached(bundle) && Open(bundle));
    }

    /// <summary>Checks a download and puts it in place of the bundle's older versions, on any thread.</summary>
    /// <exception cref="InvalidDataException">It is not the bundle that the catalogue describes.</exception>
    /// <exception cref="IOException">It cannot be stored, or an entry leads out of its folder.</exception>
    public static void Install(AssetBundleOption bundle, byte[] bytes, string cacheFolder)
    {
        if (bytes.Length != bundle.BundleSize || AssetBundleOption.CalcCrc(bytes) != bundle.Crc)
        {
            throw new InvalidDataException("CRC Mismatch");
        }

        lock (Installing)
        {
            var folder = Path.Combine(cacheFolder, bundle.FolderName);
            if (Directory.Exists(folder))
            {
                return;
            }

            var unpacked = folder + FileUtility.TEMP_FILE_EXTENSION;
            Directory.CreateDirectory(cacheFolder);
            Array.ForEach(Directory.GetDirectories(cacheFolder, $"{bundle.BundleName}-*"), Discard);
            try
            {
                ZipFile.ExtractToDirectory(new MemoryStream(bytes), unpacked);
                foreach (var path in Directory.GetFiles(unpacked, "*", SearchOption.AllDirectories))
                {
                    // A power cut must not leave empty files under the final name.
                    using var file = File.OpenWrite(path);
                    file.Flush(flushToDisk: true);
                }

                Directory.Move(unpacked, folder);
            }
            finally
            {
                // Half a bundle would fill what is left of a full disk.
                Disk.Current.DeleteFolder(unpacked);
            }
        }
    }

    public static void Clear()
    {
        if (ThisRun.UsesDownloadsOnly)
        {
            ForgetBundledContent();
        }

        Array.ForEach(Directory.Exists(Folder) ? Directory.GetDirectories(Folder) : [], TryDiscard);
    }

    private static void ForgetBundledContent()
    {
        ThisRun.OpenFolders.Clear();
        foreach (var (address, bundles) in AssetCatalog.Current.Addresses)
        {
            if (bundles is { Length: > 0 })
            {
                GameContent.Remove(address);
            }
        }
    }

    private static async Task Download(string address, CancellationToken cancellation)
    {
        // One at a time: ten pictures of one room then cost one download.
        while (ThisRun.IsDownloading)
        {
            await Task.Yield();
        }

        ThisRun.IsDownloading = true;
        try
        {
            using var queue = new AssetBundleDownloadRequestQueue([address]);
            while (queue.CanUpdate && !cancellation.IsCancellationRequested)
            {
                queue.UpdateRequest();
                await Task.Yield();
            }
        }
        finally
        {
            ThisRun.IsDownloading = false;
        }
    }

    private static bool Open(AssetBundleOption bundle)
    {
        var folder = Path.Combine(Folder, bundle.FolderName);
        if (ThisRun.OpenFolders.GetValueOrDefault(bundle.BundleName) == folder)
        {
            return true;
        }

        try
        {
            GameContent.Add(folder);
            ThisRun.OpenFolders[bundle.BundleName] = folder;
            return true;
        }
        catch (Exception exception) when (FileUtility.IsDiskError(exception) || exception is InvalidDataException or FormatException)
        {
            // So that the next load fetches it again.
            CloudServicesManager.AddLog($"{bundle.FolderName} is damaged: {exception.Message}");
            TryDiscard(folder);
            return false;
        }
    }

    private static void TryDiscard(string folder)
    {
        try
        {
            Discard(folder);
        }
        catch (Exception exception) when (FileUtility.IsDiskError(exception))
        {
            Log.Warning($"{folder} cannot be deleted: {exception.Message}");
        }
    }

    /// <summary>It loses its name first, so that half a bundle never counts as downloaded.</summary>
    private static void Discard(string folder)
    {
        var discarded = $"{folder}.{Path.GetRandomFileName()}";
        Directory.Move(folder, discarded);
        Directory.Delete(discarded, recursive: true);
    }

    private sealed class RunValues
    {
        public bool UsesDownloadsOnly { get; set; }

        public bool IsDownloading { get; set; }

        /// <summary>By the name of the bundle.</summary>
        public Dictionary<string, string> OpenFolders { get; } = [];
    }
}
