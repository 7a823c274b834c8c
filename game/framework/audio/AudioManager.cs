using R3;

namespace Brindlecourt;

/// <summary>
/// Hands out its players by turns: when all are busy, the one that began first is taken over. Follows the volume that the player
/// has set.
/// </summary>
public abstract class AudioManager<T> : SingletonBehaviour<T>
    where T : AudioManager<T>
{
    private readonly List<AudioPlayer> _audioPlayerList = [];
    private readonly List<SoundSource> _audioSources = [];
    private IDisposable? _volumeSubscription;
    private int _nextAudioPlayerNo;
    private float _volume = 1f;

    protected abstract int AudioPlayerNum { get; }

    protected abstract Observable<float> SavedVolume { get; }

    protected internal ReadOnlyItems<AudioPlayer> AudioPlayers => new(_audioPlayerList);

    /// <summary>How loud this kind of sound is in the present scene.</summary>
    protected float BaseVolumeRate { get; set; } = 1f;

    public override void Init()
    {
        base.Init();
        for (var i = 0; i < AudioPlayerNum; i++)
        {
            _audioSources.Add(World.Current.Mixer.CreateSource());
            _audioPlayerList.Add(new AudioPlayer(_audioSources[i]));
        }

        FollowSavedVolume();
        UserDataAccessorManager.DataReplaced += FollowSavedVolume;
    }

    public bool IsPlaying() => HasPlayerIn(AudioPlayer.State.Playing);

    public bool IsFading() => HasPlayerIn(AudioPlayer.State.Fading);

    public bool IsLoading() => HasPlayerIn(AudioPlayer.State.Loading);

    public bool IsWaiting() => HasPlayerIn(AudioPlayer.State.Wait);

    public void ChangeVolume(float volume)
    {
        _volume = volume;
        ForEachBusy(player => player.ChangeVolume(volume));
    }

    /// <summary>Silences what sounds now, or lets it be heard again. What begins later is not concerned.</summary>
    public void ChangeAudioActive(bool isActive) => ForEachBusy(player => player.ChangeVolumeRate(isActive ? 1f : 0f));

    public void Stop() => _audioPlayerList.ForEach(static player => player.Stop());

    public void Pause() => _audioPlayerList.ForEach(static player => player.Pause());

    public void UnPause() => _audioPlayerList.ForEach(static player => player.UnPause());

    public void Stop(string address) => ForEachOf(address, static player => player.Stop());

    public void Pause(string address) => ForEachOf(address, static player => player.Pause());

    public void UnPause(string address) => ForEachOf(address, static player => player.UnPause());

    protected override void OnDestroyed()
    {
        UserDataAccessorManager.DataReplaced -= FollowSavedVolume;
        _volumeSubscription?.Dispose();
        _audioPlayerList.ForEach(static player => player.Stop());
        _audioSources.ForEach(static source => source.Dispose());
    }

    protected void RunPlayer(
        string address, float volumeRate, float pitch, bool isLoop, Action<SoundClip>? loadCallback = null, Action? finishCallback = null) =>
        GetNextAudioPlayer().Play(address, _volume, BaseVolumeRate * volumeRate, pitch, isLoop, loadCallback, finishCallback);

    protected void RunPlayerWithCache(
        SoundClip clip,
        string audioKey,
        float volumeRate,
        float pitch,
        bool isLoop,
        Action<SoundClip>? loadCallback = null,
        Action? finishCallback = null) => GetNextAudioPlayer()
        .PlayWithCache(clip, audioKey, _volume, BaseVolumeRate * volumeRate, pitch, isLoop, loadCallback, finishCallback);

    private AudioPlayer GetNextAudioPlayer()
    {
        var player = _audioPlayerList[_nextAudioPlayerNo];
        _nextAudioPlayerNo = (_nextAudioPlayerNo + 1) % _audioPlayerList.Count;
        return player;
    }

    private bool HasPlayerIn(AudioPlayer.State state) => _audioPlayerList.Exists(player => player.CurrentState == state);

    private void ForEachBusy(Action<AudioPlayer> step) =>
        _audioPlayerList.FindAll(static player => player.CurrentState != AudioPlayer.State.Wait).ForEach(step);

    private void ForEachOf(string address, Action<AudioPlayer> step) =>
        _audioPlayerList.FindAll(player => player.CurrentAudioKey == address).ForEach(step);

    /// <summary>The saved value is another one after the player's data were replaced.</summary>
    private void FollowSavedVolume()
    {
        _volumeSubscription?.Dispose();
        _volumeSubscription = SavedVolume.Subscribe(ChangeVolume);
    }
}
