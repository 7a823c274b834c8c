namespace Brindlecourt;

/// <summary>Jamb stamps an order that is filled.</summary>
public sealed class QuotaEventClearWindow : DialogBoxBase
{
    [FromTemplate] private Label _title = null!;
    [FromTemplate] private Label _body = null!;
    [FromTemplate] private Button _closeButton = null!;

    public void Show(QuotaEventMasterInfo eventMaster)
    {
        _title.Text = StringMasterData.Get(eventMaster.TitleKey);
        _body.Text = StringMasterData.Get(eventMaster.ClearTextKey);
        _closeButton.AddSafeClickEvent(OnBack);
    }

    public override void OnBack() => RemoveFromStack();
}
