/*
 * StartModifyRankingScore stores a deadline and a drawn place for one event, and
 * ModifyOrderIfNeeded then overwrites the scores in a given list until that deadline. Both share
 * the one ModifyData in RunState. A list that comes without such data, for another event or too
 * late keeps its scores, and the data is dropped. The list itself is not sorted here, so a caller
 * has to sort after this call, not before.
 */
namespace Brindlecourt;

/// <summary>
/// For a while after the join, shows the player near the top: a few stronger members keep their scores, all others get invented
/// lower ones. Nothing of it is saved or sent. The constant "ranking_event_order_modify_sec" at 0 switches it off.
/// </summary>
public static class RankingEventScoreModifier
{
    private const int MODIFY_ORDER_TOP = 1;
    private const int MODIFY_ORDER_BOTTOM = 5;

    private static RunValues ThisRun => RunState.Of<RunValues>();

    public static void StartModifyRankingScore(int unixTimeNow, RankingEventMasterInfo eventMaster)
    {
        var constants = MasterDataAccessor.ConstMasterData;
        var finishedAt = Math.Min(
            unixTimeNow + constants.GetConstInt("ranking_event_order_modify_sec", 0),
            eventMaster.FinishedAt - constants.GetConstInt("disable_ranking_event_order_modify_before_finish_event", 0));
        ThisRun.Data = new ModifyData(eventMaster.EventKey, finishedAt, Chance.Range(MODIFY_ORDER_TOP, MODIFY_ORDER_BOTTOM + 1), []);
    }

    public static void ModifyOrderIfNeeded(List<ApiSchema.GetEventRanking.Ranker> rankers, RankingEventMasterInfo eventMaster, int selfUserId, int unixTimeNow)
    {
        if (ThisRun.Data is not { } data || data.EventKey != eventMaster.EventKey || unixTimeNow >= Math.Min(data.ModifyFinishedAt, eventMaster.FinishedAt))
        {
            ThisRun.Data = null;
            return;
        }

        if (rankers.Find(ranker => ranker.user_id == selfUserId) is not { } self)
        {
            return;
        }

        // Written before the count is tested: a count of 1 means that nobody else has a kept score
        // yet, so the stronger members are picked now.
        data.UserScores[selfUserId] = self.score;
        if (data.UserScores.Count == 1)
        {
            var stronger = rankers.Where(ranker => ranker != self && ranker.score >= self.score).OrderByDescending(static ranker => ranker.score);
            // With a BaseOrder of 3 the two highest at or above the player keep their scores, with
            // 1 none does.
            foreach (var ranker in stronger.Take(data.BaseOrder - 1))
            {
                data.UserScores[ranker.user_id] = ranker.score;
            }
        }

        foreach (var ranker in rankers)
        {
            // TryAdd leaves a score that is already kept, so an invented one stays the same from
            // call to call.
            data.UserScores.TryAdd(ranker.user_id, Chance.Range(eventMaster.GoalCount, self.score));
            ranker.score = data.UserScores[ranker.user_id];
        }
    }

    private sealed record ModifyData(string EventKey, int ModifyFinishedAt, int BaseOrder, Dictionary<int, int> UserScores);

    private sealed class RunValues
    {
        public ModifyData? Data { get; set; }
    }
}
