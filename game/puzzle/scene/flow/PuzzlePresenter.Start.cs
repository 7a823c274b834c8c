/*
 * Leads from the end of the banner to the point where the player may act. FinishStartProduction
 * offers the support item chance if the mode allows it, and both ways lead to
 * InitializeBenefitItems. That puts the benefit pieces on the board, leaves payment to the action
 * count presenter and hands over to the tutorial, whose end lifts the last start interlude. _stage
 * must be set before.
 */
namespace Brindlecourt;

/// <summary>What happens between the banner and the first move.</summary>
public sealed partial class PuzzlePresenter
{
    private const string SUPPORT_ITEM_CHANCE_PATH = "Prefab/Common/SupportItemChanceDialog";
    private const string USE_TIMING = AnalyticsManager.RESOURCE_EVENT_TIMING_PUZZLE_PLAY;

    /// <summary>Items that the player won at the start of this stage.</summary>
    private PuzzleSupportItemTypes _supportItemBySupportItemChance;

    private void FinishStartProduction()
    {
        if (!Handler.CanOpenSupportItemChance(SupportItemType, out var excluded))
        {
            InitializeBenefitItems();
            return;
        }

        var window = PushCanvasTemplate<SupportItemChanceWidow>(SUPPORT_ITEM_CHANCE_PATH);
        // Adds to the flags already won. InitializeBenefitItems reads them only after the window
        // has closed.
        window.OnResult = won => _supportItemBySupportItemChance |= won;
        window.OnAfterCloseAnimation = InitializeBenefitItems;
        window.Show(excluded);
    }

    /// <summary>Puts on the board what the player takes along. It is paid for at the first move.</summary>
    private void InitializeBenefitItems()
    {
        var pieces = new List<PuzzleBenefitsPieceType>();
        Action? consumeAction = null;
        foreach (var type in EnumUtility.GetAllInList<PuzzleSupportItemTypes>())
        {
            // A chosen item comes first: if it was also won, it is still consumed, and its pieces
            // are added once.
            if (SupportItemType.HasFlag(type))
            {
                // Each pass captures its own type, so two chosen items give two calls when the
                // action runs.
                consumeAction += () => ConsumeSupportItem(type);
            }
            else if (!IsInfiniteSupportItemEnabled(type) && !_supportItemBySupportItemChance.HasFlag(type))
            {
                continue;
            }

            pieces.AddRange(PuzzleBalanceValue.SUPPORT_ITEM_BENEFITS_PIECE_TYPE_DICT[type]);
        }

        _actionCountPresenter.ConsumeSupportItemAction = consumeAction;
        // The choice lives in RunState, not in this presenter, so it would outlast the stage. The
        // consume action keeps its own copies.
        SupportItemType = default;
        _supportItemBySupportItemChance = default;
        if (Handler.CanApplyContinuousClearBonus())
        {
            pieces.AddRange(ApplyContinuousClearBonus());
        }

        // The best ones first, for there may not be room for all.
        MatchingPuzzlePieceChanger.SetBenefitsPieces(_stage!, pieces.OrderDescending());
        // Begun before Start ends, so that there is no gap between the two in which no interlude
        // is under way.
        _operability.Begin(PuzzleInterlude.Tutorial);
        _operability.End(PuzzleInterlude.Start);
        _tutorialPresenter.PlayIfNeeded(canOperate => SetInterlude(PuzzleInterlude.Tutorial, !canOperate), FinishTutorial);
    }

    private static void ConsumeSupportItem(PuzzleSupportItemTypes supportItemType)
    {
        UserDataAccessorManager.ItemPossessionNumDataAccessor.ConsumeSupportItem(supportItemType, 1);
        AnalyticsManager.Instance.SendUseResourceEvent(supportItemType, USE_TIMING);
    }

    private List<PuzzleBenefitsPieceType> ApplyContinuousClearBonus()
    {
        var pieces = new List<PuzzleBenefitsPieceType>();
        // Stored by StartScene before loading, so bonuses are judged by when the stage was begun,
        // not by the present time.
        var startTime = UserDataAccessorManager.PuzzleDataAccessor.PuzzlePlayStartTime;
        foreach (var bonus in UserDataAccessorManager.ContinuousClearEventDataAccessor.GetActiveBonuses(startTime))
        {
            if (bonus.BonusType == ContinuousClearBonusType.AddActionCount)
            {
                // Extra moves raise the limit directly; other bonuses become pieces for the caller
                // to place.
                _actionCountPresenter.IncrementLimit(bonus.BonusCount);
            }
            else
            {
                pieces.AddRange(PuzzleBalanceValue.ContinuousClearBonusToBenefitsPieceTypes(bonus.BonusType, bonus.BonusCount));
            }
        }

        return pieces;
    }

    private void FinishTutorial()
    {
        _stage!.StartFallingPieceDecision();
        _operability.End(PuzzleInterlude.Tutorial);
    }
}
