namespace Brindlecourt;

/// <summary>The settings that are at hand during a stage: music, effects, and the way out.</summary>
public sealed class PuzzleConfigPresenter : Behaviour
{
    [FromTemplate] private PuzzleConfigView _view = null!;

    private Action _retireAction = null!;

    /// <param name="retireAction">The player wants to leave.</param>
    public void Init(Action retireAction)
    {
        _retireAction = retireAction;
        _view.Init();
        _view.BGMButtonClickedEvent += static () => SwitchVolume(isBGM: true);
        _view.SEButtonClickedEvent += static () => SwitchVolume(isBGM: false);
        _view.ConfigButton.AddSafeClickEvent(ChangeActive);
        _view.RetireButton.AddSafeClickEvent(Retire);
    }

    /// <summary>The back key, as long as the player has not moved.</summary>
    public void OnBack() => ChangeActive();

    /// <summary>Something else needs the player's attention.</summary>
    public void HideIfNeeded()
    {
        if (_view.IsActive)
        {
            _view.Hide();
        }
    }

    private static void SwitchVolume(bool isBGM)
    {
        var settings = UserDataAccessorManager.SettingDataAccessor;
        settings.ChangeVolume(isBGM, settings.GetVolume(isBGM) > 0f ? 0f : 1f);
    }

    private void ChangeActive()
    {
        if (_view.IsActive)
        {
            _view.Hide();
        }
        else
        {
            _view.Show();
        }
    }

    private void Retire()
    {
        _view.Hide();
        _retireAction();
    }
}
