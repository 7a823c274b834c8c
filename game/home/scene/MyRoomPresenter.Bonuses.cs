/*
 * Queues the login bonus, notice and come-back windows that are due, and handles the daily wheel
 * outside that queue. The three Enqueue methods test their conditions at once, but a window is
 * built only inside its queued entry, when its turn comes. Notice dates and the received time are
 * therefore recorded on opening, not on queuing. The wheel's button and its opening are both
 * judged against server time.
 */
namespace Brindlecourt;

// The login bonus, the notices, the come-back bonus and the daily wheel.
public sealed partial class MyRoomPresenter
{
    private static NoticeDataAccessor Notices => UserDataAccessorManager.NoticeDataAccessor;

    private static DailyBonusDataAccessor DailyBonus => UserDataAccessorManager.DailyBonusDataAccessor;

    private void EnqueueLoginBonusWindowsIfNeeded()
    {
        if (!UserDataAccessorManager.LoginBonusDataAccessor.CanOpenBonus(ServerTime.UnixTimeNow, out var bonus))
        {
            return;
        }

        // The bonus is captured here, so the window shows the one found at queuing time even if
        // the entry runs later. EnqueueNoticeWindows makes its own check while the queue is being
        // filled, before this entry moves the notice date.
        Enqueue(() =>
        {
            Notices.UpdateLatestOpenedNoticeDate();
            var window = PushCanvasTemplate<LoginBonusWindow>(LoginBonusWindow.TemplatePath);
            window.Show(bonus);
            return window;
        });
    }

    private void EnqueueNoticeWindows()
    {
        if (!Notices.ShouldOpenNotice)
        {
            return;
        }

        Enqueue(() =>
        {
            Notices.UpdateLatestOpenedNoticeDate();
            var window = PushCanvasTemplate<NoticeWindow>(NoticeWindow.TemplatePath);
            window.Show();
            return window;
        });
    }

    private void EnqueueComeBackBonusWindow()
    {
        var (comeBack, now) = (UserDataAccessorManager.ComeBackBonusDataAccessor, ServerTime.UnixTimeNow);

        // Its first use overwrites an old quit time. That must not come later, or the same absence would be judged again.
        _ = AnalyticsManager.Instance;
        var isDue = comeBack.CanReceiveBonus(now);
        // All three must hold, and the patterns hand a non-null bonus and item list to the entry
        // below. If one fails, the quit time is dropped so that this absence is not judged again.
        if (!isDue || MasterDataAccessor.ComeBackBonusMasterData.GetCurrentBonus(now) is not { } bonus || comeBack.GetItems(now) is not { } items)
        {
            Profile.QuitTimeBeforeAbsence = null;
            return;
        }

        Enqueue(() => SaveFileCache.SaveTogether(() =>
        {
            var dialog = RewardWithTamblinDialog.Create(
                items.ConvertAll(static item => item.ItemId), items.ConvertAll(static item => item.ItemCount), bonus.AnimationName);
            // Marked only after the dialog has been created, so a failing Create never reaches
            // this line.
            comeBack.UpdateReceivedTime();
            Profile.QuitTimeBeforeAbsence = null;
            dialog.UpdateText(StringMasterData.Get(bonus.HeaderKey), StringMasterData.Get(bonus.MessageKey));
            return PushCanvas(dialog);
        }));
    }

    private void UpdateDailyBonusButton() =>
        _view.UpdateDailyBonusButton(DailyBonus.CanOpenBonus(ServerTime.UnixTimeNow), DailyBonus.CalcNextReceivableTime());

    private void OnOpenDailyBonus()
    {
        var now = ServerTime.UnixTimeNow;
        // Checked again on the click, because the button may have been drawn earlier. If the next
        // receivable time is 1000, a click at 999 does nothing and one at 1000 may open the wheel.
        if (MasterDataAccessor.DailyBonusMasterData.GetCurrentBonus(now) is not { } bonus
            || !DailyBonus.CanOpenBonus(now)
            || now < DailyBonus.CalcNextReceivableTime())
        {
            return;
        }

        var window = HideUiFor(PushCanvasTemplate<DailyBonusWindow>(DailyBonusWindow.TemplatePath));
        window.Show(bonus);
        window.OnAfterCloseAnimation += UpdateDailyBonusButton;
        window.OnAfterCloseAnimation += PlayBgm;
    }
}
