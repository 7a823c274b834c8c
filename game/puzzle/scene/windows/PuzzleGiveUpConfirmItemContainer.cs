/*
 * Builds a row of icons with counts, one child object for each thing at stake. The public Add
 * methods only choose the icon and the number; AddItem makes the object under this one and records
 * it in the list that ClearItems later empties. Adding appends, so a caller that wants a fresh row
 * clears it first.
 */
using System.Globalization;

namespace Brindlecourt;

/// <summary>What the player would lose by giving up, as a row of pictures beside the butler.</summary>
public sealed class PuzzleGiveUpConfirmItemContainer : Behaviour
{
    private const string ITEM_PATH = "Prefab/Puzzle/UI/PuzzleGiveUpConfirmItem";

    private readonly List<SceneObject> _items = [];

    public void AddRankingEventItem(RankingEventMasterInfo eventMaster, int count) =>
        AddItem(CommonSpriteProvider.Instance.GetRankingEventGoalIcon(eventMaster.GoalType), count);

    /// <summary>The head start that the cleared stages have brought.</summary>
    public void AddContinuousClearItem(ContinuousClearEventMasterInfo eventMaster, int clearCount)
    {
        // One item is added per active bonus, so a clear count without bonuses adds nothing.
        foreach (var bonus in MasterDataAccessor.ContinuousClearBonus.GetActiveBonuses(eventMaster.BonusGroupId, clearCount))
        {
            AddItem(CommonSpriteProvider.Instance.GetContinuousClearBonusIcon(bonus.BonusType), bonus.BonusCount);
        }
    }

    /// <summary>
    /// Goal types other than the two named ones, including any added later, are shown as a red
    /// piece.
    /// </summary>
    public void AddQuotaEventItem(QuotaEventMasterInfo eventMaster, int count) => AddItem(
        eventMaster.GoalType switch
        {
            QuotaEventGoalType.Bomb => CommonSpriteProvider.Instance.GetBombSprite(PuzzleBombType.Medium),
            QuotaEventGoalType.OneColorEraser =>
                CommonSpriteProvider.Instance.GetBenefitsSprite(PuzzleContinueBenefitsType.OneColorEraser),
            _ => CommonSpriteProvider.Instance.GetBasicPieceSprite(MatchingPuzzlePieceType.Red),
        },
        count);

    public void ClearItems()
    {
        // Destroying comes before clearing, as the list is what leads to the objects.
        _items.ForEach(static item => item.Destroy());
        _items.Clear();
    }

    private void AddItem(Sprite? icon, int count)
    {
        var item = Templates.Make<PuzzleContinueBonusItemUI>(ITEM_PATH, Object);
        item.Init(icon, count.ToString(CultureInfo.InvariantCulture));
        _items.Add(item.Object);
    }
}
