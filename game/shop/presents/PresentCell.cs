/*
 * Shows one present and passes a click on its button to whoever set OnReceived. The cell keeps no
 * present itself, so it must be filled again after a claim.
 */
namespace Brindlecourt;

/// <summary>A row of the present box, as high as its words.</summary>
public sealed class PresentCell : Behaviour
{
    [FromTemplate] private Button _receiveButton = null!;
    [FromTemplate] private Label _title = null!;
    [FromTemplate] private Label _body = null!;
    [FromTemplate] private Label _limitTime = null!;
    [FromTemplate] private RewardItemIcon _itemIcon = null!;
    [FromTemplate] private SceneObject _receivedRoot = null!;

    public Action? OnReceived { get; set; }

    /// <summary>
    /// OnReceived is read at the click, so a reused row needs only a new delegate, not a new click
    /// event.
    /// </summary>
    protected override void OnCreate() => _receiveButton.AddSafeClickEvent(() => OnReceived?.Invoke());

    public void UpdateCell(PresentCellData present)
    {
        _title.Text = present.Title;
        _body.Text = present.Description;
        _limitTime.Text = StringMasterData.Format("UI_PRESENT_RECEIVED_LIMIT", DateUtility.FormatDefaultString(present.EndsAt));
        _itemIcon.UpdateItem(present.PresentType, present.PresentCount, hideSingleItemCount: true);
        UpdateReceivedIcon(present.IsReceived);
    }

    /// <summary>
    /// Exactly one of the two is visible: the button before the claim, the mark after it.
    /// </summary>
    private void UpdateReceivedIcon(bool isReceived)
    {
        _receiveButton.Object.SetActive(!isReceived);
        _receivedRoot.SetActive(isReceived);
    }
}
