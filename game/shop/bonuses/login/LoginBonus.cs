/*
 * Checks on entry whether a bonus is open and queues its window. The notice date is updated only
 * when the queue reaches that step, just before the window is pushed.
 */
namespace Brindlecourt;

/// <summary>The Morning Tray: it greets once on each day.</summary>
public sealed class LoginBonus : HomeAttraction
{
    public override void EnqueueWindows(HomePresenter home)
    {
        if (!UserDataAccessorManager.LoginBonusDataAccessor.CanOpenBonus(ServerTime.UnixTimeNow, out var bonus))
        {
            return;
        }

        home.Enqueue(() =>
        {
            UserDataAccessorManager.NoticeDataAccessor.UpdateLatestOpenedNoticeDate();
            var window = home.PushCanvasTemplate<LoginBonusWindow>(LoginBonusWindow.TemplatePath);
            window.Show(bonus);
            return window;
        });
    }
}
