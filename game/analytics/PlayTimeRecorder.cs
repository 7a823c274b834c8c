namespace Brindlecourt;

/// <summary>Keeps how long and on how many days the game was played, and since when the player was away, from its first use on.</summary>
public sealed class PlayTimeRecorder : PersistentSingletonBehaviour<PlayTimeRecorder>
{
    private const int SecondsPerDay = 86400;

    // In real time; null in the background. Closing a minimised window sends it there a second time.
    private double? _updatedAt;

    /// <summary>When the player was last there, before the absence from which they have come back. 0 for a new player.</summary>
    public int LeftAt => Profile.QuitTimeBeforeAbsence ?? Profile.LastQuitUnixTime;

    private static ProfileDataAccessor Profile => UserDataAccessorManager.ProfileDataAccessor;

    public override void Init() => UpdatePlayTimeOnResume();

    /// <summary>The gift for it was paid, or is not due: the same absence is not judged again.</summary>
    public void ForgetAbsence() => Profile.QuitTimeBeforeAbsence = null;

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
        if (ServerTime.UnixTimeNow - Profile.LastQuitUnixTime >= SecondsPerDay)
        {
            Profile.IncrementPlayDays();
            if (Profile.LastQuitUnixTime != 0)
            {
                Profile.QuitTimeBeforeAbsence ??= Profile.LastQuitUnixTime;
            }

            Profile.UpdateQuitDate(ServerTime.UnixTimeNow);
        }
    }

    private void UpdatePlayTimeOnPause()
    {
        Profile.AddPlaySec((int)(Time.RealNow - _updatedAt ?? 0));
        _updatedAt = null;

        // Or a visit on a date in the past would look like years of absence on the next day.
        if (!Profile.HasQuitInFuture)
        {
            Profile.UpdateQuitDate(ServerTime.UnixTimeNow);
        }
    }
}
