namespace Brindlecourt;

/// <summary>The season's button at home: the next level, a dot when a reward waits, and the points just won.</summary>
public sealed class SeasonEventButton : TimerButtonBase
{
    [FromTemplate] private Label _level = null!;
    [FromTemplate] private SeasonEventLevelIcon _icon = null!;
    [FromTemplate] private SceneObject _badge = null!;
    [FromTemplate] private Label _score = null!;
    [FromTemplate] private Animator _scoreAnimator = null!;

    public void UpdateBadge(bool visible) => _badge.SetActive(visible);

    public void UpdateLevel(SeasonEventRewardMasterInfo? row)
    {
        _level.Text = $"{row?.Level}";
        _icon.UpdateIcon(row?.IconId ?? SeasonEventLevelIconType.Bronze);
    }

    public void HideScore() => _scoreAnimator.Object.SetActive(false);

    public void PlayScoreAnimation(int points)
    {
        _scoreAnimator.Object.SetActive(true);
        _score.Text = $"+{points}";
        StartRoutine(_scoreAnimator.Play(Animator.Key("Get"), HideScore));
    }
}
