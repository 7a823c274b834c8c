using System.Collections;

namespace Brindlecourt;

/// <summary>A window that shows a list from the server, and closes when that cannot be had.</summary>
public abstract class RankingListPresenter : WindowPresenter
{
    private Func<bool>? _closeHook;

    protected static int SelfUserId => UserDataAccessorManager.ProfileDataAccessor.UserId;

    public override void OnBack()
    {
        var hook = _closeHook;
        _closeHook = null;
        if (hook is null || !SaveFileCache.SaveTogether(hook))
        {
            RemoveFromStack();
        }
    }

    /// <summary>After the event's end the next back or close pays, once.</summary>
    /// <param name="pay">Answers whether the window stays.</param>
    protected void PayAtCloseIfFinished(int finishedAt, Func<bool> pay)
    {
        if (HasFinished())
        {
            _closeHook = () => HasFinished() && pay();
        }

        // Asked at the close as well: an answer of the server may have put the clock back before the end.
        bool HasFinished() => ServerTime.UnixTimeNow >= finishedAt;
    }

    protected void Fetch<TResponse>(Api.ApiType apiType, Dictionary<string, object?> query, Action<TResponse> onFetched)
        where TResponse : class, new() => StartRoutine(Send(apiType, query, onFetched));

    protected void OpenRewardConfirmDialog(IReadOnlyList<string> itemIds, IReadOnlyList<int> itemCounts) =>
        PushCanvasTemplate<RewardConfirmDialog>("Prefab/Common/RewardConfirmDialog").Show(itemIds, itemCounts);

    private IEnumerator Send<TResponse>(Api.ApiType apiType, Dictionary<string, object?> query, Action<TResponse> onFetched)
        where TResponse : class, new()
    {
        using var connecting = new ConnectingScope();
        using var request = ApiRequest.Create(apiType, query);
        yield return request.Send();
        if (request.Succeeded)
        {
            onFetched(request.DeserializeResponse<TResponse>() ?? new TResponse());
        }
        else
        {
            OpenApiErrorDialogAndCheckMaintenance(request, RemoveFromStack);
        }
    }
}
