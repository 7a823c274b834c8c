namespace Brindlecourt.Tests;

public sealed class SettingDataAccessorTests : IDisposable
{
    private readonly TestSave _save = new();

    private static SettingDataAccessor Setting => UserDataAccessorManager.SettingDataAccessor;

    public void Dispose()
    {
        Setting.ChangePowerSavingModeState(false);
        Screen.Resize((int)Screen.DesignWidth, (int)Screen.DesignHeight);
        _save.Dispose();
    }

    [Theory]
    [InlineData(528f, 540)]
    [InlineData(240f, 1080)]
    public void Power_saving_draws_coarser_only_on_fine_screens(float dotsPerInch, int width)
    {
        Screen.Resize(1080, 2160, dotsPerInch);
        Setting.InitPowerSaveMode();
        Assert.Equal((1080, 2160, 60), (Screen.Width, Screen.Height, Screen.FrameRate));

        Setting.ChangePowerSavingModeState(true);
        Assert.Equal((width, 2 * width, 30), (Screen.Width, Screen.Height, Screen.FrameRate));
        _save.Restart();
        Setting.InitPowerSaveMode();
        Assert.Equal((width, 2 * width, 30), (Screen.Width, Screen.Height, Screen.FrameRate));

        Setting.ChangePowerSavingModeState(false);
        Assert.Equal((1080, 2160, 60), (Screen.Width, Screen.Height, Screen.FrameRate));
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
