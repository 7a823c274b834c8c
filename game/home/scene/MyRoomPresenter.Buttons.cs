/*
 * Wires the buttons, header and badges of the home screen and opens the windows behind them.
 * RegisterViewEvent attaches the click handlers, while the header and badge methods keep their
 * subscriptions in Subscriptions. A window either pairs SuspendRoom with ResumeRoom as its close
 * callback or has the UI hidden for it by another call. Room touch and UI visibility are shared
 * state: SuspendRoom switches both off, and IsEnableToHandleButton reads both to decide whether
 * the room may react.
 */
using R3;

namespace Brindlecourt;

// The buttons and the header, and the windows behind them that belong to no event.
public sealed partial class MyRoomPresenter
{
    private const string ConfigWindowPath = "Prefab/Common/CommonConfigWindow";
    private const string CaptureSelectMenuPath = "Prefab/MyRoom/CaptureSelectMenu";

    private static StaminaDataAccessor Stamina => UserDataAccessorManager.StaminaDataAccessor;

    public override void ShowUi() => _view.ShowUi();

    public override void HideUi() => _view.HideUi();

    /// <summary>
    /// Without enough stamina the shortage dialog opens instead. That dialog can lead back here
    /// after a recovery, and stamina is then checked anew.
    /// </summary>
    public override void OpenPuzzleConfirmWindow()
    {
        if (!Stamina.CanPlayPuzzle())
        {
            OpenPuzzleLifeShortageWindow();
            return;
        }

        SuspendRoom();
        // ResumeRoom undoes the SuspendRoom above. Without it the room would stay untouchable and
        // its buttons hidden after the window closes.
        PushCanvasTemplate<PuzzleStartConfirmationWindow>(PuzzleStartConfirmationWindow.TemplatePath).CloseCallback = ResumeRoom;
    }

    /// <summary>
    /// Offers the way to the title only while the room itself is in front. In the mansion it shows
    /// a message, and otherwise, as with a window open over the room, it does nothing here.
    /// </summary>
    public override void OnBackKeyPushed()
    {
        if (IsEnableToHandleButton())
        {
            OpenDialogOkCancelWithKey("UI_DIALOG_BACK_TO_TITLE", GotoTitleScene, onCancel: null);
        }
        else if (_mansion.IsActive)
        {
            PlatformUtility.ShowMessage(StringMasterData.Get("MESSAGE_UNAVAILABLE_HERE"));
        }
    }

    /// <summary>
    /// Needs a later ResumeRoom. Until both touch and UI are back, IsEnableToHandleButton stays
    /// false.
    /// </summary>
    public void SuspendRoom()
    {
        _view.DisableRoomTouch();
        _view.HideUi();
    }

    protected override void OnUpdate()
    {
        FadeCharacters();
        KeepPopupsFromButtons();
    }

    /// <summary>Hidden buttons mean that something else is under way, also between two windows.</summary>
    protected override bool IsEnableToHandleButton() => !CanvasStack.HasCanvas && _view.IsEnableRoomTouch && _view.IsUiShown;

    private static bool NeedConfigBadge() =>
        Profile.NewProfileIconObservable.CurrentValue || UserDataAccessorManager.PresentDataAccessor.HasPresents.CurrentValue;

    /// <summary>Whether the way on leads out of this room: to an opening, a clear that was put off, or a scene in a room that has opened.</summary>
    private static bool NeedMansionBadge() => Progress.NeedToGoToMansion()
        || MasterDataAccessor.RoomMaster.InfoList.Any(static room => Progress.IsRoomClearDue(room.RoomKey))
        || (Progress.GetUnconditionalStoryKeyNotRead() is { } next && next.RoomKey != MyRoom.CurrentRoom);

    private void RegisterViewEvent()
    {
        _view.PuzzleButton.AddSafeClickEvent(Validated(OpenPuzzleConfirmWindow));
        _view.StoryButton.AddSafeClickEvent(Validated(_stories.OpenStoryListWindow));
        _view.MansionButton.AddSafeClickEvent(Validated(OnMansionButtonPushed));
        _view.ConfigButton.AddSafeClickEvent(Validated(OnConfigButtonPushed));
        _view.ShareButton.AddSafeClickEvent(Validated(OnOpenShare));
        _view.PuzzleButtonText = StringMasterData.Format("UI_PUZZLE_STAGE_NORMAL_NAME", PuzzleData.CurrentStageNoText);
        RegisterHeader(_view.Header);
        RegisterBadges();
        _view.RoomTouchArea.OnClicked += OnRoomClicked;
        // Each attraction is handed this presenter and registers itself, so a new entry in
        // HomeAttractions.All needs no extra line here.
        foreach (var attraction in HomeAttractions.All)
        {
            attraction.Register(this);
        }
    }

