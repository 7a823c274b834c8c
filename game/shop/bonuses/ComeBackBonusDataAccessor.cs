namespace Brindlecourt;

/// <summary>The welcome for a player who was away for days.</summary>
public sealed class ComeBackBonusDataAccessor
{
    private readonly SavedTime _receivedTime = new(UserDataKey.COME_BACK_BONUS_RECEIVED_TIME);

    public bool CanReceiveBonus(int unixTime)
    {
        var quitTime = PlayTimeRecorder.Instance.LeftAt;
        return MasterDataAccessor.ComeBackBonusMasterData.GetCurrentBonus(unixTime) is { } bonus
            && quitTime != 0
            && DateUtility.CountLocalDays(quitTime, unixTime) >= bonus.Span
            && DateUtility.CountLocalDays(_receivedTime.GetEffectiveTime(unixTime), unixTime) >= bonus.Span;
    }

    /// <summary>Null when no bonus is current. An id that the tables lack is left out.</summary>
    public List<ComeBackBonusItemMasterInfo>? GetItems(int unixTime) =>
        MasterDataAccessor.ComeBackBonusMasterData.GetCurrentBonus(unixTime)?.BonusItems
            .Select(MasterDataAccessor.ComeBackBonusItemMasterData.GetInfoByDictionary).OfType<ComeBackBonusItemMasterInfo>().ToList();

    public void UpdateReceivedTime() => _receivedTime.Update(ServerTime.UnixTimeNow);
}
