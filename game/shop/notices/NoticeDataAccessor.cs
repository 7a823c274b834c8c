using System.Collections;

namespace Brindlecourt;

/// <summary>The notices as last fetched, which of them were seen, and whether a new one should open its window unasked.</summary>
public sealed class NoticeDataAccessor
{
    public const int CHECK_NOTICE_INTERVAL = 300;

    private readonly OpenedNoticeIdsDataObject _openedNoticeIds = new();
    private readonly UserDataObject<int> _latestOpenedNoticeDate = new(UserDataKey.OPENED_LATEST_NOTICE_DATE, 0);
    private List<ApiSchema.Definition.NoticeData> _noticeCache = [];
    private int _lastCheckNoticeTime;

    public IReadOnlyList<ApiSchema.Definition.NoticeData> NoticeData => _noticeCache;

    public bool ShouldCheckNotice => ServerTime.UnixTimeNow - _lastCheckNoticeTime > CHECK_NOTICE_INTERVAL;

    public bool ShouldOpenNotice => _latestOpenedNoticeDate.Value < GetLatestNotice()?.delivered_at;

    /// <summary>Fetches the list. Only maintenance is told to the player; any other failure leaves all as it was.</summary>
    public IEnumerator SendNoticeApi(BasePresenter presenter, Action? onFetched = null)
    {
        using var connecting = new ConnectingScope();
        var language = UserDataAccessorManager.ProfileDataAccessor.CurrentLanguage;
        using var request = ApiRequest.Create(Api.ApiType.GetNotice, new Dictionary<string, object?> { ["language"] = language });
        yield return request.Send();

        // Also when it has failed, or without a line every way home would wait for the time-out.
        _lastCheckNoticeTime = ServerTime.UnixTimeNow;
        if (request.UnderMaintenance && presenter.CanvasStack is not null)
        {
            presenter.OpenMaintenanceDialog();
        }
        else if (request.Succeeded && request.DeserializeResponse<ApiSchema.Notice.Response>() is { notices: not null } response)
        {
            UpdateNotice(response);
            onFetched?.Invoke();
        }
    }

    public void UpdateNotice(ApiSchema.Notice.Response response)
    {
        _noticeCache = response.notices ?? [];
        _openedNoticeIds.RemoveUnnecessaryIds(_noticeCache.Select(static notice => notice.id));
        _lastCheckNoticeTime = ServerTime.UnixTimeNow;
    }

    public ApiSchema.Definition.NoticeData? GetLatestNotice() => _noticeCache.OrderBy(static notice => notice.delivered_at).LastOrDefault();

    public void UpdateLatestOpenedNoticeDate()
    {
        if (GetLatestNotice() is { } latest)
        {
            _latestOpenedNoticeDate.Update(latest.delivered_at);
        }
    }

    public bool IsOpened(int id) => _openedNoticeIds.IsOpened(id);

    public void UpdateOpenedNoticeIds(IEnumerable<int> ids) => _openedNoticeIds.AddIds(ids);
}
