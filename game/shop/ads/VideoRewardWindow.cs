namespace Brindlecourt;

/// <summary>The timed offer: a small present for a film, every few hours.</summary>
public sealed class VideoRewardWindow : BaseWindow<VideoRewardPresenter, VideoRewardView>
{
    public void Show(VideoRewardMasterInfo? master) => Presenter.Show(master);
}
