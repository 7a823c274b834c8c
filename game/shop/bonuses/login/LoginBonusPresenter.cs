/*
 * Show draws the state before today's payment, and after a short delay a chain of callbacks
 * begins: card animation, payment, dialog, then the same for the bar. Each step starts the next,
 * so a callback that is dropped leaves the window blocked. The blocker is up from Show until
 * OnFinishReceivingReward, and OnBack obeys it. Today is always the saved count plus one, until
 * the step that pays it.
 */
namespace Brindlecourt;

/// <summary>
/// Pays today's card and then today's step on the bar. A count is saved in one write with its reward, after the animation: a
/// program that is closed before then has lost nothing.
/// </summary>
public sealed class LoginBonusPresenter : WindowPresenter
{
    [FromTemplate] private LoginBonusView _view = null!;
    [FromTemplate] private SceneObject _blocker = null!;
    [FromTemplate] private float _animationStartDelay = 1f;

    private LoginBonusMasterInfo _bonusMaster = null!;
    private List<ContinuousLoginBonusRewardMasterInfo> _continuousLoginBonuses = [];

    private static UserLoginBonusDataAccessor Bonus => UserDataAccessorManager.LoginBonusDataAccessor;

    private static TotalLoginBonusRewardMasterData TotalRewards => MasterDataAccessor.TotalLoginBonusRewardMasterData;

    private string BonusId => _bonusMaster.BonusId ?? "";

    private int MaxDay => TotalRewards.GetMaxDay(BonusId);

    protected override void OnCreate()
    {
        _view.OnFinish = OnBack;
        _view.ContinuousRewardContainer.OnClicked = OnOpenContinuousBonusPop;
        _view.ProgressBar.OnRewardClicked = OnOpenTotalLoginBonusReward;
    }

    public void Show(LoginBonusMasterInfo? bonusMaster)
    {
        if (bonusMaster is null)
        {
            RemoveFromStack();
            return;
        }

        _bonusMaster = bonusMaster;
        Bonus.StartLoginBonus(ServerTime.UnixTimeNow, bonusMaster);
        _continuousLoginBonuses = Bonus.DrawAllContinuousLoginBonuses(bonusMaster);
        _view.ContinuousRewardContainer.Initialize(_continuousLoginBonuses, Bonus.ContinuousLoginCount);
        _view.ProgressBar.UpdateProgress(RateOf(Bonus.TotalLoginCount));
        _view.UpdateTotalDays(Bonus.TotalLoginCount);
        foreach (var reward in TotalRewards.GetRewards(BonusId))
        {
            // With a total of 4, the parcels up to day 4 are shown as received; one for day 5 is
            // still to be paid in this window.
            _view.ProgressBar.AddReward(reward, isReceived: reward.Day <= Bonus.TotalLoginCount, MaxDay);
        }

        _view.UpdateFinishButton(false);
        // Must be up before the delay starts, or the player could leave before the payment.
        _blocker.SetActive(true);
        Object.CallAfter(_animationStartDelay, ReceiveContinuousBonusIfNeeded).OnScreenTime();
    }

    public override void OnBack()
    {
        if (!_blocker.IsActiveItself)
        {
            RemoveFromStack();
        }
    }

    private static void MarkDayPaid()
    {
        Bonus.ReceiveContinuousLoginBonus();
        Bonus.UpdateReceivedTime(ServerTime.UnixTimeNow);
    }

    /// <summary>
    /// The lower limit of 1 avoids a division by zero when the bonus has no total rewards. Day 7 of
    /// 28 gives 0.25.
    /// </summary>
    private float RateOf(int day) => (float)day / Math.Max(MaxDay, 1);

    private void ReceiveContinuousBonusIfNeeded()
    {
        if (_continuousLoginBonuses.Find(static reward => reward.Count == Bonus.ContinuousLoginCount + 1) is not { } reward)
        {
            // A day without a reward still counts. No grant carries the mark here, so its two
            // updates are saved together by hand.
            SaveFileCache.SaveTogether(MarkDayPaid);
            ReceiveTotalLoginBonusIfNeeded();
            return;
        }

        // The day is marked with the grant, but the bar waits until the dialog is closed. The
        // total has not been paid at that point, hence the + 1.
        _view.ContinuousRewardContainer.PlayReceiveAnimation(reward, () => Pay(reward.ItemIds, reward.ItemCounts, MarkDayPaid, () =>
            _view.PlayTotalRewardAnimation(reward, RateOf(Bonus.TotalLoginCount + 1), ReceiveTotalLoginBonusIfNeeded)));
    }

    private void ReceiveTotalLoginBonusIfNeeded()
    {
        // The day is kept in a local because ReceiveTotalLoginBonus changes the saved count while
        // the callbacks still need the old reckoning. With 4 saved and a MaxDay of 10, the bar
        // runs from 0.4 to 0.5.
        var (bar, day) = (_view.ProgressBar, Bonus.TotalLoginCount + 1);
        _view.UpdateTotalDays(day);
        if (TotalRewards.GetReward(BonusId, day) is not { } reward)
        {
            // With no reward to wait for, the count is saved before the animation.
            Bonus.ReceiveTotalLoginBonus();
            bar.PlayProgressAnimation(RateOf(day - 1), RateOf(day), OnFinishReceivingReward);
            return;
        }

        bar.PlayProgressAnimation(RateOf(day - 1), RateOf(day), () => bar.PlayReceiveAnimation(reward, () =>
            Pay(reward.ItemIds, reward.ItemCounts, Bonus.ReceiveTotalLoginBonus, () =>
            {
                bar.SetReceived(reward);
                OnFinishReceivingReward();
            })));
    }

    /// <summary>
    /// Two callbacks with different moments: markPaid goes into the grant, onClosed runs after the
    /// dialog has closed.
    /// </summary>
    private void Pay(IReadOnlyList<string> itemIds, IReadOnlyList<int> itemCounts, Action markPaid, Action onClosed) =>
        PushCanvas(RewardDialog.For(Gift.Grant(GiftReason.LoginBonus, itemIds, itemCounts, markPaid))).OnAfterCloseAnimation = onClosed;

    private void OnFinishReceivingReward()
    {
        _blocker.SetActive(false);
        _view.UpdateFinishButton(true);
    }

    private void OnOpenTotalLoginBonusReward(TotalLoginBonusRewardMasterInfo reward)
    {
        // Ignores taps while another canvas, such as a reward dialog, lies on top.
        if (!IsTopCanvas())
        {
            return;
        }

        // With a total of 4, a parcel for day 7 is titled with 3 days to go; one for day 4 gives 0
        // and keeps the dialog's own title.
        var dialog = PushCanvas(RewardContentConfirmDialog.Create(reward.ItemIds, reward.ItemCounts));

        // A parcel that is open has no days to go.
        if (reward.Day - Bonus.TotalLoginCount is > 0 and var daysToGo)
        {
            dialog.UpdateTitle(StringMasterData.Format("UI_LOGIN_BONUS_TOTAL_REWARD_CONFIRM_TITLE", daysToGo));
        }
    }

    private void OnOpenContinuousBonusPop(ContinuousLoginBonusRewardMasterInfo reward)
    {
        // Only a day not yet received needs the popup, as the card of a received one already lies
        // open.
        if (!Bonus.isReceiveContinuousLoginBonus(reward.Count))
        {
            _view.ShowContinuousLoginBonusPopup(reward);
        }
    }
}
