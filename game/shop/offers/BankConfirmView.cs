/*
 * Turns the bank's amounts into labels and a bar; the fill and the minimum mark use the same
 * scale, so the fill reaches the mark just when the minimum is stored.
 */
namespace Brindlecourt;

/// <summary>The display of the bank: the tin, and a bar that shows how full it is and from where on it can be opened.</summary>
public sealed class BankConfirmView : OfferView
{
    [FromTemplate] private Label _coinAmount = null!;
    [FromTemplate] private Image _fill = null!;
    [FromTemplate] private SceneObject _minMark = null!;
    [FromTemplate] private Label _minAmount = null!;
    [FromTemplate] private Label _maxAmount = null!;
    [FromTemplate] private Label _description = null!;
    [FromTemplate] private Label _remainTime = null!;

    public void UpdateCoinAmount(int stored, int minReceivable, int max)
    {
        _coinAmount.Text = LocalizedText.NumberWithThousandSeparator(stored);
        _minAmount.Text = LocalizedText.NumberWithThousandSeparator(minReceivable);
        _maxAmount.Text = LocalizedText.NumberWithThousandSeparator(max);
        _fill.Amount = ShareOf(stored);
        // Half is taken off because the offset is 0 at mid-bar: with a minimum of 300 out of 1000
        // and a bar 400 wide, it is (0.3 - 0.5) * 400 = -80.
        _minMark.Area!.AnchoredPosition = new Vector2((ShareOf(minReceivable) - 0.5f) * _fill.Object.Area!.Size.X, 0f);

        // The cast avoids integer division, which would give 0 for any amount below max. More than
        // max counts as full, and so does a max of 0.
        float ShareOf(int coins) => max > 0 ? Math.Min((float)coins / max, 1f) : 1f;
    }

    public void UpdateDesc(string text) => _description.Text = text;

    public void UpdateRemainTime(string text) => _remainTime.Text = text;

    public void EnablePurchaseButton(bool isEnabled) => PurchaseButton.IsInteractable = isEnabled;
}
