namespace Brindlecourt;

/// <summary>A ladder with its presents at fixed places, along which a growing pile of trays travels.</summary>
public sealed class QuotaEventClearCountProgressView : QuotaEventProgressViewBase
{
    /// <summary>The start, and then each goal.</summary>
    [FromTemplate] private SceneObject[] _progressPositions = [];

    /// <summary>How full the bar is at those places.</summary>
    [FromTemplate] private float[] _progressAmounts = [];
    [FromTemplate] private QuotaEventProgressRewardIcon[] _rewardIcons = [];
    [FromTemplate] private SceneObject[] _progressIcons = [];
    [FromTemplate] private SceneObject _currentProgressIndicator = null!;
    [FromTemplate] private Image _progressBar = null!;

    public override void InitializeProgress(QuotaEventMasterInfo eventMaster, QuotaEventRewardMasterInfo[] rewardMasters, int currentCount)
    {
        var progress = QuotaEventUtil.CalcProgress(eventMaster, currentCount);
        var (section, share) = (progress.ProgressIndex, progress.Progress);
        _currentProgressIndicator.LocalPosition =
            Vector2.Lerp(_progressPositions[section].LocalPosition, _progressPositions[section + 1].LocalPosition, share);
        _progressBar.Amount = float.Lerp(_progressAmounts[section], _progressAmounts[section + 1], share);
        ShowRewards(_rewardIcons, rewardMasters, currentCount);
        foreach (var (index, icon) in _progressIcons.Index())
        {
            icon.SetActive(index == Math.Min(section, _progressIcons.Length - 1));
        }
    }
}
