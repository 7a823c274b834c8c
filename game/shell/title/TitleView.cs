/*
 * Shows the title in its states: covered or uncovered, loading or waiting for a tap, side buttons
 * out or away. It decides nothing itself; the presenter takes the buttons from its properties and
 * calls the methods that change the state. OnCreate sets the waiting state with the side buttons
 * away. Show and Hide share _hiding, which tells a closing animation that still runs from one that
 * is over.
 */
namespace Brindlecourt;

/// <summary>The display of the title: the sign that asks for a knock, and five side buttons behind the config button.</summary>
public sealed class TitleView : BaseView
{
    [FromTemplate] private TitleScreenTouchArea _startButton = null!;
    [FromTemplate] private Button _privacyButton = null!;
    [FromTemplate] private Button _helpButton = null!;
    [FromTemplate] private Button _migrationCodeButton = null!;
    [FromTemplate] private Button _restoreButton = null!;
    [FromTemplate] private Button _configButton = null!;
    [FromTemplate] private Button _cacheClearButton = null!;
    [FromTemplate] private SceneObject _mansionRoot = null!;
    [FromTemplate] private Label _tapToStartRoot = null!;
    [FromTemplate] private SceneObject _nowLoadingRoot = null!;
    [FromTemplate] private Animator _configAnimator = null!;
    [FromTemplate] private SceneObject _blackOnInitializing = null!;
    [FromTemplate] private Animator _tapToStart = null!;

    /// <summary>
    /// Stays set after the animation has ended, so being non-null does not mean that the buttons
    /// are being hidden; IsRunning has to be asked.
    /// </summary>
    private Routine? _hiding;

    public TitleScreenTouchArea StartButton => _startButton;

    public Button PrivacyButton => _privacyButton;

    public Button HelpButton => _helpButton;

    public Button MigrationCodeButton => _migrationCodeButton;

    public Button RestoreButton => _restoreButton;

    public Button ConfigButton => _configButton;

    public Button CacheClearButton => _cacheClearButton;

    public SceneObject MansionRoot => _mansionRoot;

    /// <summary>The side buttons are out, and not on their way back.</summary>
    public bool IsConfigActive => _privacyButton.Object.IsActive && _hiding is not { IsRunning: true };

    protected override void OnCreate()
    {
        FinishNowLoading();
        SetActiveButtons(false);
    }

    public void StartInitialize() => _blackOnInitializing.SetActive(true);

    public void FinishInitialize() => _blackOnInitializing.SetActive(false);

    /// <summary>The sign answers the player's finger, and so does the door.</summary>
    public void Knock() => _tapToStart.Play(AnimationKey.TAPPED);

    public void StartNowLoading()
    {
        _nowLoadingRoot.SetActive(true);
        // One label carries both texts, so the invitation to tap is replaced for as long as the
        // loading lasts.
        _tapToStartRoot.Text = StringMasterData.Get("UI_TITLE_LOADING");
    }

    public void FinishNowLoading()
    {
        _nowLoadingRoot.SetActive(false);
        _tapToStartRoot.Text = StringMasterData.Get("UI_TITLE_TAP_TO_START");
    }

    public void Show()
    {
        // A closing animation left running would reach its end callback and switch off the buttons
        // that are shown here.
        _hiding?.Stop();
        SetActiveButtons(true);
        _configAnimator.Play(AnimationKey.SHOW);
    }

    /// <summary>
    /// The buttons stay active until the animation has ended, and only its callback switches them
    /// off. Until then IsConfigActive is false because of _hiding, not because of the buttons.
    /// </summary>
    public void Hide() => _hiding = StartRoutine(_configAnimator.Play(AnimationKey.HIDE, () => SetActiveButtons(false)));

    /// <summary>It keeps its place and moves with the others, but shows nothing and takes no taps.</summary>
    public void HideMigrationCodeButton()
    {
        _migrationCodeButton.IsInteractable = false;
        // The children are switched off and not the button, because SetActiveButtons switches the
        // button's own object on again at every Show and would undo it.
        foreach (var child in _migrationCodeButton.Object.Children)
        {
            child.SetActive(false);
        }
    }

    private void SetActiveButtons(bool isActive)
    {
        // The config button is left out, since it is the one that brings the others back.
        foreach (var button in new[] { _privacyButton, _helpButton, _migrationCodeButton, _restoreButton, _cacheClearButton })
        {
            button.Object.SetActive(isActive);
        }
    }
}
