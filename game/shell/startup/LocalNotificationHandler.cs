/*
 * Builds the list of reminders anew whenever the game goes to the background, and empties it when
 * the game comes back. OnBackground clears first, then adds the day reminders, the one for full
 * lives and the one for the next ranking event, if the player's settings allow them. Each delay is
 * in seconds from that moment.
 */
namespace Brindlecourt;

/// <summary>Reminds a player who has minimised the window of the house, of full lives and of the next ranking event.</summary>
public sealed class LocalNotificationHandler : SingletonBehaviour<LocalNotificationHandler>
{
    private const int DayPassedNotificationCount = 6;
    private const int SecondsPerDay = 86400;

    protected override void OnBackground(bool isInBackground)
    {
        // Done in both directions: on return the reminders have lost their point, and on leaving a
        // second pass would otherwise double them.
        RemoveAllNotifications();
        if (isInBackground)
        {
            AddScheduledNotifications();
        }
    }

    private static void RemoveAllNotifications() => Reminders.Clear();

    private static void AddScheduledNotifications()
    {
        if (UserDataAccessorManager.SettingDataAccessor.IsNotificationTarget())
        {
            AddDayPassedNotifications();
            AddStaminaMaxNotification();
            AddRankingEventNotification();
        }
    }

    private static void AddDayPassedNotifications()
    {
        var name = UserDataAccessorManager.ProfileDataAccessor.UserName;
        // The day texts are filled with the player's name, so without one they are left out; the
        // other two kinds are still added.
        if (name.Length == 0)
        {
            return;
        }

        // Counts from 1 because the id is part of both keys. Id 3 reads LOCAL_NOTI_PASSED_3 and
        // local_noti_passed_time_3; if that constant is 2, the delay is 2 * 86400 = 172800
        // seconds.
        for (var id = 1; id <= DayPassedNotificationCount; id++)
        {
            ReserveNotification(StringMasterData.Format($"LOCAL_NOTI_PASSED_{id}", name), GetDayPassedDuration(id) * SecondsPerDay);
        }
    }

    /// <summary>In days.</summary>
    private static int GetDayPassedDuration(int id) => MasterDataAccessor.ConstMasterData.GetConstInt($"local_noti_passed_time_{id}", 0);

    private static void AddStaminaMaxNotification()
    {
        var stamina = UserDataAccessorManager.StaminaDataAccessor;
        if (!stamina.IsPuzzleLifeFull())
        {
            ReserveNotification(StringMasterData.Get("LOCAL_NOTI_STAMINA_MAX"), stamina.CalcPuzzleLifeRemainFullRecoverSeconds());
        }
    }

    private static void AddRankingEventNotification()
    {
        var now = ServerTime.UnixTimeNow;
        if (MasterDataAccessor.RankingEventMasterData.GetNextEvent(now) is { } next)
        {
            var body = StringMasterData.Format("LOCAL_NOTI_EVENT_START", StringMasterData.Get(next.TitleKey));
            // Both are Unix times in seconds: an event that starts at 10600, seen at 10000, is
            // announced after 600.
            ReserveNotification(body, next.StartedAt - now);
        }
    }

    private static void ReserveNotification(string body, int afterSec) => Reminders.Add(body, afterSec);
}
