/*
 * Shows the event's title and closing text, both looked up by the keys in its master data, and
 * leaves the stack on the close button or on back.
 */
namespace Brindlecourt;

/// <summary>Rollo reports from the top.</summary>
public sealed class BalloonEventClearWindow : DialogBoxBase
{
    public const string TemplatePath = "Prefab/BalloonEvent/BalloonEventClearWindow";

    [FromTemplate] private Label _title = null!;
    [FromTemplate] private Label _body = null!;
    [FromTemplate] private Button _closeButton = null!;

    public void Show(BalloonEventMasterInfo eventMaster)
    {
        // The keys may be null, so a fallback is handed to the lookup instead.
        _title.Text = StringMasterData.Get(eventMaster.TitleKey ?? "");
        _body.Text = StringMasterData.Get(eventMaster.ClearTextKey ?? "");
        _closeButton.AddSafeClickEvent(OnBack);
    }

    public override void OnBack() => RemoveFromStack();
}
