using System.Collections;

namespace Brindlecourt;

/// <summary>What a cleared stage brings to the season and the two rankings.</summary>
public static class PuzzleEventScores
{
    private static ProfileDataAccessor Profile => UserDataAccessorManager.ProfileDataAccessor;

    private static bool CanCompete => Profile.IsEnableToJoinRanking && Profile.IsLoggedIn;

    public static void Add(IPuzzleModeHandler handler, PuzzleScore score, Func<ExtraRankingGoalType, int> getExtraRankingScore)
    {
        if (handler.IsSeasonEventEnabled(out var points))
        {
            UserDataAccessorManager.SeasonEventDataAccessor.AddScore(points);
        }

        if (CanCompete && handler.IsRankingEventEnabled(out var ranking))
        {
            UserDataAccessorManager.RankingEventDataAccessor.AddScore(score.CalcEventScore(ranking.GoalType));
        }

        if (CanCompete && handler.IsExtraRankingEventEnabled(out var extraRanking))
        {
            UserDataAccessorManager.ExtraRankingDataAccessor.AddScore(getExtraRankingScore(extraRanking.GoalType));
        }
    }

    /// <summary>Uploads the totals, beyond the end of the scene. A failure is silent, for the next upload makes up for it.</summary>
    public static void SendScore(IPuzzleModeHandler handler)
    {
        if (!CanCompete)
        {
            return;
        }

        if (handler.IsRankingEventEnabled(out var ranking) && UserDataAccessorManager.RankingEventDataAccessor.IsJoinedRanking)
        {
            SceneNavigator.Instance.StartRoutine(Send(Api.ApiType.UpdateEventRanking, new ApiSchema.UpdateEventRankingScore.Request
            {
                event_id = ranking.EventId,
                user_id = Profile.UserId,
                score = UserDataAccessorManager.RankingEventDataAccessor.CurrentScore,
            }));
        }

        if (handler.IsExtraRankingEventEnabled(out var extraRanking))
        {
            SceneNavigator.Instance.StartRoutine(Send(Api.ApiType.UpdateExtraRanking, new ApiSchema.UpdateExtraRankingScore.Request
            {
                event_id = extraRanking.EventId,
                user_id = Profile.UserId,
                score = UserDataAccessorManager.ExtraRankingDataAccessor.CurrentScore,
                profile_icon = Profile.CurrentProfileIconId,
                gold_frame_finished_at = UserDataAccessorManager.SeasonEventDataAccessor.GoldTicketFinishedAt(ServerTime.UnixTimeNow),
            }));
        }
    }

    private static IEnumerator Send<T>(Api.ApiType apiType, T record)
        where T : class
    {
        using var request = ApiRequest.Create(apiType, record);
        yield return request.Send();
    }
}
