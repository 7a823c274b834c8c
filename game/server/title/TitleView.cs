namespace Brindlecourt;

/// <summary>The display of the title.</summary>
public sealed class TitleView : BaseView
{
    [FromTemplate] private TitleScreenTouchArea _startButton = null!;
    [FromTemplate] private Label _tapToStartRoot = null!;

    public TitleScreenTouchArea StartButton => _startButton;

    protected override void OnCreate() => _tapToStartRoot.Text = StringMasterData.Get("UI_TITLE_TAP_TO_START");
}
