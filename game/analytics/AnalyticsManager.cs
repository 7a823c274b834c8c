using System.Globalization;

namespace Brindlecourt;

/// <summary>Notes in the log of events what is played, read and spent.</summary>
public sealed partial class AnalyticsManager : PersistentSingletonBehaviour<AnalyticsManager>
{
    private readonly AnalyticsService _service = new();

    /// <summary>Every event tells how long the game has been played.</summary>
    public override void Init() => _ = PlayTimeRecorder.Instance;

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

    /// <summary>Numbered like the enumeration, unlike the resource ids: here 2 is the eraser and 3 the large bomb.</summary>
    private static string ListSupportItems() => string.Join(',', Enum.GetValues<PuzzleSupportItemTypes>().Select(
        static (item, index) => $"{index + 1}:{UserDataAccessorManager.ItemPossessionNumDataAccessor.GetSupportItemNum(item)}"));
}
