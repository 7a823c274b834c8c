/*
 * Runs the notice list from fetch to close. Show starts the fetch, ShowNotices resets the list
 * with what came, and the list then has each row filled through RowShown. The ids gathered on the
 * way go to the data accessor in OnBack, before the window leaves the stack.
 */
using NoticeData = Brindlecourt.ApiSchema.Definition.NoticeData;

namespace Brindlecourt;

/// <summary>Fetches the notices. Those whose rows were shown count as seen when the window closes.</summary>
public sealed class NoticePresenter : WindowPresenter
{
    [FromTemplate] private NoticeView _view = null!;
    [FromTemplate] private ListView _list = null!;
    [FromTemplate] private NoticeImageDownloader _imageDownloader = null!;

    private readonly HashSet<int> _openedNoticeIds = [];
    private List<NoticeData> _notices = [];

    private static NoticeDataAccessor Notices => UserDataAccessorManager.NoticeDataAccessor;

    protected override void OnCreate()
    {
        _view.OnClosed = OnBack;
        _list.RowShown += (row, index) => OnUpdateCell(row.Get<NoticeCell>()!, index);
    }

    public void Show()
    {
        _view.UpdateNoContentText(false);
        StartRoutine(Notices.SendNoticeApi(this, ShowNotices));
    }

    public override void OnBack()
    {
        Notices.UpdateOpenedNoticeIds(_openedNoticeIds);
        RemoveFromStack();
    }

    private static void OnOpenDetailLink(NoticeData notice) =>
        WebPage.Open(notice.link_url?.Replace("{user_id}", $"{UserDataAccessorManager.ProfileDataAccessor.UserId}", StringComparison.Ordinal));

    private void ShowNotices()
    {
        // A copy, so that row indexes keep fitting the count given to Reset even if the accessor's
        // list is replaced.
        _notices = [.. Notices.NoticeData];
        _list.Reset(_notices.Count);
        _view.UpdateNoContentText(_notices.Count == 0);
    }

    private void OnUpdateCell(NoticeCell cell, int index)
    {
        var notice = _notices[index];
        cell.UpdateCell(index, notice, isNew: !Notices.IsOpened(notice.id), _imageDownloader);
        // Assigned, not added, so a reused row opens only the notice it shows now.
        cell.OnDetailClicked = () => OnOpenDetailLink(notice);
        // Only gathered here: IsOpened doesn't change yet, so a new notice keeps its mark when it
        // is scrolled away and back.
        _openedNoticeIds.Add(notice.id);
    }
}
