/*
 * UpdateReward fills the card, and HideReward or ShowReward then sets which side is seen.
 * PlayReceiveAnimation leaves those frames alone and only runs the opening animation, whose end
 * lets the caller go on to pay.
 */
namespace Brindlecourt;

/// <summary>The card of one day in a run. It lies face down until that day is paid.</summary>
public sealed class LoginBonusContinuousRewardIcon : Behaviour
{
    [FromTemplate] private Label _title = null!;
    [FromTemplate] private Animator _animator = null!;
    [FromTemplate] private SceneObject _hideFrame = null!;
    [FromTemplate] private SceneObject _itemFrame = null!;
    [FromTemplate] private RewardItemIcon[] _itemIcons = [];
    [FromTemplate] private Label[] _itemCounts = [];
    [FromTemplate] private SceneObject _checkMark = null!;
    [FromTemplate] private Button _button = null!;
    [FromTemplate] private SceneObject _popupRoot = null!;

    public Action? OnClicked { get; set; }

    public SceneObject PopupRoot => _popupRoot;

    public Vector2 ItemIconPosition => _itemFrame.Position;

    protected override void OnCreate() => _button.AddSafeClickEvent(() => OnClicked?.Invoke());

    public void UpdateReward(ContinuousLoginBonusRewardMasterInfo reward)
    {
        _title.Text = StringMasterData.Format("UI_LOGIN_BONUS_CONTINUOUS_TITLE", reward.Count);
        // Runs over the slots and not the items: spare slots are hidden, and items beyond the last
        // slot are not drawn. With three slots and two items, the third slot goes dark.
        for (var i = 0; i < _itemIcons.Length; i++)
        {
            // The shorter of the two lists decides, so an id without a count is not shown.
            var hasItem = i < reward.ItemIds.Count && i < reward.ItemCounts.Count;
            _itemIcons[i].Object.SetActive(hasItem);
            if (hasItem)
            {
                _itemIcons[i].UpdateItem(reward.ItemIds[i], reward.ItemCounts[i], hideSingleItemCount: true);
                _itemCounts[i].Text = RewardUtility.GetRewardCountText(reward.ItemIds[i], reward.ItemCounts[i]);
            }
        }
    }

    public void HideReward() => Turn(isFaceUp: false);

    public void ShowReward() => Turn(isFaceUp: true);

    /// <summary>
    /// The animation is a routine and must be started; onFinished comes from the animator.
    /// </summary>
    public void PlayReceiveAnimation(Action onFinished) => StartRoutine(_animator.Play(AnimationKey.OPEN, onFinished));

    private void Turn(bool isFaceUp)
    {
        _hideFrame.SetActive(!isFaceUp);
        _itemFrame.SetActive(isFaceUp);
        _checkMark.SetActive(isFaceUp);
    }
}
