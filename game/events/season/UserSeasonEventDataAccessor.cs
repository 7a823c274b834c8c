using System.Diagnostics.CodeAnalysis;
using R3;

namespace Brindlecourt;

/// <summary>The season that the player is in: its points, the rewards that were taken, and its gold ticket.</summary>
public sealed class UserSeasonEventDataAccessor
{
    // No booleans, so that a 1 written into the save file buys nothing.
    private const int TicketActivatedFlag = 0x3B71D5A2;
    private const int ReservationActivatedFlag = 0x5C2E9F47;

    private readonly UserDataObject<string> _eventKey = new(UserDataKey.SEASON_EVENT_CURRENT_KEY, "");
    private readonly UserDataObject<int> _score = new(UserDataKey.SEASON_EVENT_SCORE, 0);
    private readonly UserHashData _receivedFreeItems = new(UserDataKey.SEASON_EVENT_RECEIVED_FREE_ITEMS);
    private readonly UserHashData _receivedPaidItems = new(UserDataKey.SEASON_EVENT_RECEIVED_PAID_ITEMS);
    private readonly UserDataObject<int> _goldTicketFlag = new(UserDataKey.SEASON_EVENT_GOLD_TICKET, 0);
    private readonly FlagUserDataObject _tutorialFinished = new(UserDataKey.SEASON_EVENT_TUTORIAL_FINISHED, false);
    private readonly UserDataObject<int> _goldTicketReservation = new(UserDataKey.SEASON_EVENT_GOLD_TICKET_RESERVATION, 0);

    public UserSeasonEventDataAccessor() => SyncPreviousParams();

    public SeasonEventMasterInfo? CurrentEventMaster => MasterDataAccessor.SeasonEventMasterData.GetInfo(_eventKey.Value);

    public int CurrentScore => _score.Value;

    /// <summary>What the season window showed last. It is not saved, so a restart shows no gain.</summary>
    public int PreviousScore { get; private set; }

    public bool IsGoldTicketActivated => _goldTicketFlag.Value == TicketActivatedFlag;

    /// <inheritdoc cref="PreviousScore"/>
    public bool IsPreviouslyGoldTicketActivated { get; private set; }

    /// <summary>Whether this run has told the server of the gold frame that others see.</summary>
    public bool IsGoldFrameTold { get; set; }

    /// <summary>A ticket was paid for after its season had ended, and waits for the next one.</summary>
    public bool IsGoldTicketReserved => _goldTicketReservation.Value == ReservationActivatedFlag;

    public bool IsTutorialFinished => _tutorialFinished.IsEnabled();

    public Observable<bool> GoldTicketStatus => _goldTicketFlag.Observable.Select(static flag => flag == TicketActivatedFlag);

    private static SeasonEventRewardMasterData Levels => MasterDataAccessor.SeasonEventRewardMasterData;

    public bool IsEventUnlocked() => UserDataAccessorManager.StoryProgressDataAccessor.IsStoryFinished(
        MasterDataAccessor.ConstMasterData.GetConstString("season_event_open_condition_story_key"));

    public bool IsStarted(int unixTime, [NotNullWhen(true)] out SeasonEventMasterInfo? eventMaster)
    {
        eventMaster = unixTime < CurrentEventMaster?.FinishedAt ? CurrentEventMaster : null;
        return eventMaster is not null;
    }

    /// <summary>Begins the season of that time from nothing, unless a wrong date had ended it: then it goes on where it was.</summary>
    public bool StartEventIfNeeded(int unixTime)
    {
        if (MasterDataAccessor.SeasonEventMasterData.FindEvent(unixTime) is not { } season)
        {
            return false;
        }

        SaveFileCache.SaveTogether(() =>
        {
            ChangeEvent(season.EventKey);
            if (IsGoldTicketReserved && !IsGoldTicketActivated)
            {
                ActivateGoldTicket();
                InvalidateGoldTicketReservation();
            }

            SyncPreviousParams();
        });
        return true;
    }

    /// <summary>
    /// Rewards that were not taken are lost; a reservation stays. A season that lies ahead began on a wrong date, and ends too.
    /// </summary>
    public bool FinishEventIfNeeded(int unixTime)
    {
        if (CurrentEventMaster is not { } season || (season.StartedAt <= unixTime && unixTime < season.FinishedAt))
        {
            return false;
        }

        SaveFileCache.SaveTogether(() =>
        {
            KeepProgress(season.EventKey);
            ChangeEvent("");
            SyncPreviousParams();
        });
        return true;
    }

