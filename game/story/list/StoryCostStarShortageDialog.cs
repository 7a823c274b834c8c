namespace Brindlecourt;

/// <summary>Says that the stars do not suffice, and offers a stage to earn one.</summary>
public sealed class StoryCostStarShortageDialog : DialogBoxBase
{
    [FromTemplate] private Button _closeButton = null!;
    [FromTemplate] private Button _playButton = null!;
    [FromTemplate] private TouchBlocker _blocker = null!;

    /// <summary>Called when the dialog has closed.</summary>
    public Action? OnPlay { get; set; }

    protected override void OnCreate()
    {
        _closeButton.AddSafeClickEvent(OnBack);
        _playButton.AddSafeClickEvent(OnPlayButtonPushed);
        _blocker.OnClicked = OnBack;
    }

    public override void OnBack() => RemoveFromStack();

    private void OnPlayButtonPushed()
    {
        OnAfterCloseAnimation += () => OnPlay?.Invoke();
        RemoveFromStack();
    }
}
