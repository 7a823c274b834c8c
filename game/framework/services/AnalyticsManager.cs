namespace Brindlecourt;

/// <summary>Tells the makers what is played, read and spent, and keeps the player's play time from its first use on.</summary>
public sealed class AnalyticsManager : PersistentSingletonBehaviour<AnalyticsManager>
{
    public const string RESOURCE_EVENT_TIMING_PUZZLE_KILL = "puzzle_killed";

    private const int SecondsPerDay = 86400;

    // In real time; null in the background. Closing a minimised window sends it there a second time.
    private double? _updatedAt;

    public override void Init() => UpdatePlayTimeOnResume();

    public void SendUseResourceEvent(string itemId, int itemCount, string timing) =>
        Log.Info($"received_resources: used {itemCount} {itemId}, {timing}");

    public void SendUseResourceEvent(PuzzleSupportItemTypes supportItem, string timing)
    {
        var itemId = supportItem switch
        {
            PuzzleSupportItemTypes.SupportItem1 => "SUPPORT_ITEM_MEDIUM_BOMB",
            PuzzleSupportItemTypes.SupportItem2 => "SUPPORT_ITEM_ONE_COLOR_ERASER",
            PuzzleSupportItemTypes.SupportItem3 => "SUPPORT_ITEM_LARGE_BOMB",
            _ => null,
        };
        if (itemId != null)
        {
            SendUseResourceEvent(itemId, 1, timing);
        }
    }

    public void SendReceiveResourceEvent(string itemId, int count, string timing) =>
        Log.Info($"received_resources: received {count} {itemId}, {timing}");

    public void SendRewardAdEvent(string timing, bool cancelled) => Log.Info($"reward_ad: {timing}, cancelled {cancelled}");

    public void SendRewardAdButtonEvent(string timing) => Log.Info($"reward_ad_button: {timing}");

    public void SendFinishedPuzzleEvent(PuzzleScore puzzleScore, PuzzleAnalyticsInfo.FinishedType finishedType) =>
        Log.Info($"finished_puzzle: {finishedType}");

    public void SendFailedPuzzleEvent(PuzzleScore puzzleScore, bool isContinue) =>
        Log.Info($"failed_puzzle: {(isContinue ? "continued" : "given up")}");

    protected override void OnBackground(bool isInBackground)
    {
        if (isInBackground)
        {
            UpdatePlayTimeOnPause();
        }
        else
        {
            UpdatePlayTimeOnResume();
        }
    }

    /// <summary>A day counts as played when the last one began, or the game was last left, 24 hours ago.</summary>
    private void UpdatePlayTimeOnResume()
    {
        _updatedAt = Time.RealNow;
        var profile = UserDataAccessorManager.ProfileDataAccessor;
        if (ServerTime.UnixTimeNow - profile.LastQuitUnixTime >= SecondsPerDay)
        {
            profile.IncrementPlayDays();
            profile.UpdateQuitDate(ServerTime.UnixTimeNow);
        }
    }

    private void UpdatePlayTimeOnPause()
    {
        var profile = UserDataAccessorManager.ProfileDataAccessor;
        profile.AddPlaySec((int)(Time.RealNow - _updatedAt ?? 0));
        profile.UpdateQuitDate(ServerTime.UnixTimeNow);
        _updatedAt = null;
    }
}
