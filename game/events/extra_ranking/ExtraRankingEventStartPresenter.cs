using System.Collections;

namespace Brindlecourt;

/// <summary>Shows an extra ranking, and joins it while it runs.</summary>
public sealed class ExtraRankingEventStartPresenter : WindowPresenter
{
    [FromTemplate] private ExtraRankingEventStartView _view = null!;

    private Routine? _apiRoutine;

    public Action? OnOpenRanking { get; set; }

    private static ExtraRankingDataAccessor Ranking => UserDataAccessorManager.ExtraRankingDataAccessor;

    protected override void OnCreate()
    {
        _view.OnClosed = OnBack;
        _view.OnClickRanking = () =>
        {
            RemoveFromStack();
            OnOpenRanking?.Invoke();
        };
    }

    public void Show(ExtraRankingMasterInfo eventMaster)
    {
        _view.UpdateExtraRankingInfo(eventMaster);

        // A list that has just paid still leads here, and must not enter the player again.
        if (!Ranking.IsEventStarted && ServerTime.UnixTimeNow < eventMaster.FinishedAt)
        {
            _apiRoutine = StartRoutine(Join(eventMaster));
        }
    }

    public override void OnBack()
    {
        if (_apiRoutine is not { IsRunning: true })
        {
            RemoveFromStack();
        }
    }

    private IEnumerator Join(ExtraRankingMasterInfo eventMaster)
    {
        var profile = UserDataAccessorManager.ProfileDataAccessor;
        using var connecting = new ConnectingScope();
        using var request = ApiRequest.Create(Api.ApiType.JoinExtraRanking, new ApiSchema.JoinExtraRanking.Request
        {
            event_id = eventMaster.EventId,
            user_id = profile.UserId,
            name = profile.UserName,
            profile_icon = profile.CurrentProfileIconId,
            gold_frame_finished_at = UserDataAccessorManager.SeasonEventDataAccessor.GoldTicketFinishedAt(ServerTime.UnixTimeNow),
        });
        yield return request.Send();
        if (request.Succeeded)
        {
            Ranking.JoinRanking(eventMaster);
        }
        else
        {
            OpenApiErrorDialogAndCheckMaintenance(request, onFinished: null);
        }
    }
}
