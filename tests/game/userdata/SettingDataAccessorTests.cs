namespace Brindlecourt.Tests;

public sealed class SettingDataAccessorTests : IDisposable
{
    private readonly TestSave _save = new();

    private static SettingDataAccessor Setting => UserDataAccessorManager.SettingDataAccessor;

    public void Dispose()
    {
        Screen.Resize(Screen.Width, Screen.Height);
        Setting.ChangePowerSavingModeState(false);
        _save.Dispose();
    }

    [Theory]
    [InlineData(528f, 0.5f)]
    [InlineData(240f, 1f)]
    public void Power_saving_draws_coarser_only_on_fine_screens(float dotsPerInch, float resolution)
    {
        Screen.Resize(1080, 2160, dotsPerInch);
        Setting.InitPowerSaveMode();
        Assert.Equal((1f, 60), (DisplaySettings.Resolution, DisplaySettings.TargetFrameRate));

        Setting.ChangePowerSavingModeState(true);
        Assert.Equal((resolution, 30), (DisplaySettings.Resolution, DisplaySettings.TargetFrameRate));
        _save.Restart();
        Setting.InitPowerSaveMode();
        Assert.Equal((resolution, 30), (DisplaySettings.Resolution, DisplaySettings.TargetFrameRate));

        Setting.ChangePowerSavingModeState(false);
        Assert.Equal((1f, 60), (DisplaySettings.Resolution, DisplaySettings.TargetFrameRate));
    }

    [Theory]
    [InlineData(0f, 1.5f, 1f)]
    [InlineData(1f, -1f, 0f)]
    public void A_volume_goes_from_silent_to_full(float before, float set, float volume)
    {
        Assert.Equal((1f, 1f), (Setting.BGMVolume, Setting.SEVolume));
        Setting.ChangeVolume(isBGM: false, before);
        Setting.ChangeVolume(isBGM: false, set);
        Assert.Equal((1f, volume), (Setting.BGMVolume, Setting.SEVolume));
    }
}
