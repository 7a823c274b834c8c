using System.Globalization;

namespace Brindlecourt;

/// <summary>What the player would lose by giving up, as a row of pictures beside the butler.</summary>
public sealed class PuzzleGiveUpConfirmItemContainer : Behaviour
{
    /// <summary>Stands for the tower where its head start has no room.</summary>
    [FromTemplate] private Sprite? _towerSprite;

    private readonly List<SceneObject> _items = [];

    public bool IsEmpty => _items.Count == 0;

    public void AddLife(Sprite? icon) => Add(icon, "");

    public void AddRankingEventItem(RankingEventMasterInfo eventMaster, int count) =>
        Add(CommonSpriteProvider.Instance.GetRankingEventGoalIcon(eventMaster.GoalType), Number(count));

    /// <summary>The head start that the cleared stages have brought.</summary>
    public void AddContinuousClearItem(ContinuousClearEventMasterInfo eventMaster, int clearCount)
    {
        if (_towerSprite != null)
        {
            Add(_towerSprite, Number(clearCount));
            return;
        }

        Add("Prefab/Puzzle/UI/PuzzleGiveUpContinuousClearItem").Get<ActiveContinuousClearBonusContainer>()!.UpdateIcons(eventMaster, clearCount);
    }

    public void AddQuotaEventItem(QuotaEventMasterInfo eventMaster, int count) =>
        Add("Prefab/Puzzle/UI/PuzzleGiveUpQuotaEventItem").Get<PuzzleGiveUpConfirmQuotaEventItem>()!.UpdateItem(eventMaster.GoalType, count);

    public void AddBalloonEventItem() => Add("Prefab/Puzzle/UI/PuzzleGiveUpBalloonEventItem");

    public void ClearItems()
    {
        _items.ForEach(static item => item.Destroy());
        _items.Clear();
    }

    private static string Number(int count) => count.ToString(CultureInfo.InvariantCulture);

    private void Add(Sprite? icon, string text) =>
        Add("Prefab/Puzzle/UI/PuzzleGiveUpRankingEventItem").Get<PuzzleContinueBonusItemUI>()!.Init(icon, text);

    private SceneObject Add(string templatePath)
    {
        var item = Templates.Make(templatePath, Object);
        _items.Add(item);
        return item;
    }
}
