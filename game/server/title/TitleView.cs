namespace Brindlecourt;

/// <summary>The display of the title.</summary>
public sealed class TitleView : BaseView
{
    [FromTemplate] private TitleScreenTouchArea _startButton = null!;
    [FromTemplate] private Label _tapToStartRoot = null!;
    [FromTemplate] private Animator _tapToStart = null!;

    public TitleScreenTouchArea StartButton => _startButton;

    /// <summary>The sign answers the player's finger, and so does the door.</summary>
    public void Knock() => _tapToStart.Play(AnimationKey.TAPPED);

    protected override void OnCreate() => _tapToStartRoot.Text = StringMasterData.Get("UI_TITLE_TAP_TO_START");
}
