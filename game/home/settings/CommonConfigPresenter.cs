/*
 * Shows the stored settings in a window, writes each moved switch straight to the settings
 * accessor, and opens further windows and web pages from its buttons. OnCreate takes the five
 * switches as one set of flags, draws the view from it, and only then binds the view's events.
 * OnBack, which also serves the close button, compares that set with the settings as they now
 * stand, reports them to analytics if they differ, and removes the window. The account part of the
 * class shares `_isAccountChanged` with it, and once that is set OnBack does nothing.
 */
using R3;

namespace Brindlecourt;

/// <summary>Saves each switch as it is moved, and opens the windows and pages of the menu.</summary>
public sealed partial class CommonConfigPresenter : WindowPresenter
{
    [FromTemplate] private CommonConfigView _view = null!;

    /// <summary>
    /// Holds the subscriptions made in OnCreate. Their sources belong to the user data accessors,
    /// not to this window, so OnDestroyed must end them or they could still call the view of a
    /// closed window.
    /// </summary>
    private readonly CompositeDisposable _disposable = [];
    /// <summary>
    /// The switches as found on opening, and after a report as last reported.
    /// </summary>
    private ConfigType _initialConfigFlags;

    /// <summary>
    /// Each switch has its own bit, so one comparison covers all five. Sound effects and vibration
    /// alone give 1 | 8 = 9. A new switch needs the next free power of two.
    /// </summary>
    [Flags]
    private enum ConfigType
    {
        None = 0,
        Se = 1,
        Bgm = 2,
        Notification = 4,
        Vibration = 8,
        PowerSaving = 16,
    }

    private static SettingDataAccessor Settings => UserDataAccessorManager.SettingDataAccessor;

    private static ProfileDataAccessor Profile => UserDataAccessorManager.ProfileDataAccessor;

    protected override void OnCreate()
    {
        // Comes first, because ShowSettings draws the toggles from this field.
        _initialConfigFlags = GetCurrentConfigFlag();
        ShowSettings();
        BindEntries();
        // Bound after ShowSettings, so that setting the toggles there cannot write anything back
        // to the settings.
        BindSwitches();

        UserDataAccessorManager.PresentDataAccessor.HasPresents.Subscribe(_view.UpdatePresentBadge).AddTo(_disposable);
        Profile.NewProfileIconObservable.Subscribe(_view.UpdateProfileBadge).AddTo(_disposable);
    }

    protected override void OnDestroyed() => _disposable.Dispose();

    public override void OnBack()
    {
        if (!_isAccountChanged)
        {
            SendAnalyticsIfNeeded();
            RemoveFromStack();
        }
    }

    /// <summary>
    /// Reads the settings afresh on each call. A volume counts as on at anything above zero, so 0.3
    /// and 1 give the same flag.
    /// </summary>
    private static ConfigType GetCurrentConfigFlag() =>
        (Settings.SEVolume > 0f ? ConfigType.Se : ConfigType.None)
        | (Settings.BGMVolume > 0f ? ConfigType.Bgm : ConfigType.None)
        | (Settings.IsNotificationTarget() ? ConfigType.Notification : ConfigType.None)
        | (Settings.IsVibrate() ? ConfigType.Vibration : ConfigType.None)
        | (Settings.IsPowerSavingMode() ? ConfigType.PowerSaving : ConfigType.None);

    private void ShowSettings()
    {
        _view.UpdateSeToggle(_initialConfigFlags.HasFlag(ConfigType.Se));
        _view.UpdateBgmToggle(_initialConfigFlags.HasFlag(ConfigType.Bgm));
        _view.UpdateNotificationToggle(_initialConfigFlags.HasFlag(ConfigType.Notification));
        _view.UpdateVibrationToggle(_initialConfigFlags.HasFlag(ConfigType.Vibration));
        _view.UpdatePowerSavingToggle(_initialConfigFlags.HasFlag(ConfigType.PowerSaving));
        _view.UpdateUserCode(Profile.InquiryCode);
        // Decided once, on opening; nothing in this class brings the button back.
        if (Profile.CurrentLanguage != "ja")
        {
            _view.HideLivecastButton();
        }
    }

