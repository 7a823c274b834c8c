using System.Collections;

namespace Brindlecourt;

/// <summary>The bar of all days on which the player came, with a parcel on each day that brings one.</summary>
public sealed class LoginBonusTotalRewardProgressBar : Behaviour
{
    [FromTemplate] private Image _progressBar = null!;
    [FromTemplate] private Image _hiddenProgressBar = null!;
    [FromTemplate] private LoginBonusTotalRewardIcon _rewardTemplate = null!;
    [FromTemplate] private SceneObject _iconRoot = null!;
    [FromTemplate] private SceneObject _iconPosMin = null!;
    [FromTemplate] private SceneObject _iconPosMax = null!;
    [FromTemplate] private float _progressAnimationDuration = 1.5f;
    [FromTemplate] private float _progressBarTintDuration = 1.5f;
    [FromTemplate] private Gradient _progressBarAnimationGradient = null!;

    private readonly Dictionary<int, LoginBonusTotalRewardIcon> _icons = [];

    public Action<TotalLoginBonusRewardMasterInfo>? OnRewardClicked { get; set; }

    public void UpdateProgress(float rate) => _progressBar.Amount = rate;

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
        StartRoutine(ProgressAnimationRoutine(currentProgress, nextProgress, onFinished));

    /// <summary>A second bar grows out from under the first, so that only the new day is tinted.</summary>
    private IEnumerator ProgressAnimationRoutine(float currentProgress, float nextProgress, Action onFinished)
    {
        _hiddenProgressBar.IsEnabled = true;
        for (var elapsed = 0f; ; elapsed += Time.Delta)
        {
            _hiddenProgressBar.Amount = float.Lerp(currentProgress, nextProgress, Math.Min(elapsed / _progressAnimationDuration, 1f));
            _hiddenProgressBar.Color = _progressBarAnimationGradient.Evaluate(Math.Min(elapsed / _progressBarTintDuration, 1f));
            if (elapsed >= Math.Max(_progressAnimationDuration, _progressBarTintDuration))
            {
                break;
            }

            yield return null;
        }

        onFinished();
    }
}
