/*
 * Turns clicks and switch changes on the settings screen into events, and shows the values that
 * callers hand in; it reads and stores no setting itself. OnCreate connects each control to its
 * event, and from then on a tap runs from the control through a lambda to whoever has subscribed.
 * State flows the other way through the Update methods. Nothing here fetches a starting state, so
 * the owner has to push in the switches, user code and badges before they can be relied on.
 */
namespace Brindlecourt;

/// <summary>The switches and buttons of the settings, their badges and the support code.</summary>
public sealed class CommonConfigView : WindowView
{
    [FromTemplate] private Button _presentButton = null!;
    [FromTemplate] private Button _noticeButton = null!;
    [FromTemplate] private Button _changeNameButton = null!;
    [FromTemplate] private Button _helpButton = null!;
    [FromTemplate] private Button _reviewButton = null!;
    [FromTemplate] private Button _otherGamesButton = null!;
    [FromTemplate] private Button _restoreButton = null!;
    [FromTemplate] private Button _coopButton = null!;
    [FromTemplate] private Button _copyUserCodeButton = null!;
    [FromTemplate] private Button _closeButton = null!;
    [FromTemplate] private Button _livecastButton = null!;
    [FromTemplate] private Button _currencyBreakdownButton = null!;
    [FromTemplate] private Button _deleteUserButton = null!;
    [FromTemplate] private CommonConfigToggle _seToggle = null!;
    [FromTemplate] private CommonConfigToggle _bgmToggle = null!;
    [FromTemplate] private CommonConfigToggle _notificationToggle = null!;
    [FromTemplate] private CommonConfigToggle _vibrationToggle = null!;
    [FromTemplate] private CommonConfigToggle _powerSavingToggle = null!;
    [FromTemplate] private Label _userCode = null!;
    [FromTemplate] private SceneObject _presentBadge = null!;
    [FromTemplate] private SceneObject _profileBadge = null!;

    public event Action? PresentButtonClickedEvent;
    public event Action? NoticeButtonClickedEvent;
    public event Action? ChangeNameButtonClickedEvent;
    public event Action? HelpButtonClickedEvent;
    public event Action? ReviewButtonClickedEvent;
    public event Action? OtherGamesButtonClickedEvent;
    public event Action? RestoreButtonClickedEvent;
    public event Action? CoopButtonClickedEvent;
    public event Action? CopyUserCodeButtonClickedEvent;
    public event Action? CloseButtonClickedEvent;
    public event Action? LivecastButtonClickedEvent;
    public event Action? CurrencyBreakdownButtonClickedEvent;
    /// <summary>
    /// Raising this is all the view does about deletion: it asks no question first, so any
    /// confirmation is up to the subscriber.
    /// </summary>
    public event Action? DeleteUserButtonClickEvent;
    public event Action<bool>? SeToggleChangedEvent;
    public event Action<bool>? BgmToggleChangedEvent;
    public event Action<bool>? NotificationToggleChangedEvent;
    public event Action<bool>? VibrationToggleChangedEvent;
    public event Action<bool>? PowerSavingToggleChangedEvent;

    /// <summary>
    /// Each lambda looks up its event at the moment of the click. Subscribers may therefore come
    /// and go after creation, and a click without a subscriber does nothing. Passing the event's
    /// delegate itself would freeze the subscribers of this moment, which is null if there are none
    /// yet.
    /// </summary>
    protected override void OnCreate()
    {
        _presentButton.AddSafeClickEvent(() => PresentButtonClickedEvent?.Invoke());
        _noticeButton.AddSafeClickEvent(() => NoticeButtonClickedEvent?.Invoke());
        _changeNameButton.AddSafeClickEvent(() => ChangeNameButtonClickedEvent?.Invoke());
        _helpButton.AddSafeClickEvent(() => HelpButtonClickedEvent?.Invoke());
        _reviewButton.AddSafeClickEvent(() => ReviewButtonClickedEvent?.Invoke());
        _otherGamesButton.AddSafeClickEvent(() => OtherGamesButtonClickedEvent?.Invoke());
        _restoreButton.AddSafeClickEvent(() => RestoreButtonClickedEvent?.Invoke());
        _coopButton.AddSafeClickEvent(() => CoopButtonClickedEvent?.Invoke());
        _copyUserCodeButton.AddSafeClickEvent(() => CopyUserCodeButtonClickedEvent?.Invoke());
        _closeButton.AddSafeClickEvent(() => CloseButtonClickedEvent?.Invoke());
        _livecastButton.AddSafeClickEvent(() => LivecastButtonClickedEvent?.Invoke());
        _currencyBreakdownButton.AddSafeClickEvent(() => CurrencyBreakdownButtonClickedEvent?.Invoke());
        _deleteUserButton.AddSafeClickEvent(() => DeleteUserButtonClickEvent?.Invoke());
        // By the time this runs the row has already redrawn itself, as the toggle updates its view
        // before raising ValueChangedEvent. A subscriber that cannot carry out the change has to
        // put the old value back through the matching Update method.
        _seToggle.ValueChangedEvent += isOn => SeToggleChangedEvent?.Invoke(isOn);
        _bgmToggle.ValueChangedEvent += isOn => BgmToggleChangedEvent?.Invoke(isOn);
        _notificationToggle.ValueChangedEvent += isOn => NotificationToggleChangedEvent?.Invoke(isOn);
        _vibrationToggle.ValueChangedEvent += isOn => VibrationToggleChangedEvent?.Invoke(isOn);
        _powerSavingToggle.ValueChangedEvent += isOn => PowerSavingToggleChangedEvent?.Invoke(isOn);

        // Nothing vibrates on a desk.
        _vibrationToggle.Object.SetActive(false);
    }

    public void UpdateSeToggle(bool isActive) => _seToggle.SetValue(isActive);

    public void UpdateBgmToggle(bool isActive) => _bgmToggle.SetValue(isActive);

    public void UpdateNotificationToggle(bool isActive) => _notificationToggle.SetValue(isActive);

    /// <summary>
    /// Sets a row that OnCreate has switched off. SetValue touches the inner toggle and its two
    /// state objects but not the row's own Object, so this call does not bring the row back.
    /// </summary>
    public void UpdateVibrationToggle(bool isActive) => _vibrationToggle.SetValue(isActive);

    public void UpdatePowerSavingToggle(bool isActive) => _powerSavingToggle.SetValue(isActive);

    public void UpdateUserCode(string userCode) => _userCode.Text = userCode;

    /// <summary>
    /// The badge follows this call alone. A click on the present button does not clear it, so the
    /// caller must pass false once there is nothing left to point at.
    /// </summary>
    public void UpdatePresentBadge(bool visible) => _presentBadge.SetActive(visible);

    public void UpdateProfileBadge(bool visible) => _profileBadge.SetActive(visible);

    /// <summary>
    /// Works one way: no method of this class shows the button again.
    /// </summary>
    public void HideLivecastButton() => _livecastButton.Object.SetActive(false);
}
