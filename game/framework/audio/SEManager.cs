using R3;

namespace Brindlecourt;

/// <summary>The sound effects, up to ten at once. The same effect again in a moment is softer, or not heard at all.</summary>
public sealed class SEManager : AudioManager<SEManager>
{
    // An effect that has played for no longer than this leaves the next one of its kind this share of its level.
    private static readonly (float Seconds, float Rate)[] Damping = [(0.025f, 0f), (0.05f, 0.8f), (0.1f, 0.9f)];

    private readonly Dictionary<string, SoundClip> _audioClipCache = [];

    protected override int AudioPlayerNum => 10;

    protected override Observable<float> SavedVolume => UserDataAccessorManager.SettingDataAccessor.SEObservable;

    public override void Init()
    {
        base.Init();
        Button.AnyClicked += PlayButton;
    }

    /// <summary>Takes the level of the present scene for what begins from now on.</summary>
    public void UpdateVolumeRate() => BaseVolumeRate = AudioSetting.Entity.GetSEVolumeRate(SceneNavigator.CurrentSceneName);

    /// <summary>What share of its level an effect gets that begins now. Copies that cannot be heard do not count.</summary>
    public float GetVolume(string audioKey)
    {
        var factor = 1f;
        foreach (var player in AudioPlayers)
        {
            if (player.CurrentAudioKey == audioKey && player.CurrentVolume > 0f)
            {
                factor *= GetDamping(player.PlayedTime);
            }
        }

        return factor;
    }

    /// <summary>Callbacks run only for an effect that is played. Without an address, nothing is.</summary>
    public void Play(
        string address,
        float volumeRate = 1f,
        float pitch = 1f,
        bool isLoop = false,
        Action<SoundClip>? loadCallback = null,
        Action? finishCallback = null)
    {
        if (address.Length > 0 && GetVolume(address) is > 0f and var factor)
        {
            RunPlayer(address, factor * volumeRate, pitch, isLoop, loadCallback, finishCallback);
        }
    }

    /// <summary>For effects that follow each other quickly: the clip stays at hand until it is cleared.</summary>
    public void PlayWithCache(
        string address,
        float volumeRate = 1f,
        float pitch = 1f,
        bool isLoop = false,
        Action<SoundClip>? loadCallback = null,
        Action? finishCallback = null)
    {
        if (!_audioClipCache.TryGetValue(address, out var clip))
        {
            Play(address, volumeRate, pitch, isLoop, Keep(address, loadCallback), finishCallback);
        }
        else if (GetVolume(address) is > 0f and var factor)
        {
            RunPlayerWithCache(clip, address, factor * volumeRate, pitch, isLoop, loadCallback, finishCallback);
        }
    }

    public void ClearAllCache() => _audioClipCache.Clear();

    public void ClearSpecificCache(string address) => _audioClipCache.Remove(address);

    protected override void OnDestroyed()
    {
        Button.AnyClicked -= PlayButton;
        base.OnDestroyed();
    }

    private static float GetDamping(float playedSeconds)
    {
        foreach (var (seconds, rate) in Damping)
        {
            if (playedSeconds <= seconds)
            {
                return rate;
            }
        }

        return 1f;
    }

    private Action<SoundClip> Keep(string address, Action<SoundClip>? loadCallback) => loaded =>
    {
        _audioClipCache.TryAdd(address, loaded);
        loadCallback?.Invoke(loaded);
    };

    private void PlayButton(Button button) =>
        Play(button.Sound.Length > 0 ? button.Sound : AssetAddressUtility.SeNameToAddress("ButtonPress"));
}
