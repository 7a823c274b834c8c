namespace Brindlecourt;

/// <summary>The present at the end of a section. Later ones are grander.</summary>
public sealed class QuotaEventRewardIcon : Behaviour
{
    [FromTemplate] private Sprite[] _rewardSprites = [];
    [FromTemplate] private Image _rewardIcon = null!;

    public void UpdateIcon(int rewardIndex)
    {
        if (rewardIndex >= 0)
        {
            _rewardIcon.Sprite = _rewardSprites.Take(rewardIndex + 1).LastOrDefault();
        }
    }
}
