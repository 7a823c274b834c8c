namespace Brindlecourt;

/// <summary>Sells one kind of item for coins, to a player who has just run out of it.</summary>
public sealed class SingleItemPurchaseWindow : BaseWindow<SingleItemPurchasePresenter, SingleItemPurchaseView>
{
    public const string TemplatePath = "Prefab/Common/SingleItemPurchaseWindow";

    /// <summary>It begins to close. What was bought is the player's by then.</summary>
    public event Action? OnClosed;

    public static string ConvertSupportTypeToItemKey(PuzzleSupportItemTypes supportItemType) => supportItemType switch
    {
        PuzzleSupportItemTypes.SupportItem1 => "SUPPORT_ITEM_MEDIUM_BOMB",
        PuzzleSupportItemTypes.SupportItem2 => "SUPPORT_ITEM_ONE_COLOR_ERASER",
        PuzzleSupportItemTypes.SupportItem3 => "SUPPORT_ITEM_LARGE_BOMB",
        _ => "",
    };

    public static string ConvertSubItemTypeToItemKey(PuzzleSubItemType subItemType) => subItemType switch
    {
        PuzzleSubItemType.EraseOnePiece => "SUB_ITEM_ERASE_ONE_PIECE",
        PuzzleSubItemType.EraseCrossPieces => "SUB_ITEM_ERASE_CROSS_PIECES",
        PuzzleSubItemType.SwapPieces => "SUB_ITEM_SWAP_PIECE",
        _ => "",
    };

    public void Show(PuzzleSupportItemTypes supportItemType) => Show(ConvertSupportTypeToItemKey(supportItemType));

    public void Show(PuzzleSubItemType subItemType) => Show(ConvertSubItemTypeToItemKey(subItemType));

    public void Show(string itemKey) => Presenter.Show(itemKey);

    public override void PlayCloseAnimation(Action onFinished)
    {
        OnClosed?.Invoke();
        base.PlayCloseAnimation(onFinished);
    }
}