    private void BindEntries()
    {
        _view.CloseButtonClickedEvent += OnBack;
        _view.PresentButtonClickedEvent += OpenPresentDialog;
        _view.NoticeButtonClickedEvent += OpenNoticeDialog;
        _view.ChangeNameButtonClickedEvent += OpenChangeNameDialog;
        _view.HelpButtonClickedEvent += OpenHelpPage;
        _view.ReviewButtonClickedEvent += OpenStorePage;
        _view.OtherGamesButtonClickedEvent += OpenOtherGamesPage;
        _view.RestoreButtonClickedEvent += OpenRestoreDialog;
        _view.CoopButtonClickedEvent += OpenCoopDialog;
        _view.CopyUserCodeButtonClickedEvent += CopyUserCodeToClipBoard;
        _view.LivecastButtonClickedEvent += OpenLivecastDialog;
        _view.CurrencyBreakdownButtonClickedEvent += OpenCurrencyBreakdown;
        _view.DeleteUserButtonClickEvent += OpenConfirmToDeleteUser;
    }

    private void BindSwitches()
    {
        _view.SeToggleChangedEvent += SwitchSeActive;
        _view.BgmToggleChangedEvent += SwitchBgmActive;
        _view.NotificationToggleChangedEvent += SwitchNotificationActive;
        _view.VibrationToggleChangedEvent += SwitchVibrationActive;
        _view.PowerSavingToggleChangedEvent += SwitchPowerSavingActive;
    }

    /// <summary>
    /// The switch knows only silence and full volume: a stored 0.3 that is switched off and on
    /// again becomes 1.
    /// </summary>
    private static void SwitchSeActive(bool isActive) => Settings.ChangeVolume(isBGM: false, isActive ? 1f : 0f);

    private static void SwitchBgmActive(bool isActive) => Settings.ChangeVolume(isBGM: true, isActive ? 1f : 0f);

    private static void SwitchNotificationActive(bool isActive) => Settings.ChangeNotificationState(isActive);

    private static void SwitchVibrationActive(bool isActive) => Settings.ChangeVibrateState(isActive);

    private static void SwitchPowerSavingActive(bool isActive) => Settings.ChangePowerSavingModeState(isActive);

    private void OpenPresentDialog() => PushCanvasTemplate<PresentWindow>(PresentWindow.TemplatePath).Show();

    private void OpenNoticeDialog() => PushCanvasTemplate<NoticeWindow>(NoticeWindow.TemplatePath).Show();

    private void OpenChangeNameDialog() => PushCanvasTemplate<ProfileEditWindow>(ProfileEditWindow.TemplatePath).Show();

    private static void OpenHelpPage() => WebPage.Open(UrlManager.GetHelpUrl(Profile.CurrentLanguage));

    private static void OpenStorePage() => WebPage.Open(UrlManager.StoreUrl);

    private static void OpenOtherGamesPage() => WebPage.Open(UrlManager.OtherGamesUrl);

    private static void OpenCoopDialog() => WebPage.Open(UrlManager.CopyrightNotationUrl);

    private void CopyUserCodeToClipBoard()
    {
        Clipboard.Text = Profile.InquiryCode;
        var body = StringMasterData.Format("UI_DIALOG_COPY_USER_CODE_TO_CLIPBOARD", Profile.InquiryCode);
        OpenDialogOk(body, onOk: null);
    }

    private void OpenLivecastDialog() => PushCanvasTemplate<LivecastWindow>(LivecastWindow.TemplatePath);

    private void OpenCurrencyBreakdown() => PushCanvasTemplate<CurrencyBreakdownDialog>("Prefab/Common/CurrencyBreakdownDialog").Show();

    private void SendAnalyticsIfNeeded()
    {
        // Only the end state counts. With all on (31), switching the music off leaves 29 and is
        // reported; switching it off and on again gives 31 and is not.
        var flags = GetCurrentConfigFlag();
        if (flags == _initialConfigFlags)
        {
            return;
        }

        // Now the base for the next comparison, so another call with unmoved switches sends
        // nothing.
        _initialConfigFlags = flags;
        // Five booleans told apart by position alone: a swapped pair would still compile and
        // report the wrong switch.
        AnalyticsManager.Instance.SendConfigEvent(
            flags.HasFlag(ConfigType.Se),
            flags.HasFlag(ConfigType.Bgm),
            flags.HasFlag(ConfigType.Notification),
            flags.HasFlag(ConfigType.Vibration),
            flags.HasFlag(ConfigType.PowerSaving));
    }
}
