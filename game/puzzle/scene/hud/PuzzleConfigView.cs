/*
 * Shows and hides the panel behind the config button and keeps both volume buttons in step with
 * the stored settings. PuzzleConfigPresenter calls Init first, then picks Show or Hide by
 * IsActive. That flag changes at once, while the panel itself stays until the hide animation has
 * ended.
 */
using R3;

namespace Brindlecourt;

/// <summary>A button from which three more unfold.</summary>
public sealed class PuzzleConfigView : Behaviour
{
    [FromTemplate] private VolumeSettingButton _bgmButton = null!;
    [FromTemplate] private VolumeSettingButton _seButton = null!;
    [FromTemplate] private Button _configButton = null!;
    [FromTemplate] private Button _retireButton = null!;
    [FromTemplate] private Animator _animator = null!;

    /// <summary>Holds the three.</summary>
    [FromTemplate] private SceneObject _panel = null!;

    private readonly CompositeDisposable _subscriptions = [];
    private Routine? _hiding;

    public event Action BGMButtonClickedEvent
    {
        add => _bgmButton.ButtonClickedEvent += value;
        remove => _bgmButton.ButtonClickedEvent -= value;
    }

    public event Action SEButtonClickedEvent
    {
        add => _seButton.ButtonClickedEvent += value;
        remove => _seButton.ButtonClickedEvent -= value;
    }

    public Button ConfigButton => _configButton;

    public Button RetireButton => _retireButton;

    /// <summary>Whether the three are there for the player.</summary>
    public bool IsActive { get; private set; }

    public void Init()
    {
        var settings = UserDataAccessorManager.SettingDataAccessor;
        // Kept for OnDestroyed, since the settings would otherwise go on calling the buttons of a
        // destroyed view.
        _subscriptions.Add(settings.BGMObservable.Subscribe(_bgmButton.OnChangeVolume));
        _subscriptions.Add(settings.SEObservable.Subscribe(_seButton.OnChangeVolume));
        _panel.SetActive(false);
    }

    public void Show()
    {
        IsActive = true;
        // A hide still running would end by switching off the panel that is being opened.
        _hiding?.Stop();
        _panel.SetActive(true);
        _animator.Play(AnimationKey.SHOW);
    }

    public void Hide()
    {
        IsActive = false;
        // Kept so that Show can stop it halfway.
        _hiding = StartRoutine(_animator.Play(AnimationKey.HIDE, () => _panel.SetActive(false)));
    }

    protected override void OnDestroyed() => _subscriptions.Dispose();
}
