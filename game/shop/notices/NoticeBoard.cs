namespace Brindlecourt;

/// <summary>The notices: they open by themselves when there is a new one.</summary>
public sealed class NoticeBoard : HomeAttraction
{
    private static NoticeDataAccessor Notices => UserDataAccessorManager.NoticeDataAccessor;

    public override void EnqueueWindows(HomePresenter home)
    {
        if (!Notices.ShouldOpenNotice)
        {
            return;
        }

        home.Enqueue(() =>
        {
            Notices.UpdateLatestOpenedNoticeDate();
            var window = home.PushCanvasTemplate<NoticeWindow>(NoticeWindow.TemplatePath);
            window.Show();
            return window;
        });
    }
}
