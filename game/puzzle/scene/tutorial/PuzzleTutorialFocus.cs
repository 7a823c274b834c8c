namespace Brindlecourt;

/// <summary>Darkens all but one control and takes every tap. A tap on the control can be passed on.</summary>
public sealed class PuzzleTutorialFocus : Behaviour
{
    [FromTemplate] private TutorialFocusUI _window = null!;
    [FromTemplate] private Button _targetButton = null!;

    private Area? _target;
    private Action? _onTargetClicked;

    /// <summary>None when the control is only there to be looked at.</summary>
    public SceneObject? TapTarget => _targetButton.Object.IsActive ? _targetButton.Object : null;

    public void Show(Area target, Action? onTargetClicked = null)
    {
        (_target, _onTargetClicked) = (target, onTargetClicked);
        Object.SetActive(true);
        _targetButton.Object.SetActive(onTargetClicked != null);
    }

    public void DisableTouch() => _targetButton.Object.SetActive(false);

    protected override void OnCreate() => _targetButton.AddSafeClickEvent(() => _onTargetClicked?.Invoke());

    // The control may still be on its way in.
    protected override void OnLayout()
    {
        if (_target != null)
        {
            _window.FocusUI(_target);
        }
    }
}
