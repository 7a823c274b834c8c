using System.Globalization;

namespace Brindlecourt;

/// <summary>What the player would lose by giving up, as a row of pictures beside the butler.</summary>
public sealed class PuzzleGiveUpConfirmItemContainer : Behaviour
{
    private readonly List<SceneObject> _items = [];

    public void AddRankingEventItem(RankingEventMasterInfo eventMaster, int count) =>
        Add("Prefab/Puzzle/UI/PuzzleGiveUpRankingEventItem").Get<PuzzleContinueBonusItemUI>()!
            .Init(CommonSpriteProvider.Instance.GetRankingEventGoalIcon(eventMaster.GoalType), count.ToString(CultureInfo.InvariantCulture));

    /// <summary>The head start that the cleared stages have brought.</summary>
    public void AddContinuousClearItem(ContinuousClearEventMasterInfo eventMaster, int clearCount) =>
        Add("Prefab/Puzzle/UI/PuzzleGiveUpContinuousClearItem").Get<ActiveContinuousClearBonusContainer>()!.UpdateIcons(eventMaster, clearCount);

    public void AddQuotaEventItem(QuotaEventMasterInfo eventMaster, int count) =>
        Add("Prefab/Puzzle/UI/PuzzleGiveUpQuotaEventItem").Get<PuzzleGiveUpConfirmQuotaEventItem>()!.UpdateItem(eventMaster.GoalType, count);

    public void AddBalloonEventItem() => Add("Prefab/Puzzle/UI/PuzzleGiveUpBalloonEventItem");

    public void ClearItems()
    {
        _items.ForEach(static item => item.Destroy());
        _items.Clear();
    }

    private SceneObject Add(string templatePath)
    {
        var item = Templates.Make(templatePath, Object);
        _items.Add(item);
        return item;
    }
}
