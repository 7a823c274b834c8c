/*
 * Runs a bundle queue as a routine, one step a frame, and shows its progress in the view. The
 * callback gets true only if no bundle has failed for good; an exception in the routine is logged
 * and reported as false.
 */
using System.Collections;

namespace Brindlecourt;

/// <summary>Moves the download on, frame by frame, for as long as its window lives.</summary>
public sealed class AssetDownloadPresenter : WindowPresenter
{
    [FromTemplate] private AssetDownloadView _view = null!;

    /// <summary>The text for a download that has failed.</summary>
    public string FailureKey { get; private set; } = "UI_DOWNLOAD_FAIL";

    /// <summary>A download cannot be cancelled.</summary>
    public override void OnBack()
    {
    }

    public void StartDownload(IEnumerable<string> addresses, Action<bool> onFinished) => StartRoutine(Download(addresses, onFinished), exception =>
    {
        CloudServicesManager.AddLog(exception.Message);
        CloudServicesManager.SendLog("AssetBundle DL Exception");
        onFinished(false);
    });

    protected override void OnCreate() => _view.UpdateProgress(0f);

    private IEnumerator Download(IEnumerable<string> addresses, Action<bool> onFinished)
    {
        using var queue = new AssetBundleDownloadRequestQueue(addresses);
        // With nothing to fetch, the loop is skipped and the callback gets true without a yield.
        while (queue.CanUpdate)
        {
            queue.UpdateRequest();
            _view.UpdateProgress(queue.CalcProgress());
            yield return null;
        }

        // Set before the callback, so that whoever hears of the failure can already read the right
        // text.
        if (queue.IsDiskFull)
        {
            FailureKey = "UI_DOWNLOAD_DISK_FULL";
        }

        // The flag belongs to the run, not to this presenter, so later windows that fail do not
        // send this log again.
        if (queue.HasError && RunState.Of<RunValues>() is { HasSentErrorLog: false } run)
        {
            run.HasSentErrorLog = true;
            CloudServicesManager.SendLog("AssetBundle Download Error");
        }

        onFinished(!queue.HasError);
    }

    private sealed class RunValues
    {
        public bool HasSentErrorLog { get; set; }
    }
}