    public void FinishTutorial() => _tutorialFinished.SetState(true);

    public void AddScore(int points) => _score.Update(CurrentScore + points);

    public void SyncPreviousParams() => (PreviousScore, IsPreviouslyGoldTicketActivated) = (CurrentScore, IsGoldTicketActivated);

    public bool HasLevelUpOccurred(SeasonEventMasterInfo season) =>
        Levels.FindLevelFromPoint(PreviousScore, season.RewardGroupId) < Levels.FindLevelFromPoint(CurrentScore, season.RewardGroupId);

    public bool IsCleared(SeasonEventMasterInfo season) => CalcSurplus(season) >= 0;

    public bool HasReceivedFreeReward(int level) => _receivedFreeItems.Contains(level);

    public bool HasReceivedPaidReward(int level) => _receivedPaidItems.Contains(level);

    /// <summary>Only the mark: the caller grants.</summary>
    public void ReceiveFreeReward(int level) => _receivedFreeItems.Add(level);

    /// <inheritdoc cref="ReceiveFreeReward"/>
    public void ReceivePaidReward(int level) => _receivedPaidItems.Add(level);

    public bool HasReceivableReward() =>
        CurrentEventMaster is { } season
        && (Levels.FindRewards(season.RewardGroupId) ?? []).Any(row => row.RequiredPoint <= CurrentScore
            && (!HasReceivedFreeReward(row.Level) || (IsGoldTicketActivated && !HasReceivedPaidReward(row.Level))));

    public bool CanReceiveBonusTreasure(SeasonEventMasterInfo season) =>
        IsGoldTicketActivated && CalcSurplus(season) is { } surplus && season.HasBonusTreasure(surplus);

    /// <summary>Only takes its points: the caller draws and grants.</summary>
    public void ReceiveBonusTreasure(SeasonEventMasterInfo season) => AddScore(-season.RequiredBonusScore);

    public bool CanPurchaseGoldTicket(int unixTime) =>
        IsStarted(unixTime, out var season)
        && !IsGoldTicketActivated
        && season.FinishedAt - unixTime > MasterDataAccessor.ConstMasterData.GetConstInt("shop_gold_ticket_disable_before_event_finished", 0);

    public bool IsGoldFrameActivated(int unixTime) => IsGoldTicketActivated && IsStarted(unixTime, out _);

    /// <summary>Until when the player's icon wears the gold frame; 0 when it does not.</summary>
    public int GoldTicketFinishedAt(int unixTime) => IsGoldTicketActivated && IsStarted(unixTime, out var season) ? season.FinishedAt : 0;

    public void ActivateGoldTicket() => _goldTicketFlag.Update(TicketActivatedFlag);

    public void ReserveGoldTicket() => _goldTicketReservation.Update(ReservationActivatedFlag);

    public void InvalidateGoldTicketReservation() => _goldTicketReservation.Update(0);

    private void KeepProgress(string eventKey)
    {
        SaveFileCache.Save($"{UserDataKey.SEASON_EVENT_SCORE}_{eventKey}", CurrentScore);
        SaveFileCache.Save($"{UserDataKey.SEASON_EVENT_RECEIVED_FREE_ITEMS}_{eventKey}", _receivedFreeItems.Value);
        SaveFileCache.Save($"{UserDataKey.SEASON_EVENT_RECEIVED_PAID_ITEMS}_{eventKey}", _receivedPaidItems.Value);
        SaveFileCache.Save($"{UserDataKey.SEASON_EVENT_GOLD_TICKET}_{eventKey}", _goldTicketFlag.Value);
    }

    private void ChangeEvent(string eventKey)
    {
        _eventKey.Update(eventKey);
        _score.Update(Kept(UserDataKey.SEASON_EVENT_SCORE, 0));
        _receivedFreeItems.Replace(Kept(UserDataKey.SEASON_EVENT_RECEIVED_FREE_ITEMS, ""));
        _receivedPaidItems.Replace(Kept(UserDataKey.SEASON_EVENT_RECEIVED_PAID_ITEMS, ""));
        _goldTicketFlag.Update(Kept(UserDataKey.SEASON_EVENT_GOLD_TICKET, 0));

        T Kept<T>(string key, T usual)
            where T : notnull => SaveFileCache.Cache.Get($"{key}_{eventKey}", usual);
    }

    /// <summary>The points above the last level; none for a season without levels.</summary>
    private int? CalcSurplus(SeasonEventMasterInfo season) => CurrentScore - Levels.FindRewards(season.RewardGroupId)?[^1].RequiredPoint;
}
