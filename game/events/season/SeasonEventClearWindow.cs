/*
 * Show picks one of two layouts: the ticket button with a cross, or the OK button alone. The cross
 * does the same as the back key, while the ticket button closes the window and hands over to
 * OnPurchaseGoldTicket.
 */
namespace Brindlecourt;

/// <summary>The last level is reached. A player without the gold ticket is offered it once more.</summary>
public sealed class SeasonEventClearWindow : OkWindow
{
    public const string TemplatePath = "Prefab/SeasonEvent/SeasonEventClearWindow";

    [FromTemplate] private Label _description = null!;
    [FromTemplate] private Button _goldTicketButton = null!;
    [FromTemplate] private SceneObject _okButtonRoot = null!;
    [FromTemplate] private Button _closeButton = null!;

    public Action? OnPurchaseGoldTicket { get; set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        _closeButton.AddSafeClickEvent(OnBack);
        _goldTicketButton.AddSafeClickEvent(() =>
        {
            // Leaves the stack first, so that a window opened by the callback does not land on top
            // of this one.
            RemoveFromStack();
            OnPurchaseGoldTicket?.Invoke();
        });
    }

    public void Show(bool showGoldTicketButton)
    {
        _goldTicketButton.Object.SetActive(showGoldTicketButton);
        _closeButton.Object.SetActive(showGoldTicketButton);
        _okButtonRoot.SetActive(!showGoldTicketButton);
        _description.Text = StringMasterData.Get(showGoldTicketButton ? "UI_SEASON_EVENT_CLEAR_DESC_WITH_GOLD_TICKET" : "UI_SEASON_EVENT_CLEAR_DESC");
    }
}
