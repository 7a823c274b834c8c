using System.Diagnostics.CodeAnalysis;

namespace Brindlecourt;

/// <summary>
/// What differs between the ways in which a stage can be played. The scene asks <see cref="PuzzleModeHandlerLocator.Handler"/>
/// for all of it.
/// </summary>
public interface IPuzzleModeHandler : IDisposable
{
    /// <summary>For the label on the board.</summary>
    string GetStageNo();

    /// <summary>For the banner at the start.</summary>
    string GetStageName(PuzzleStageSetting stageSetting);

    /// <summary>The tries of this stage, with the present one.</summary>
    int GetStageTriedNum();

    /// <summary>Whether a free support item is offered at the start.</summary>
    /// <param name="current">What the player takes along.</param>
    /// <param name="excluded">What is not offered.</param>
    bool CanOpenSupportItemChance(PuzzleSupportItemTypes current, out PuzzleSupportItemTypes excluded);

    /// <summary>Whether stages cleared in a row give a head start.</summary>
    bool CanApplyContinuousClearBonus();

    bool CanApplyStarAsClearReward();

    bool CanApplyCoinAsClearReward();

    /// <summary>Whether the coins of a clear may be put into the bank.</summary>
    bool CanAddCoinToBankAsClearReward();

    /// <param name="continueCount">The continues made in this play before.</param>
    bool CanShowRewardAdAtContinue(int continueCount);

    /// <summary>Whether the play counts for a ranking event.</summary>
    bool IsRankingEventEnabled([NotNullWhen(true)] out RankingEventMasterInfo? rankingEvent);

    bool IsExtraRankingEventEnabled([NotNullWhen(true)] out ExtraRankingMasterInfo? extraRanking);

    /// <param name="events">Those that have started; empty when the answer is no.</param>
    bool IsContinuousClearEventEnabled(out IReadOnlyList<ContinuousClearEventMasterInfo> events);

    /// <param name="score">The season points of a clear.</param>
    bool IsSeasonEventEnabled(out int score);

    /// <summary>Once, before the stage is loaded.</summary>
    void OnStart();

    /// <summary>Once, when the board stands.</summary>
    void OnStageLoaded(PuzzleStage stage);

    /// <summary>The player has given up. The handler decides where the way leads.</summary>
    void OnGiveUp();

    /// <summary>The player wants to leave. This ends with another scene or with one of the two calls.</summary>
    /// <param name="moved">Whether the player has made a move that counted.</param>
    /// <param name="onRetire">The player gives up.</param>
    /// <param name="onCancel">The player stays.</param>
    void OnRetire(bool moved, PuzzleStage stage, Action onRetire, Action onCancel);

    /// <summary>The star of the clear is the player's now.</summary>
    void OnFinishStarMoving(int starCount);

    /// <inheritdoc cref="OnFinishStarMoving"/>
    void OnFinishCoinMoving(int coinCount);

    /// <summary>Everything that the clear brings is paid.</summary>
    void OnFinishAllRewardAnimation();

    void SendPuzzleFinishAnalyticsEvent(PuzzleStage stage, PuzzleAnalyticsInfo.FinishedType finishedType);

    /// <param name="isContinue">What the player answered when the stage was lost.</param>
    void SendPuzzleFailAnalyticsEvent(PuzzleStage stage, bool isContinue);

    /// <summary>Shows what the player would lose by giving up. False when that is nothing.</summary>
    bool AddContinueConfirmContainer(PuzzleGiveUpConfirmItemContainer container, Label title, Label message, PuzzleScore score);

    /// <summary>Shows all that giving up costs, the life as well, without a word.</summary>
    void AddCosts(PuzzleGiveUpConfirmItemContainer container, PuzzleScore score);

    /// <summary>Lets the header show what counts in this mode. Called whenever the header opens.</summary>
    void UpdateResourceHeader(PuzzleResourceHeader header);

    /// <summary>Whether the play counts for a quota event.</summary>
    bool CanApplyQuotaEventScore();
}
