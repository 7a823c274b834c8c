namespace Brindlecourt;

/// <summary>The bar of all days on which the player came, with a parcel on each day that brings one.</summary>
public sealed class LoginBonusTotalRewardProgressBar : Behaviour
{
    [FromTemplate] private Image _progressBar = null!;
    [FromTemplate] private LayeredProgressBar _layers = null!;
    [FromTemplate] private LoginBonusTotalRewardIcon _rewardTemplate = null!;
    [FromTemplate] private SceneObject _iconRoot = null!;
    [FromTemplate] private SceneObject _iconPosMin = null!;
    [FromTemplate] private SceneObject _iconPosMax = null!;

    private readonly Dictionary<int, LoginBonusTotalRewardIcon> _icons = [];

    public Action<TotalLoginBonusRewardMasterInfo>? OnRewardClicked { get; set; }

    public void UpdateProgress(float rate) => _layers.UpdateProgress(rate);

    public void AddReward(TotalLoginBonusRewardMasterInfo reward, bool isReceived, int maxDay)
    {
        if (maxDay == 0)
        {
            return;
        }

        var icon = _rewardTemplate.Object.Copy(_iconRoot).Get<LoginBonusTotalRewardIcon>()!;
        icon.Initialize(reward, isReceived);
        icon.UpdatePresentIcon(isRichPresent: reward.Day == maxDay);
        icon.OnClicked = () => OnRewardClicked?.Invoke(reward);
        icon.Object.Position = CalcProgressPosition((float)reward.Day / maxDay);
        _icons[reward.Day] = icon;
    }

    public void SetReceived(TotalLoginBonusRewardMasterInfo reward) => _icons.GetValueOrDefault(reward.Day)?.UpdateReceivedState(true);

    public void PlayReceiveAnimation(TotalLoginBonusRewardMasterInfo reward, Action onFinished)
    {
        if (_icons.TryGetValue(reward.Day, out var icon))
        {
            icon.PlayReceiveAnimation(onFinished);
        }
        else
        {
            onFinished();
        }
    }

    public Vector2 CalcProgressPosition(float rate) => Vector2.Lerp(_iconPosMin.Position, _iconPosMax.Position, Math.Clamp(rate, 0f, 1f));

    public Vector2 CalcCurrentProgressPosition() => CalcProgressPosition(_progressBar.Amount);

    public void PlayProgressAnimation(float currentProgress, float nextProgress, Action onFinished) =>
        _layers.PlayProgressAnimation(currentProgress, nextProgress, onFinished);
}
