using System.Collections;

namespace Brindlecourt;

/// <summary>A window that shows a list from the server, and closes when that cannot be had.</summary>
public abstract class RankingListPresenter : WindowPresenter
{
    protected static int SelfUserId => UserDataAccessorManager.ProfileDataAccessor.UserId;

    /// <summary>Takes the place of the next back or close, once. It answers whether the window stays.</summary>
    protected Func<bool>? CloseHook { get; set; }

    public override void OnBack()
    {
        var hook = CloseHook;
        CloseHook = null;
        if (hook is null || !SaveFileCache.SaveTogether(hook))
        {
            RemoveFromStack();
        }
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
