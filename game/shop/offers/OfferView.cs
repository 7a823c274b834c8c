namespace Brindlecourt;

/// <summary>What every offer displays: a title, a button with the price, and a way out.</summary>
public abstract class OfferView : WindowView
{
    [FromTemplate] private Label _title = null!;
    [FromTemplate] private Label _price = null!;
    [FromTemplate] private Button _purchaseButton = null!;
    [FromTemplate] private Button _closeButton = null!;
    [FromTemplate] private SceneObject? _badge;
    [FromTemplate] private Label? _badgeText;

    public event Action? PurchaseButtonClicked;

    public event Action? CloseButtonClicked;

    protected Button PurchaseButton => _purchaseButton;

    public void UpdateTitle(string title) => _title.Text = title;

    public void UpdatePrice(string price) => _price.Text = price;

    /// <summary>An empty text hides the badge.</summary>
    public void UpdateBadge(string text)
    {
        _badge?.SetActive(text.Length > 0);
        _badgeText?.Text = text;
    }

    protected override void OnCreate()
    {
        _purchaseButton.AddSafeClickEvent(() => PurchaseButtonClicked?.Invoke());
        _closeButton.AddSafeClickEvent(() => CloseButtonClicked?.Invoke());
    }
}
