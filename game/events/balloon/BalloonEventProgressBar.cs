namespace Brindlecourt;

/// <summary>The whole climb as a bar. A present sits where the bar will be once its stage is cleared.</summary>
public sealed class BalloonEventProgressBar : Behaviour
{
    [FromTemplate] private Image _progressBar = null!;
    [FromTemplate] private SceneObject _rewardParent = null!;
    [FromTemplate] private SceneObject _rewardPosStart = null!;
    [FromTemplate] private SceneObject _rewardPosEnd = null!;
    [FromTemplate] private BalloonEventProgressRewardIcon _rewardTemplate = null!;

    public Action<BalloonEventRewardMasterInfo>? OnClickReward { get; set; }

    public void UpdateProgress(
        BalloonEventMasterInfo eventMaster, IEnumerable<BalloonEventRewardMasterInfo> rewards, int currentStage, int rewardReceivedMaxStage)
    {
        float stageCount = eventMaster.StageCount;
        _progressBar.Amount = stageCount > 0 ? currentStage / stageCount : 0f;
        foreach (var reward in stageCount > 0 ? rewards : [])
        {
            AddRewardIcon(reward, (reward.Stage + 1) / stageCount, rewardReceivedMaxStage >= reward.Stage);
        }
    }

    private void AddRewardIcon(BalloonEventRewardMasterInfo rewardMaster, float normalizedPosition, bool acquired)
    {
        var icon = _rewardTemplate.Object.Copy(_rewardParent).Get<BalloonEventProgressRewardIcon>()!;
        icon.Object.SetActive(true);
        icon.Object.LocalPosition = Vector2.Lerp(_rewardPosStart.LocalPosition, _rewardPosEnd.LocalPosition, normalizedPosition);
        icon.UpdateReward(acquired);
        icon.OnClicked = () => OnClickReward?.Invoke(rewardMaster);
    }
}
