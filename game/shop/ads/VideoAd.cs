using R3;

namespace Brindlecourt;

/// <summary>The rewarded video, to the player a film. One caller at a time waits for it, through a few silent retries.</summary>
public sealed class VideoAd
{
    public const int MAX_RETRY = 4;

    private static readonly TimeSpan RefusalDelay = TimeSpan.FromSeconds(0.1);

    private readonly AdService _service;
    private readonly AdUnit _unit;
    private int _retryCount;

    // Apart from the other count, which every load resets: a film that loads but never shows would be tried for ever.
    private int _displayFailCount;
    private VideoAdCallback? _delegate;
    private bool _isCompletelyPlayed;

    public VideoAd(AdService service)
    {
        (_service, _unit) = (service, service.Rewarded);
        _unit.Loaded += ShowIfWanted;
        _unit.LoadFailed += RetryLoad;
        _unit.DisplayFailed += RetryDisplay;
        _unit.Displayed += BeginPlay;
        _unit.RewardEarned += () => _isCompletelyPlayed = true;
        _unit.Hidden += EndPlay;
    }

    /// <summary>What an offer hears of its film. <see cref="VideoOfferPresenter"/> answers it for a window.</summary>
    public interface VideoAdCallback
    {
        void OnFailToLoad();

        void OnFailToShow();

        void OnStartToPlay();

        void OnClosed(bool playCompletely);
    }

    /// <summary>An earlier caller that still waits hears nothing more.</summary>
    public void ShowAd(VideoAdCallback callback)
    {
        _delegate = callback;
        _displayFailCount = 0;
        if (!_service.IsInitialized)
        {
            Observable.Timer(RefusalDelay, Time.Clock).Subscribe(_ => TakeCaller()?.OnFailToLoad());
        }
        else if (_unit.IsReady)
        {
            _unit.Show();
        }
        else
        {
            Load();
        }
    }

    /// <summary>For a caller that goes away: no film begins for it, and one that runs reports to nobody.</summary>
    public void Forget(VideoAdCallback callback)
    {
        if (_delegate == callback)
        {
            _delegate = null;
        }
    }

    public void Load() => _unit.Load();

    private void ShowIfWanted()
    {
        _retryCount = 0;
        if (_delegate is not null)
        {
            _unit.Show();
        }
    }

    private void RetryLoad()
    {
        if (++_retryCount <= MAX_RETRY)
        {
            AdRetry.After(_retryCount, Load);
        }
        else
        {
            TakeCaller()?.OnFailToLoad();
        }
    }

    private void RetryDisplay()
    {
        if (++_displayFailCount <= MAX_RETRY)
        {
            AdRetry.After(++_retryCount, Load);
        }
        else
        {
            TakeCaller()?.OnFailToShow();
        }
    }

    private void BeginPlay()
    {
        BGMManager.Instance.Hold(true);
        _isCompletelyPlayed = false;
        _delegate?.OnStartToPlay();
    }

    private void EndPlay()
    {
        var caller = TakeCaller();
        Load();
        BGMManager.Instance.Hold(false);
        caller?.OnClosed(_isCompletelyPlayed);
        _isCompletelyPlayed = false;
    }

    private VideoAdCallback? TakeCaller()
    {
        var caller = _delegate;
        _delegate = null;
        return caller;
    }
}
