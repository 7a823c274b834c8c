/*
 * Adds the points of a cleared stage to the stored totals and later uploads those totals. Add asks
 * the mode handler which events are on and gives each accessor its share, without any network
 * call. SendScore reads the accumulated totals back and passes them through SendIfNew, which
 * compares them with the last pair noted in RunValues.Sent and starts Send only when something has
 * changed. Send takes the note back when the request fails, so a later SendScore tries again.
 */
using System.Collections;

namespace Brindlecourt;

/// <summary>What a cleared stage brings to the season and the two rankings.</summary>
public static class PuzzleEventScores
{
    private static ProfileDataAccessor Profile => UserDataAccessorManager.ProfileDataAccessor;

    private static RankingEventDataAccessor Ranking => UserDataAccessorManager.RankingEventDataAccessor;

    private static ExtraRankingDataAccessor ExtraRanking => UserDataAccessorManager.ExtraRankingDataAccessor;

    private static RunValues ThisRun => RunState.Of<RunValues>();

    /// <summary>
    /// Guards both rankings in Add and the whole of SendScore. Season points are added without it,
    /// so a player who is not logged in still earns them.
    /// </summary>
    private static bool CanCompete => Profile.IsEnableToJoinRanking && Profile.IsLoggedIn;

    public static void Add(IPuzzleModeHandler handler, PuzzleScore score, Func<ExtraRankingGoalType, int> getExtraRankingScore)
    {
        if (handler.IsSeasonEventEnabled(out var points))
        {
            UserDataAccessorManager.SeasonEventDataAccessor.AddScore(points);
        }

        if (CanCompete && handler.IsRankingEventEnabled(out var ranking))
        {
            Ranking.AddScore(score.CalcEventScore(ranking.GoalType));
        }

        if (CanCompete && handler.IsExtraRankingEventEnabled(out var extraRanking))
        {
            ExtraRanking.AddScore(getExtraRankingScore(extraRanking.GoalType));
        }
    }

    /// <summary>
    /// Uploads the totals that this run has not sent yet, beyond the end of the scene. A failure is silent, for the next upload
    /// makes up for it.
    /// </summary>
    public static void SendScore()
    {
        if (!CanCompete)
        {
            return;
        }

        // This ranking needs a joined player as well as a current event, while the extra ranking
        // below needs only its event.
        if (Ranking is { IsJoinedRanking: true, CurrentEventMaster: { } ranking })
        {
            SendIfNew(Api.ApiType.UpdateEventRanking, ranking.EventId, Ranking.CurrentScore, new ApiSchema.UpdateEventRankingScore.Request
            {
                event_id = ranking.EventId,
                user_id = Profile.UserId,
                score = Ranking.CurrentScore,
            });
        }

        if (ExtraRanking.CurrentEventMaster is { } extraRanking)
        {
            SendIfNew(Api.ApiType.UpdateExtraRanking, extraRanking.EventId, ExtraRanking.CurrentScore, new ApiSchema.UpdateExtraRankingScore.Request
            {
                event_id = extraRanking.EventId,
                user_id = Profile.UserId,
                score = ExtraRanking.CurrentScore,
                profile_icon = Profile.CurrentProfileIconId,
                gold_frame_finished_at = UserDataAccessorManager.SeasonEventDataAccessor.GoldTicketFinishedAt(ServerTime.UnixTimeNow),
            });
        }
    }

    private static void SendIfNew<T>(Api.ApiType apiType, int eventId, int score, T record)
        where T : class
    {
        // A type without a note yields (0, 0), so a first total of 0 for event 7 still goes out as
        // (7, 0). After that, (7, 0) is skipped until the score or the event changes.
        if (ThisRun.Sent.GetValueOrDefault(apiType) != (eventId, score))
        {
            // Noted before the reply arrives, so that a second call during the request does not
            // send the same total twice.
            ThisRun.Sent[apiType] = (eventId, score);
            SceneNavigator.Instance.StartRoutine(Send(apiType, record));
        }
    }

    private static IEnumerator Send<T>(Api.ApiType apiType, T record)
        where T : class
    {
        using var request = ApiRequest.Create(apiType, record);
        yield return request.Send();
        if (!request.Succeeded)
        {
            // Without its note the type compares as (0, 0) again, so the next SendScore repeats
            // the upload. Nothing retries by itself.
            ThisRun.Sent.Remove(apiType);
        }
    }

    private sealed class RunValues
    {
        /// <summary>
        /// Keyed by API type, so that the two rankings do not overwrite each other's note.
        /// </summary>
        public Dictionary<Api.ApiType, (int EventId, int Score)> Sent { get; } = [];
    }
}
