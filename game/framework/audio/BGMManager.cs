using R3;

namespace Brindlecourt;

/// <summary>The music: one piece at a time.</summary>
public sealed class BGMManager : AudioManager<BGMManager>
{
    /// <summary>-8 dB.</summary>
    private const float ShareBehindFanfare = 0.4f;
    private const float FanfareSeconds = 2f;

    /// <summary>The name of the piece that plays; "" while it loads, fades or when there is none.</summary>
    public string CurrentBGMName => Player.CurrentAudioName;

    protected override int AudioPlayerNum => 1;

    protected override Observable<float> SavedVolume => UserDataAccessorManager.SettingDataAccessor.BGMObservable;

    private AudioPlayer Player => AudioPlayers[0];

    public override void Init()
    {
        base.Init();
        BGMSwitcher.Init(this);
    }

    /// <summary>Takes the level of the present scene for what begins from now on.</summary>
    public void UpdateVolumeRate() => BaseVolumeRate = AudioSetting.Entity.GetBGMVolumeRate(SceneNavigator.CurrentSceneName);

    /// <summary>Whether this piece is on, or on its way, and not about to end.</summary>
    public bool IsOn(string address) => Player.CurrentAudioKey == address && !Player.IsFadingOut;

    /// <summary>For an advertisement, under which the game goes on: the next scene's piece waits as well.</summary>
    public void Hold(bool isHeld) => Player.Hold(isHeld);

    public void Play(string address, float volumeRate = 1f, float pitch = 1f, bool isLoop = true) =>
        RunPlayer(address, volumeRate, pitch, isLoop);

    public void FadeIn(string address, float duration, float volumeRate = 1f, float pitch = 1f, bool isLoop = true) =>
        RunPlayer(address, volumeRate, pitch, isLoop, _ => FadeIn(duration));

    /// <summary>Brings back a piece that was faded out without an end.</summary>
    public void FadeIn(float duration) => Player.Fade(duration, 0f, 1f, shouldFinish: true);

    /// <param name="shouldFinish">Whether the piece ends, or goes on in silence.</param>
    public void FadeOut(float duration, bool shouldFinish, Action? callback = null) =>
        Player.Fade(duration, Player.FadeRate, 0f, shouldFinish, callback);

    /// <summary>Leaves the floor to a fanfare, and comes forward again after it.</summary>
    public void StepBack()
    {
        Player.Fade(0.2f, Player.FadeRate, ShareBehindFanfare, shouldFinish: false);
        StartRoutine(this.DelayMethod(FanfareSeconds, () =>
        {
            // Another piece may have begun meanwhile, or this one may be ending.
            if (Player.FadeRate == ShareBehindFanfare)
            {
                Player.Fade(1f, ShareBehindFanfare, 1f, shouldFinish: false);
            }
        }));
    }
}
