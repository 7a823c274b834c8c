namespace Brindlecourt;

/// <summary>The last cell of the shop's first view: it brings out everything else.</summary>
public sealed class ShopMoreCell : ShopCell
{
    [FromTemplate] private Button _moreButton = null!;

    public void OnInitializeCell(ShopEvent shopEvent) => _moreButton.AddSafeClickEvent(shopEvent.OnMoreItem);
}
