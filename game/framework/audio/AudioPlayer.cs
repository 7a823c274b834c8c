using R3;

namespace Brindlecourt;

/// <summary>Plays one sound at a time: loads it, starts it, fades it, and tells when it has ended.</summary>
public sealed class AudioPlayer : IFrameRunnerWorkItem
{
    private readonly SoundSource _audioSource;
    private readonly AssetAddressLoader<SoundClip> _audioClipLoader = new();
    private Action<SoundClip>? _loadCallback;
    private Action? _finishCallback;
    private IDisposable? _fadeOutDisposable;
    private float _volume;
    private float _volumeRate;
    private float _fadeRate;
    private bool _isPausing;
    private bool _isHeld;
    private bool _isEndWatched;

    public AudioPlayer(SoundSource audioSource) => _audioSource = audioSource;

    public enum State
    {
        /// <summary>Idle.</summary>
        Wait,

        /// <summary>The sound was asked for. It stays so when there is no such sound.</summary>
        Loading,
        Playing,
        Fading,
    }

    public State CurrentState { get; private set; }

    /// <summary>The address of the sound that loads or plays; "" at rest.</summary>
    public string CurrentAudioKey { get; private set; } = "";

    /// <summary>The name of the sound, but only while it plays at a steady level.</summary>
    public string CurrentAudioName => CurrentState == State.Playing ? _audioSource.Clip!.Name : "";

    /// <summary>Seconds into the clip; 0 while it loads.</summary>
    public float PlayedTime => _audioSource.Time;

    public float CurrentVolume => _volume * _volumeRate;

    /// <summary>The share of its level at which a fade has left the sound, or holds it now.</summary>
    public float FadeRate => _fadeRate;

    /// <summary>On its way to silence.</summary>
    public bool IsFadingOut { get; private set; }

    public void Play(
        string address,
        float volume,
        float volumeRate,
        float pitch,
        bool isLoop,
        Action<SoundClip>? loadCallback = null,
        Action? finishCallback = null)
    {
        Init(address, volume, volumeRate, pitch, isLoop, loadCallback, finishCallback);
        CurrentState = State.Loading;
        _audioClipLoader.Begin(address, Begin);
    }

    /// <summary>Plays a sound that is there already, in this very frame.</summary>
    public void PlayWithCache(
        SoundClip clip,
        string audioKey,
        float volume,
        float volumeRate,
        float pitch,
        bool isLoop,
        Action<SoundClip>? loadCallback = null,
        Action? finishCallback = null)
    {
        Init(audioKey, volume, volumeRate, pitch, isLoop, loadCallback, finishCallback);
        Begin(clip);
    }

    /// <summary>Ends the sound without telling anybody.</summary>
    public void Stop()
    {
        if (CurrentState == State.Loading)
        {
            _audioClipLoader.Cancel();
        }

        _finishCallback = null;
        Finish();
    }

    public void Pause()
    {
        if (CurrentState == State.Wait)
        {
            return;
        }

        _isPausing = true;
        if (CurrentState == State.Playing)
        {
            _audioSource.Pause();
        }
    }

    public void UnPause()
    {
        if (CurrentState == State.Wait)
        {
            return;
        }

        _isPausing = false;
        if (CurrentState == State.Playing && !_isHeld)
        {
            _audioSource.UnPause();
        }
    }

    /// <summary>A pause that also stops a fading sound, and every sound that begins before it is lifted.</summary>
    public void Hold(bool isHeld)
    {
        _isHeld = isHeld;
        if (isHeld)
        {
            _audioSource.Pause();
        }
        else if (!_isPausing)
        {
            _audioSource.UnPause();
        }
    }

    public void ChangeVolume(float volume)
    {
        _volume = volume;
        ApplyVolume();
    }

    public void ChangeVolumeRate(float volumeRate)
    {
        _volumeRate = volumeRate;
        ApplyVolume();
    }

    /// <summary>Goes from one share of the level to another. With nothing to fade, only the callback runs.</summary>
    /// <param name="shouldFinish">Whether a sound that has faded to silence ends.</param>
    public void Fade(float duration, float from, float to, bool shouldFinish, Action? callback = null)
    {
        if (CurrentState is not (State.Playing or State.Fading))
        {
            callback?.Invoke();
            return;
        }

        _fadeOutDisposable?.Dispose();
        CurrentState = State.Fading;
        IsFadingOut = to <= 0f;
        _fadeRate = from;
        ApplyVolume();

        var progress = 0f;
        _fadeOutDisposable = Observable.EveryUpdate().Subscribe(_ =>
        {
            progress += Time.Delta;
            var share = duration > 0f ? Math.Min(progress / duration, 1f) : 1f;
            _fadeRate = float.Lerp(from, to, share);
            ApplyVolume();
            if (share >= 1f)
            {
                FinishFade(isEnd: to <= 0f && shouldFinish);
                callback?.Invoke();
            }
        });
    }

    private void Init(
        string audioKey,
        float volume,
        float volumeRate,
        float pitch,
        bool isLoop,
        Action<SoundClip>? loadCallback,
        Action? finishCallback)
    {
        if (CurrentState != State.Wait)
        {
            Stop();
        }

        CurrentAudioKey = audioKey;
        (_volume, _volumeRate, _fadeRate) = (volume, volumeRate, 1f);
        ApplyVolume();
        _audioSource.Speed = HouseScale.Tune(pitch);
        _audioSource.IsLoop = isLoop;
        (_loadCallback, _finishCallback) = (loadCallback, finishCallback);
    }

    private void Begin(SoundClip? clip)
    {
        if (clip is null)
        {
            return;
        }

        CurrentState = State.Playing;
        _audioSource.Clip = clip;
        _audioSource.Play();
        if (_isHeld)
        {
            _audioSource.Pause();
        }

        _loadCallback?.Invoke(clip);
        if (!_isEndWatched)
        {
            _isEndWatched = true;
            ObservableSystem.DefaultFrameProvider.Register(this);
        }

        if (_isPausing)
        {
            Pause();
        }
    }

    /// <summary>Looks for the end in each frame. A stream would allocate for every tick of a wheel that turns by itself.</summary>
    bool IFrameRunnerWorkItem.MoveNext(long frameCount)
    {
        // A pause on the very first sample has not ended anything.
        if (_audioSource is { Clip: not null, IsLoop: false, IsPlaying: false, IsPaused: false })
        {
            World.Guard(this, static player => player.Finish());
        }

        return _isEndWatched = _audioSource.Clip is not null;
    }

    private void FinishFade(bool isEnd)
    {
        if (isEnd)
        {
            Finish();
            return;
        }

        _fadeOutDisposable?.Dispose();
        CurrentState = State.Playing;
        IsFadingOut = false;
    }

    private void Finish()
    {
        _fadeOutDisposable?.Dispose();
        _audioSource.Clip = null;
        _isPausing = false;
        IsFadingOut = false;
        CurrentAudioKey = "";
        CurrentState = State.Wait;

        var finishCallback = _finishCallback;
        _finishCallback = null;
        finishCallback?.Invoke();
    }

    private void ApplyVolume() => _audioSource.Volume = CurrentVolume * _fadeRate;
}
