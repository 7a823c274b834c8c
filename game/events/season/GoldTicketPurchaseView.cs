/*
 * Shows the texts and the price that GoldTicketPurchasePresenter hands in, and passes clicks back
 * through OnClosed and OnPurchase.
 */
namespace Brindlecourt;

/// <summary>What the gold ticket gives, and the button with its price.</summary>
public sealed class GoldTicketPurchaseView : WindowView
{
    [FromTemplate] private Button _purchaseButton = null!;
    [FromTemplate] private Button _closeButton = null!;
    [FromTemplate] private Label _priceText = null!;
    [FromTemplate] private Label _heartsText = null!;
    [FromTemplate] private Label _treasureText = null!;

    public Action? OnClosed { get; set; }

    public Action? OnPurchase { get; set; }

    protected override void OnCreate()
    {
        _closeButton.AddSafeClickEvent(() => OnClosed?.Invoke());
        // OnPurchase is read at the click, so the presenter can set it after OnCreate and end the
        // selling by setting it to null.
        _purchaseButton.AddSafeClickEvent(() => OnPurchase?.Invoke());
    }

    public void UpdateBenefits(int maxLife, int pointsPerTreasure)
    {
        _heartsText.Text = StringMasterData.Format("UI_GOLD_TICKET_GIVES_HEARTS", maxLife);
        _treasureText.Text = StringMasterData.Format("UI_GOLD_TICKET_GIVES_TREASURE", pointsPerTreasure);
    }

    /// <summary>
    /// Undoes DisablePurchaseAsFetchingPrice: the text and the button's state change together, so
    /// that the button cannot be pressed while the fetching text stands there.
    /// </summary>
    public void UpdatePrice(string text) => (_priceText.Text, _purchaseButton.IsInteractable) = (text, true);

    public void DisablePurchaseAsFetchingPrice() =>
        (_priceText.Text, _purchaseButton.IsInteractable) = (StringMasterData.Get("UI_PURCHASE_FETCHING_PRICE"), false);
}
