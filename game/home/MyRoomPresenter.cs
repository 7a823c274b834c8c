/*
 * Runs the room scene: StartScene wires the buttons, fills the header and starts the music, then
 * hands Welcome to the fade-in. Welcome shows the header and, if a flag in the puzzle data asks
 * for it, tells the player that lives are short. The puzzle button leads to the confirmation
 * window or to that same dialog. Lives are followed until the scene is destroyed, while coins and
 * stars are set once.
 */
using System.Collections;

namespace Brindlecourt;

/// <summary>The way from the house to the next stage, and what the player has.</summary>
public sealed class MyRoomPresenter : ScenePresenter
{
    private const string START_CONFIRMATION_WINDOW_PATH = "Prefab/Puzzle/UI/PuzzleStartConfirmationWindow";

    [FromTemplate] private MyRoomView _view = null!;

    private IDisposable? _lives;

    public override void OnBackKeyPushed() =>
        OpenDialogOkCancelWithKey("UI_DIALOG_BACK_TO_TITLE", static () => SceneNavigator.Instance.Change(SceneName.Title), null);

    protected override IEnumerator StartScene()
    {
        _view.PuzzleButton.AddSafeClickEvent(OpenPuzzle);
        _view.PuzzleButtonText = StringMasterData.Format("UI_PUZZLE_STAGE_NORMAL_NAME",
            UserDataAccessorManager.PuzzleDataAccessor.CurrentStageNoText);
        ShowResources(_view.Header);
        _view.SoundButton.OnChangeVolume(UserDataAccessorManager.SettingDataAccessor.BGMVolume);
        _view.SoundButton.ButtonClickedEvent += SwitchSound;
        BGMSwitcher.Play(BGMSwitcher.GetBGMAddress(SceneName.MyRoom));
        SceneNavigator.Instance.BeginFadeInIfNeeded(Welcome);
        yield break;
    }

    /// <summary>
    /// Ends the subscription made in ShowResources; it is still null if the scene goes before
    /// StartScene has got that far.
    /// </summary>
    protected override void OnDestroyed() => _lives?.Dispose();

    private void Welcome()
    {
        _view.Header.Show();
        var puzzleData = UserDataAccessorManager.PuzzleDataAccessor;
        if (puzzleData.IsPuzzleLifeShortageToContinue)
        {
            // Cleared before the dialog opens, so that one shortage is reported once and not on
            // each return to this room.
            puzzleData.IsPuzzleLifeShortageToContinue = false;
            OpenLifeShortageDialog();
        }
    }

    private void OpenPuzzle()
    {
        // Asked at each press, since the lives may have changed since the scene began.
        if (UserDataAccessorManager.StaminaDataAccessor.CanPlayPuzzle())
        {
            PushCanvasTemplate<PuzzleStartConfirmationWindow>(START_CONFIRMATION_WINDOW_PATH);
        }
        else
        {
            OpenLifeShortageDialog();
        }
    }

    private void OpenLifeShortageDialog() =>
        OpenDialogOkWithKey("UI_LIFE_SHORTAGE_DIALOG_TITLE", "UI_LIFE_SHORTAGE_DIALOG_BODY", onOk: null);

    private void ShowResources(ResourceHeader header)
    {
        var currency = UserDataAccessorManager.CurrencyDataAccessor;
        header.Coin.UpdateCoin(currency.GetValue(CurrencyType.ChargesCoin), animate: false, playSe: false);
        header.Star.UpdateStar(currency.GetValue(CurrencyType.StoryCostStar), animate: false);
        _lives = header.Life.Follow(UserDataAccessorManager.StaminaDataAccessor);
    }

    /// <summary>One button for the music and the effects together.</summary>
    private void SwitchSound()
    {
        var settings = UserDataAccessorManager.SettingDataAccessor;
        // The music volume alone decides for both. At 0.4 both go to 0; at 0 both go to 1, so a
        // level in between is not restored.
        var volume = settings.BGMVolume > 0f ? 0f : 1f;
        settings.ChangeVolume(isBGM: true, volume);
        settings.ChangeVolume(isBGM: false, volume);
        _view.SoundButton.OnChangeVolume(volume);
    }
}
