namespace Brindlecourt;

/// <summary>When the wheel may be played, and on which prize it stops.</summary>
public sealed class DailyBonusDataAccessor
{
    private readonly UserDataObject<string> _receivedItems = new(UserDataKey.DAILY_BONUS_RECEIVED_ITEMS, "");
    private readonly SavedTime _receivedTime = new(UserDataKey.DAILY_BONUS_RECEIVED_TIME);
    private readonly UserDataObject<string> _bonusKey = new(UserDataKey.DAILY_BONUS_CURRENT_KEY, "");

    private static string Language => UserDataAccessorManager.ProfileDataAccessor.CurrentLanguage;

    /// <summary>In the order of the wheel. An id that the tables lack is left out.</summary>
    public static List<DailyBonusItemMasterInfo> GetItems(DailyBonusMasterInfo master) =>
        [.. master.BonusItems.Select(MasterDataAccessor.DailyBonusItemMasterData.GetInfoByDictionary).OfType<DailyBonusItemMasterInfo>()];

    /// <summary>Whether the player has the wheel at all; the cool-down plays no part.</summary>
    public bool CanOpenBonus(int unixTime) =>
        UserDataAccessorManager.StoryProgressDataAccessor.IsStoryFinished(
            MasterDataAccessor.ConstMasterData.GetLocalizedConstString("daily_bonus_condition_story_key", Language))
        && MasterDataAccessor.DailyBonusMasterData.GetCurrentBonus(unixTime) is not null;

    public int CalcNextReceivableTime() =>
        _receivedTime.GetEffectiveTime(ServerTime.UnixTimeNow) + MasterDataAccessor.ConstMasterData.GetLocalizedConstInt("daily_bonus_interval_sec", Language, 0);

    public bool NeedReset(DailyBonusMasterInfo master) => master.Key != _bonusKey.Value;

    public void ResetIfNeeded(DailyBonusMasterInfo master)
    {
        if (NeedReset(master))
        {
            Reset();
        }
    }

    public void Reset() => SaveFileCache.SaveTogether(() =>
    {
        ReceiveBonus("", unixTime: 0);
        _bonusKey.Update("");
    });

    /// <summary>The same prize until the next payment, so that neither a restart nor a second film changes it.</summary>
    public DailyBonusItemMasterInfo? DrawItem(DailyBonusMasterInfo master, int userId)
    {
        _bonusKey.Update(master.Key);
        var items = GetItems(master);
        var others = items.FindAll(item => item.Id != _receivedItems.Value);
        Chance.Seed(unchecked(_receivedTime.Value + userId) % int.MaxValue);
        return ProbabilityCalculator.DetermineByWeight(others.Count > 0 ? others : items, static item => item.Weight);
    }

    /// <param name="itemKey">The id of the prize.</param>
    /// <param name="unixTime">The cool-down runs from here.</param>
    public void ReceiveBonus(string itemKey, int unixTime)
    {
        _receivedItems.Update(itemKey);
        _receivedTime.Update(unixTime);
    }
}
