/*
 * Fills itself from a room's master data and adds the room's profile icon to the player's. Then it
 * works as a chain of callbacks: the end of the opening animation starts the first reward, and the
 * closing of a reward dialog looks for the next. How far the chain has got is held only in the
 * story progress.
 */
namespace Brindlecourt;

/// <summary>Celebrates a finished room, hands out its rewards one after another and closes after the last.</summary>
public sealed class RoomClearWindow : DialogBoxBase
{
    [FromTemplate] private Label _chapter = null!;
    [FromTemplate] private Label _title = null!;
    [FromTemplate] private Image _icon = null!;

    public void Show(RoomMasterInfo room)
    {
        _title.Text = StringMasterData.Get(room.RoomTitleKey);
        _chapter.Text = StringMasterData.Get(room.RoomChapterKey);
        var icon = MasterDataAccessor.ProfileIconMasterData.GetInfoByIconId(room.ProfileIconId);
        _icon.Sprite = ProfileIconProvider.Instance.GetProfileIcon(icon?.ItemKey ?? "");
        UserDataAccessorManager.ProfileDataAccessor.AddProfileIcon(room.ProfileIconId);
        // Waits for the opening animation, so that no reward dialog is pushed over a window that
        // is still opening.
        OnAfterOpenAnimation += () => OpenRewardDialogIfNeeded(room);
        BGMManager.Instance.StepBack();
    }

    public override void OnBack() => RemoveFromStack();

    private void OpenRewardDialogIfNeeded(RoomMasterInfo room)
    {
        // The back key has closed it meanwhile; the rewards wait for the next time.
        if (CanvasStack is not { } stack)
        {
            return;
        }

        var progress = UserDataAccessorManager.StoryProgressDataAccessor;
        // Searches afresh at each step for the first row without a received flag, so the chain
        // moves on only once the callback given to Gift.Grant has set it.
        if (MasterDataAccessor.StoryRewardMaster.GetRewards(room.RoomKey).FirstOrDefault(row => !progress.IsReceivedReward(row)) is not { } reward)
        {
            RemoveFromStack();
            return;
        }

        var receipt = Gift.Grant(GiftReason.Story, reward.ItemIds, reward.ItemCounts, () => progress.AddRewardFlag(reward));
        stack.Push(RewardDialog.For(receipt)).OnAfterCloseAnimation += () => OpenRewardDialogIfNeeded(room);
    }
}
