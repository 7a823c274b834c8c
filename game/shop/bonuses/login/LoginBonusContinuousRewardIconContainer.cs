/*
 * Initialize pairs cards with rewards and notes each card under its day, and the other methods
 * look it up there. Each lookup has an answer for a day without a card, so callers need not check
 * first.
 */
namespace Brindlecourt;

/// <summary>The cards of a run. Days for which the tray has no card are paid without one.</summary>
public sealed class LoginBonusContinuousRewardIconContainer : Behaviour
{
    [FromTemplate] private LoginBonusContinuousRewardIcon[] _icons = [];

    private readonly Dictionary<int, LoginBonusContinuousRewardIcon> _iconTable = [];

    public Action<ContinuousLoginBonusRewardMasterInfo>? OnClicked { get; set; }

    public void Initialize(IEnumerable<ContinuousLoginBonusRewardMasterInfo> rewards, int alreadyReceivedDay)
    {
        // Zip ends with the shorter side: spare cards stay untouched, and surplus rewards get no
        // card.
        foreach (var (icon, reward) in _icons.Zip(rewards))
        {
            // With 2 days received, cards 1 and 2 lie face up and card 3 face down.
            icon.UpdateReward(reward);
            (alreadyReceivedDay < reward.Count ? (Action)icon.HideReward : icon.ShowReward)();
            icon.OnClicked = () => OnClicked?.Invoke(reward);
            _iconTable[reward.Count] = icon;
        }
    }

    public void PlayReceiveAnimation(ContinuousLoginBonusRewardMasterInfo reward, Action onFinished)
    {
        if (_iconTable.TryGetValue(reward.Count, out var icon))
        {
            icon.PlayReceiveAnimation(onFinished);
        }
        else
        {
            // Called at once, or the payment that waits for it would never come.
            onFinished();
        }
    }

    public SceneObject? FindPopupRoot(ContinuousLoginBonusRewardMasterInfo reward) => _iconTable.GetValueOrDefault(reward.Count)?.PopupRoot;

    public Vector2 FindItemIconPosition(ContinuousLoginBonusRewardMasterInfo reward) =>
        _iconTable.GetValueOrDefault(reward.Count)?.ItemIconPosition ?? Object.Position;
}
