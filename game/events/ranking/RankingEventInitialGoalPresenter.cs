/*
 * Leads the player from the progress bar to the join. Show plays the bar from the score shown
 * last; below the goal it ends there, and the player may close the window or start a puzzle. At
 * the goal it waits for the bar, pays through PayInitialReward and joins when the reward's dialog
 * goes, or calls Join directly if the reward was received earlier. Until the server has answered,
 * _isJoining keeps the back key from closing the window.
 */
using System.Collections;

namespace Brindlecourt;

/// <summary>Shows the way to the first goal. At the goal it pays endless lives, once, and joins a group, until that has worked.</summary>
public sealed class RankingEventInitialGoalPresenter : WindowPresenter
{
    public const string RewardKey = "INFINITE_HEART";

    [FromTemplate] private RankingEventInitialGoalView _view = null!;

    // From the goal to the server's answer the window stays, also while the reward's dialog closes.
    private bool _isJoining;

    public Action? OnPuzzleStarted { get; set; }

    private static RankingEventDataAccessor Ranking => UserDataAccessorManager.RankingEventDataAccessor;

    protected override void OnCreate()
    {
        _view.OnClosed = OnBack;
        _view.StartButtonClicked = () =>
        {
            // The window leaves the stack first, so that what the callback opens is not stacked on
            // top of it.
            RemoveFromStack();
            OnPuzzleStarted?.Invoke();
        };
    }

    public void Show()
    {
        if (Ranking.CurrentEventMaster is not { } eventMaster)
        {
            RemoveFromStack();
            return;
        }

        _view.Show(eventMaster);
        _view.PlayProgressAnimation(eventMaster.GoalCount, Ranking.CurrentScore, Ranking.PreviousScore);
        // Only after the animation has taken the old value; the other way round the bar would
        // start where it should end.
        Ranking.UpdatePreviousScore();
        if (!Ranking.IsGoalCleared)
        {
            return;
        }

        _isJoining = true;
        _view.HideStartButton();
        StartRoutine(Ranking.IsReceivedInitialReward(eventMaster.EventKey)
            ? Join(eventMaster)
            : this.DelayMethod(_view.ProgressAnimationSeconds, () => PayInitialReward(eventMaster)));
    }

    public override void OnBack()
    {
        if (!_isJoining)
        {
            RemoveFromStack();
        }
    }

    private void PayInitialReward(RankingEventMasterInfo eventMaster)
    {
        // The callback marks the reward as received for this event, so if the join fails, the next
        // Show does not pay again.
        var receipt = Gift.Grant(
            GiftReason.RankingGoal, RewardKey, eventMaster.InfiniteHeartSec, () => Ranking.ReceiveInitialReward(eventMaster.EventKey));
        PushCanvas(RewardDialog.For(receipt)).OnBeforeDestroyed += () => StartRoutine(Join(eventMaster));
    }

    private IEnumerator Join(RankingEventMasterInfo eventMaster)
    {
        if (ServerTime.UnixTimeNow >= eventMaster.FinishedAt)
        {
            // The newcomer would be the last of a group that has finished, and lose a league.
            Ranking.Reset();
            RemoveFromStack();
            yield break;
        }

        using var connecting = new ConnectingScope();
        using var request = ApiRequest.Create(Api.ApiType.JoinEventRanking, new ApiSchema.JoinEventRanking.Request
        {
            event_id = eventMaster.EventId,
            league_id = Ranking.LeagueId,
            user_id = UserDataAccessorManager.ProfileDataAccessor.UserId,
            score = Ranking.CurrentScore,
            language = RankingEventPresenter.GroupLanguage,
        });
        yield return request.Send();
        // Cleared for a failure as well, so the player can leave after the error; the next Show
        // tries the join again.
        _isJoining = false;
        // A success without a readable response is treated as a failure, for there is no group id
        // to store.
        if (request.Succeeded && request.DeserializeResponse<ApiSchema.JoinEventRanking.Response>() is { } response)
        {
            Ranking.JoinRanking(eventMaster.EventKey, response.group_id);
            RemoveFromStack();
        }
        else
        {
            OpenApiErrorDialogAndCheckMaintenance(request, onFinished: null);
        }
    }
}
