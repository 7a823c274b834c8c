namespace Brindlecourt;

/// <summary>
/// A window that gives something for a film. It waits for the film, tells the player what went wrong, and calls
/// <see cref="OnWatched"/> for a film seen to its end. Its template includes "Prefab/Common/AdLoadingBlocker".
/// </summary>
public abstract class VideoOfferPresenter : WindowPresenter, VideoAd.VideoAdCallback
{
    [FromTemplate] private AdLoadingBlocker _blocker = null!;

    private VideoAd? _videoAd;

    /// <summary>The place of the offer, for analytics.</summary>
    protected abstract string Timing { get; }

    /// <summary>The back key does nothing while the film loads or plays.</summary>
    public sealed override void OnBack()
    {
        if (!_blocker.IsBlockingInput)
        {
            OnDeclined();
        }
    }

    public void PlayRewardAd()
    {
        if (_blocker.IsBlockingInput || CanvasStack is null)
        {
            return;
        }

        _blocker.UpdateLoading(isLoading: true, blockInput: true);
        if (AdManager.Instance is { IsInitialized: true, VideoAd: { } videoAd })
        {
            _videoAd = videoAd;
            videoAd.ShowAd(this);
        }
        else
        {
            OnFailToLoad();
        }
    }

    public void OnFailToLoad() => Apologize("UI_VIDEO_REWARD_FAIL_TO_LOAD");

    public void OnFailToShow() => Apologize("UI_VIDEO_REWARD_FAIL_TO_SHOW");

    public void OnStartToPlay()
    {
        _blocker.UpdateLoading(isLoading: false, blockInput: true);
        OnPlayingChanged(isPlaying: true);
    }

    public void OnClosed(bool playCompletely)
    {
        _blocker.UpdateLoading(isLoading: false, blockInput: false);
        OnPlayingChanged(isPlaying: false);
        AnalyticsManager.Instance.SendRewardAdEvent(Timing, cancelled: !playCompletely);
        if (playCompletely)
        {
            OnWatched();
        }
        else
        {
            OpenDialogOkWithKey("UI_VIDEO_REWARD_CLOSE_WITHOUT_EARN", OnClosedEarly);
        }
    }

    public override void OnBeforePoppedFromStack() => _videoAd?.Forget(this);

    protected override void OnDestroyed() => _videoAd?.Forget(this);

    /// <summary>The back key, or a tap beside the window.</summary>
    protected abstract void OnDeclined();

    /// <summary>Gives the present, and counts the view where views are limited.</summary>
    protected abstract void OnWatched();

    /// <summary>The player has read that a part of a film brings nothing.</summary>
    protected virtual void OnClosedEarly()
    {
    }

    /// <summary>The player has read that there is no film.</summary>
    protected virtual void OnApologized()
    {
    }

    protected virtual void OnPlayingChanged(bool isPlaying)
    {
    }

    private void Apologize(string textKey)
    {
        _blocker.UpdateLoading(isLoading: false, blockInput: false);
        OpenDialogOkWithKey(textKey, OnApologized);
    }
}
