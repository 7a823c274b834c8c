namespace Brindlecourt;

/// <summary>A dialog that shows rewards and closes at a tap anywhere.</summary>
public abstract class RewardDialogBase : DialogBoxBase
{
    [FromTemplate] private RewardItemContainer _itemContainer = null!;
    [FromTemplate] private TouchBlocker _blocker = null!;
    [FromTemplate] private Button? _okButton;
    [FromTemplate] private Label _title = null!;

    protected RewardItemContainer ItemContainer => _itemContainer;

    public void UpdateTitle(string title) => _title.Text = title;

    /// <summary>The second half of a double tap must not close what the first half opened.</summary>
    public override void OnBack()
    {
        if (!IsAnimating)
        {
            RemoveFromStack();
        }
    }

    protected override void OnCreate()
    {
        _blocker.OnClicked = OnBack;
        _okButton?.AddSafeClickEvent(OnBack);
    }
}
