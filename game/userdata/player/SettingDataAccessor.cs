using R3;

namespace Brindlecourt;

/// <summary>What the player has set: volumes, vibration, notifications and power saving.</summary>
public sealed class SettingDataAccessor
{
    /// <summary>Power saving draws no finer than this.</summary>
    private const float PowerSavingDpi = 264f;

    private readonly VolumeSetting _bgmVolumeSetting = new(UserDataKey.BGM_VOLUME_SETTING, 1f);
    private readonly VolumeSetting _seVolumeSetting = new(UserDataKey.SE_VOLUME_SETTING, 1f);
    private readonly FlagUserDataObject _vibrationSetting = new(UserDataKey.VIBRATION_SETTING, true);
    private readonly FlagUserDataObject _notificationSetting = new(UserDataKey.NOTIFICATION_SETTING, true);
    private readonly UserDataObject<int> _powerSavingModeSetting =
        new(UserDataKey.POWER_SAVING_MODE_SETTING, (int)PowerSavingModeState.NotSet);

    public enum PowerSavingModeState
    {
        NotSet,
        Off,
        On,
    }

    public Observable<float> BGMObservable => _bgmVolumeSetting.Observable;

    public Observable<float> SEObservable => _seVolumeSetting.Observable;

    public Observable<bool> VibrationObservable => _vibrationSetting.Observable;

    public Observable<bool> NotificationObservable => _notificationSetting.Observable;

    public Observable<PowerSavingModeState> PowerSavingModeObservable =>
        _powerSavingModeSetting.Observable.Select(state => (PowerSavingModeState)state);

    public float BGMVolume => GetVolume(isBGM: true);

    public float SEVolume => GetVolume(isBGM: false);

    public VolumeSetting GetVolumeSetting(bool isBGM) => isBGM ? _bgmVolumeSetting : _seVolumeSetting;

    public float GetVolume(bool isBGM) => GetVolumeSetting(isBGM).GetVolume();

    public void ChangeVolume(bool isBGM, float volume) => GetVolumeSetting(isBGM).ChangeVolume(volume);

    public bool IsVibrate() => _vibrationSetting.IsEnabled();

    public void ChangeVibrateState(bool isEnabled) => _vibrationSetting.SetState(isEnabled);

    public bool IsNotificationTarget() => _notificationSetting.IsEnabled();

    public void ChangeNotificationState(bool isEnabled) => _notificationSetting.SetState(isEnabled);

    /// <summary>At the start, and again when other data have taken the place of the player's.</summary>
    public void InitPowerSaveMode() => ChangePowerSavingModeState(IsPowerSavingMode());

    public void ApplyCurrentDpi() => Screen.MostDotsPerInch = IsPowerSavingMode() ? PowerSavingDpi : float.PositiveInfinity;

    public void ApplyCurrentFps() => Screen.FrameRate = IsPowerSavingMode() ? 30 : 60;

    public bool IsPowerSavingMode() => _powerSavingModeSetting.Value == (int)PowerSavingModeState.On;

    public void ChangePowerSavingModeState(bool isEnabled)
    {
        _powerSavingModeSetting.Update((int)(isEnabled ? PowerSavingModeState.On : PowerSavingModeState.Off));
        ApplyCurrentDpi();
        ApplyCurrentFps();
    }
}
