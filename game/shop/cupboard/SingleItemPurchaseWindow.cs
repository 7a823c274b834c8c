namespace Brindlecourt;

/// <summary>Sells one kind of item for coins, to a player who has just run out of it.</summary>
public sealed class SingleItemPurchaseWindow : BaseWindow<SingleItemPurchasePresenter, SingleItemPurchaseView>
{
    public const string TemplatePath = "Prefab/Common/SingleItemPurchaseWindow";

    /// <summary>It begins to close. What was bought is the player's by then.</summary>
    public event Action? OnClosed;

    public static string ConvertSupportTypeToItemKey(PuzzleSupportItemTypes supportItemType) => RewardItem.Find(supportItemType)?.Key ?? "";

    public static string ConvertSubItemTypeToItemKey(PuzzleSubItemType subItemType) => RewardItem.Find(subItemType)?.Key ?? "";

    public void Show(PuzzleSupportItemTypes supportItemType) => Show(ConvertSupportTypeToItemKey(supportItemType));

    public void Show(PuzzleSubItemType subItemType) => Show(ConvertSubItemTypeToItemKey(subItemType));

    public void Show(string itemKey) => Presenter.Show(itemKey);

    public override void PlayCloseAnimation(Action onFinished)
    {
        OnClosed?.Invoke();
        base.PlayCloseAnimation(onFinished);
    }
}
