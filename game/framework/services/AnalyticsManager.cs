using System.Globalization;

namespace Brindlecourt;

/// <summary>Tells the makers what is played, read and spent, and keeps the player's play time from its first use on.</summary>
public sealed partial class AnalyticsManager : PersistentSingletonBehaviour<AnalyticsManager>
{
    private const int SecondsPerDay = 86400;

    private readonly AnalyticsService _service = new();

    // In real time; null in the background. Closing a minimised window sends it there a second time.
    private double? _updatedAt;

    public override void Init() => UpdatePlayTimeOnResume();

    /// <summary>Before the registration an event is dropped, not kept for later.</summary>
    public void SendEvent(string eventName, IEnumerable<EventParameter> parameters)
    {
        if (CloudServicesManager.Instance is { IsInitialized: true } && UpdateCommonParameters())
        {
            _service.LogEvent(eventName, parameters);
        }
    }

    /// <summary>For the rest of this run.</summary>
    public void DisableAnalytics() => _service.IsCollecting = false;

    /// <summary>Refreshes the user properties that every event carries.</summary>
    /// <returns>Whether the player is registered.</returns>
    public bool UpdateCommonParameters()
    {
        var profile = UserDataAccessorManager.ProfileDataAccessor;
        if (!profile.IsRegisteredUser)
        {
            return false;
        }

        var currency = UserDataAccessorManager.CurrencyDataAccessor;
        UpdateCommonParameter("total_playtime", profile.PlaySec);
        UpdateCommonParameter("install_date", DateUtility.FromUnixTime(profile.CreatedAt).ToString("yyyy-MM-dd", CultureInfo.InvariantCulture));
        UpdateCommonParameter("total_playdays", profile.PlayDays);
        UpdateCommonParameter("total_purchase", profile.TotalPurchasedYen);
        UpdateCommonParameter("cur_stage", UserDataAccessorManager.PuzzleDataAccessor.CurrentStageNo);
        UpdateCommonParameter("rest_coin", currency.GetValue(CurrencyType.ChargesCoin));
        UpdateCommonParameter("rest_star", currency.GetValue(CurrencyType.StoryCostStar));
        UpdateCommonParameter("life_num", UserDataAccessorManager.StaminaDataAccessor.CalcCurrentPuzzleLife());
        UpdateCommonParameter("cost_group", UserDataAccessorManager.StoryProgressDataAccessor.StoryCostGroup);
        UpdateCommonParameter("language", profile.CurrentLanguage);
        UpdateCommonParameter("rest_support_items", ListSupportItems());
        if (UserDataAccessorManager.ExtraRankingDataAccessor is { IsEventStarted: true, CurrentRank: > 0 and var rank })
        {
            UpdateCommonParameter("extra_ranking_rank", rank);
        }

        _service.UserId = $"{profile.UserId}";
        return true;
    }

    public void UpdateCommonParameter(string key, int param) => UpdateCommonParameter(key, $"{param}");

    public void UpdateCommonParameter(string key, string param) => _service.SetUserProperty(key, param);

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

    /// <summary>Numbered like the enumeration, unlike the resource ids: here 2 is the eraser and 3 the large bomb.</summary>
    private static string ListSupportItems() => string.Join(',', Enum.GetValues<PuzzleSupportItemTypes>().Select(
        static (item, index) => $"{index + 1}:{UserDataAccessorManager.ItemPossessionNumDataAccessor.GetSupportItemNum(item)}"));

    /// <summary>A day counts as played when the last one began, or the game was last left, 24 hours ago.</summary>
    private void UpdatePlayTimeOnResume()
    {
        _updatedAt = Time.RealNow;
        var profile = UserDataAccessorManager.ProfileDataAccessor;
        if (ServerTime.UnixTimeNow - profile.LastQuitUnixTime >= SecondsPerDay)
        {
            profile.IncrementPlayDays();
            if (profile.LastQuitUnixTime != 0)
            {
                profile.QuitTimeBeforeAbsence ??= profile.LastQuitUnixTime;
            }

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
