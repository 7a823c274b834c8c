/*
 * Fetches what the game needs before the home scene: the asset catalogue, the master tables, the
 * puzzle catalogue, the current stage and the bundles. Most of the methods are coroutines that
 * LogIn runs one after another; they report a failure through StopLogin and its flag, not through
 * a result. Download does the common part, with a callback that stores the bytes and one text key
 * for each kind of failure. DownloadBundles comes last and works through a window and its callback
 * instead.
 */
using System.Collections;

namespace Brindlecourt;

// The steps of the login that bring catalogues, tables, stages and bundles.
public sealed partial class TitlePresenter
{
    private const int CheckedArchivesInFrame = 5;

    /// <param name="store">Gets the whole body, and answers whether it could be kept.</param>
    private IEnumerator Download(string url, string downloadFailureKey, Func<byte[], bool> store, string storeFailureKey)
    {
        using var connecting = new ConnectingScope();
        using var transfer = HttpTransfer.Get(url);
        yield return transfer;
        // The bytes are stored only after a transfer that succeeded, so one run shows at most one
        // dialog: the first key for the net, the second for bytes that could not be kept.
        if (!transfer.Succeeded)
        {
            StopLogin(downloadFailureKey);
        }
        else if (!store(transfer.Data))
        {
            StopLogin(storeFailureKey);
        }
    }

    private IEnumerator DownloadAssetCatalog(string catalogName)
    {
        if (AssetDownloadManager.ShouldDownloadCatalog(catalogName))
        {
            // The rooms may have changed with it.
            CacheUtility.ClearTemplateCaches();
            yield return Download(
                UrlManager.AssetBaseUrl + catalogName, "UI_CATALOG_DOWNLOAD_FAIL",
                bytes => AssetDownloadManager.SaveCatalog(catalogName, bytes), "UI_CATALOG_SAVE_FAIL");
        }

        // Runs also when nothing had to be downloaded, since the catalogue on the disk must still
        // be loaded. After a failed download the flag skips it, or a second dialog would follow
        // the first.
        if (!_isLoginStopped && !AssetCatalog.Load(AssetDownloadManager.DownloadedCatalogPath))
        {
            // Or no later knock would fetch it again.
            AssetDownloadManager.DeleteCatalog();
            StopLogin("UI_CATALOG_UPDATE_FAIL");
        }
    }

    private IEnumerator DownloadMasterData()
    {
        // Read once, so that the archive asked for and the version recorded after unpacking are
        // the same.
        var version = MasterDataAccessor.MasterDataVersion.RemoteVersion;
        var url = UrlManager.MasterDataBaseUrl + MasterDataArchiver.CreateMasterDataArchiveFileName(version);
        return Download(url, "UI_MASTER_DOWNLOAD_FAIL", Unpack, "UI_MASTER_UNZIP_FAIL");

        bool Unpack(byte[] bytes)
        {
            if (!MasterDataArchiver.UnZip(bytes, MasterDataPath.GetDownloadedPath("")))
            {
                return false;
            }

            // Recorded only after the unpacking: set earlier, a broken archive could pass for
            // present and not be fetched again. The cache is cleared after that, so that the next
            // reading takes the new tables.
            MasterDataAccessor.MasterDataVersion.UpdateCachedVersion(version);
            MasterDataAccessor.ClearCache();
            return true;
        }
    }

    /// <summary>The built-in catalogue serves when the server names none, or one that cannot be read.</summary>
    private IEnumerator LoadPuzzleCatalog(string? catalogName)
    {
        if (string.IsNullOrEmpty(catalogName))
        {
            PuzzleStageSettingCache.LoadCatalogFromResources();
            yield break;
        }

        yield return PuzzleStageSettingCache.CheckBrokenFiles(catalogName, CheckedArchivesInFrame);
        if (PuzzleStageDownloadManager.ShouldDownloadCatalog(catalogName))
        {
            yield return Download(
                UrlManager.PuzzleDataBaseUrl + catalogName, "UI_DOWNLOAD_PUZZLE_CATALOG_FAIL",
                bytes => PuzzleStageDownloadManager.SaveCatalog(catalogName, bytes), "UI_DOWNLOAD_PUZZLE_CATALOG_SAVE_FAIL");
        }

        // A catalogue that cannot be read is replaced by the built-in one and the login goes on,
        // whereas a failed download or save has already stopped it.
        if (!_isLoginStopped && !PuzzleStageSettingCache.LoadCatalogFromCache(catalogName))
        {
            PuzzleStageSettingCache.LoadCatalogFromResources();
        }
    }

    private IEnumerator DownloadMinimumRequiredPuzzleStage()
    {
        var name = PuzzleStageDownloadManager.GetCurrentStageArchiveName();
        if (!PuzzleStageDownloadManager.ShouldDownloadArchive(name))
        {
            yield break;
        }

        using var queue = new AssetDownloadQueue();
        queue.Add(name, UrlManager.PuzzleDataBaseUrl + name, PuzzleStageDownloadManager.GetDownloadArchivePath(name));
        yield return queue.Download();
        if (queue.HasDownloadError || queue.HasSaveError)
        {
            // If both flags are set, the download error is the one shown.
            StopLogin(queue.HasDownloadError ? "UI_DOWNLOAD_PUZZLE_DATA_FAIL" : "UI_DOWNLOAD_PUZZLE_DATA_SAVE_FAIL");
        }
    }

    private void DownloadBundles(List<string> addresses)
    {
        var window = PushCanvasTemplate<AssetDownloadWindow>(AssetDownloadWindow.TemplatePath);
        // Set before StartDownload, so that even an end reported at once is heard. No login step
        // follows, so a failure only shows the window's own text and leaves the player on the
        // title.
        window.OnDownloadFinished = succeeded =>
        {
            if (succeeded)
            {
                SceneNavigator.Instance.Change(SceneName.MyRoom);
            }
            else
            {
                OpenDialogOkWithKey(window.FailureKey, onOk: null);
            }
        };
        window.StartDownload(addresses);
    }
}
