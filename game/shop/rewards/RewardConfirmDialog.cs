namespace Brindlecourt;

/// <summary>Shows what a place in a ranking would bring. It grants nothing.</summary>
public sealed class RewardConfirmDialog : RewardDialogBase
{
    public void Show(IReadOnlyList<string> itemIds, IReadOnlyList<int> itemCounts)
    {
        UpdateTitle(StringMasterData.Get("UI_RANKING_REWARD_CONFIRM_TITLE"));
        ItemContainer.CreateItems(itemIds, itemCounts);
    }

    public override void OnBack() => RemoveFromStack();
}