    private void RegisterHeader(ResourceHeader header)
    {
        var currency = UserDataAccessorManager.CurrencyDataAccessor;
        header.Coin.AddButtonClicked += Validated(OnCoinAddButtonPushed);
        // Assigned, where the coin handler above is added: this replaces any handler the life
        // button already had.
        header.Life.AddButtonClicked = Validated(OnLifeAddButtonPushed);
        header.Coin.UpdateCoin(currency.GetValue(CurrencyType.ChargesCoin), animate: false, playSe: false);
        header.Star.UpdateStar(currency.GetValue(CurrencyType.StoryCostStar), animate: false);
        // The present amounts were drawn above without animation or sound, so Skip(1) passes over
        // the first value. Starting with 500 coins shows 500 quietly, and a later change to 600 is
        // animated and heard.
        Subscriptions.Add(currency.ChargesCoinObservable.Skip(1).Subscribe(coin => header.Coin.UpdateCoin(coin, animate: true, playSe: true)));
        Subscriptions.Add(currency.StoryCostStarObservable.Skip(1).Subscribe(star => header.Star.UpdateStar(star, animate: true)));
        Subscriptions.Add(header.Life.Follow(Stamina));
    }

    private void RegisterBadges()
    {
        // There is no Skip here, so a value delivered on subscribing also draws the story and
        // mansion badges for the first time.
        Subscriptions.Add(UserDataAccessorManager.CurrencyDataAccessor.StoryCostStarObservable.Subscribe(_ => UpdateStoryBadges()));
        // Either source triggers the update, but NeedConfigBadge reads both current values.
        // Clearing one reason thus leaves the badge on while the other still holds.
        Subscriptions.Add(Profile.NewProfileIconObservable.Merge(UserDataAccessorManager.PresentDataAccessor.HasPresents)
            .Subscribe(_ => _view.UpdateConfigBadge(NeedConfigBadge())));
    }

    private void UpdateStoryBadges()
    {
        _view.UpdatePlayableStoryBadge(Progress.HasPlayableStory());
        _view.UpdateMansionBadge(NeedMansionBadge());
    }

    /// <summary>Speech bubbles keep clear of the sides on which event buttons stand.</summary>
    private void KeepPopupsFromButtons()
    {
        var flag = (_view.HasLeftSideEventUi ? RoomCharacterPopup.PaddingFlag.Left : default)
            | (_view.HasRightSideEventUi ? RoomCharacterPopup.PaddingFlag.Right : default);
        // OnUpdate comes here on each update, so the characters are told only when the flag
        // changes. Buttons on the left give Left, buttons on both sides give Left and Right
        // combined, and none gives the default.
        if (flag != CharacterPopupFlag)
        {
            CharacterPopupFlag = flag;
            _view.LoadedRoom?.ChangeAllCharacterPopupFlag(flag);
        }
    }

    private void ResumeRoom()
    {
        _view.EnableRoomTouch();
        _view.ShowUi();
    }

    private StackableCanvas OpenPuzzleLifeShortageWindow()
    {
        var dialog = PushCanvasTemplate<PuzzleLifeShortageDialog>(PuzzleLifeShortageDialog.TemplatePath);
        // Closing the recovered dialog with its button goes back to OpenPuzzleConfirmWindow, so
        // the player continues towards the puzzle that was refused.
        dialog.OnAfterRecovered += () =>
            PushCanvasTemplate<PuzzleLifeRecoveredDialog>(PuzzleLifeRecoveredDialog.TemplatePath).OnClickCloseButton += OpenPuzzleConfirmWindow;
        // The resource header stays visible under this dialog, and the matching Show call must
        // leave it out as well.
        _view.HideUiWithoutResourceHeader();
        dialog.OnAfterCloseAnimation += _view.ShowUiWithoutResourceHeader;
        return dialog;
    }

    private void OnLifeAddButtonPushed()
    {
        // Opens the dialog only when no life is left: 0 lives opens it, 1 or more does nothing.
        // Full lives and infinite heart mode are ruled out first.
        if (!Stamina.IsPuzzleLifeFull() && !Stamina.IsInfiniteHeartMode && Stamina.CalcCurrentPuzzleLife() < 1)
        {
            OpenPuzzleLifeShortageWindow();
        }
    }

    private void OnCoinAddButtonPushed() => HideUiFor(PushCanvasTemplate<ShopWindow>(ShopWindow.TemplatePath)).Show();

    private void OnMansionButtonPushed()
    {
        // A clear that was put off ends in the mansion as well.
        if (!_stories.OpenDueRoomClear())
        {
            SEManager.Instance.Play(_seGoOutRoom);
            _mansion.GoOutFromRoom();
        }
    }

    private void OnConfigButtonPushed()
    {
        SuspendRoom();
        PushCanvasTemplate<CommonConfigWindow>(ConfigWindowPath).CloseCallback = ResumeRoom;
    }

    private void OnOpenShare()
    {
        var menu = HideUiFor(PushCanvasTemplate<RoomCaptureSelectWindow>(CaptureSelectMenuPath));
        // A click in the menu goes to the closest room character and is handled like a click on it
        // in the room. A click that finds no character is ignored.
        menu.OnClicked = e =>
        {
            if (RoomTouchArea.GetClosest<RoomCharacter>(e) is { } character)
            {
                OnRoomCharacterClicked(character);
            }
        };
        // Without a loaded room the list is empty, and the menu still opens, with no characters.
        // They are added before Show is called.
        foreach (var character in _view.LoadedRoom?.AllCharacters ?? [])
        {
            menu.AddCharacter(CharacterAssetInfo.FromRoomCharacter(character));
        }

        menu.Show();
    }
}
