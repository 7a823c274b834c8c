namespace Brindlecourt;

/// <summary>Points at one control of the home with a few words, and goes when that control is tapped.</summary>
public sealed class RoomTutorialMessage : StackableCanvas
{
    [FromTemplate] private TutorialFocusUI _focus = null!;
    [FromTemplate] private Label _message = null!;
    [FromTemplate] private Button _dummyButton = null!;
    [FromTemplate] private Animator _animator = null!;

    private Area? _focusTarget;

    /// <summary>The control may still be sliding in.</summary>
    protected override void OnLayout()
    {
        if (_focusTarget is { IsAlive: true })
        {
            _focus.FocusUI(_focusTarget);
            _dummyButton.Object.Area!.Size = _focusTarget.Size;
            _dummyButton.Object.Position = _focus.Object.Position;
        }
    }

    public void Show(Area focusTarget, string textKey, Action? onTargetClicked)
    {
        _focusTarget = focusTarget;
        _message.Text = StringMasterData.Get(textKey);
        _dummyButton.AddSafeClickEvent(() =>
        {
            RemoveFromStack();
            onTargetClicked?.Invoke();
        });
    }

    public override void PlayOpenAnimation(Action onFinished)
    {
        _animator.SetTrigger(AnimationKey.OPEN);
        onFinished();
    }
}
