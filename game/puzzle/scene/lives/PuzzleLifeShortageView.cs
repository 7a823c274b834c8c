/*
 * Shows the life count, the countdown and the refill price, and hands its buttons to the
 * presenter, which attaches the click handlers. It keeps no state of its own, so each UpdateLife
 * call has to bring all the values.
 */
namespace Brindlecourt;

/// <summary>The display of the dialog for a player without a life.</summary>
public sealed class PuzzleLifeShortageView : WindowView
{
    [FromTemplate] private Label _title = null!;
    [FromTemplate] private Label _remainTime = null!;
    [FromTemplate] private Button _closeButton = null!;
    [FromTemplate] private Button _recoverButton = null!;
    [FromTemplate] private Button _adButton = null!;
    [FromTemplate] private Label _recoverCost = null!;
    [FromTemplate] private Label _lifeNum = null!;

    public Button CloseButton => _closeButton;

    public Button RecoverButton => _recoverButton;

    public Button AdButton => _adButton;

    public int RecoverCost
    {
        set => _recoverCost.Text = LocalizedText.NumberWithThousandSeparator(value);
    }

    public void UpdateLife(int puzzleLife, bool isLifeFull, int remainSec)
    {
        _title.Text = StringMasterData.Get(isLifeFull ? "UI_LIFE_FULL_DIALOG_TITLE" : "UI_LIFE_SHORTAGE_DIALOG_TITLE");
        _lifeNum.Text = $"{puzzleLife}";
        // Minutes do not roll over into hours: 125 seconds gives 02:05, and 3725 gives 62:05. A
        // full player has nothing to wait for, so the text is emptied.
        _remainTime.Text = isLifeFull ? "" : $"{StringMasterData.Get("UI_LIFE_DIALOG_REMAIN_TIME")}{remainSec / 60:00}:{remainSec % 60:00}";
        _recoverButton.Object.SetActive(!isLifeFull);
    }
}
