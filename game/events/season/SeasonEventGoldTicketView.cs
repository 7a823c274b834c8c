namespace Brindlecourt;

/// <summary>The head of the paid column: the button that sells the gold ticket, or the mark that it is bought.</summary>
public sealed class SeasonEventGoldTicketView : Behaviour
{
    [FromTemplate] private Button _purchaseButton = null!;
    [FromTemplate] private SceneObject _purchased = null!;

    public Action? OnPurchase { get; set; }

    protected override void OnCreate() => _purchaseButton.AddSafeClickEvent(() => OnPurchase?.Invoke());

    public void UpdateAsPurchased() => Show(hasButton: false, hasMark: true);

    public void UpdateAsPurchasable() => Show(hasButton: true, hasMark: false);

    public void UpdateForBannedUser() => Show(hasButton: false, hasMark: false);

    private void Show(bool hasButton, bool hasMark)
    {
        _purchaseButton.Object.SetActive(hasButton);
        _purchased.SetActive(hasMark);
    }
}
