namespace Brindlecourt;

/// <summary>A player's row in the list of an extra ranking, running or past.</summary>
public sealed record ExtraRankingEventCellData(
    int Order, int Score, string PlayerName, int UserId, int ProfileIconId, int GoldFrameFinishedAt, bool IsGoldFrameActivated)
    : RankingEventCellData(Order, Score, PlayerName, UserId, ProfileIconId, IsGoldFrameActivated)
{
    public static int MaxViewOrder => MasterDataAccessor.ConstMasterData.GetConstInt("extra_ranking_max_view_count", 0);

    /// <summary>Cut by order, not by count, so that a tie at the limit stays whole.</summary>
    public static List<ExtraRankingEventCellData> CreateFromApiResponse(int now, ApiSchema.GetExtraRanking.Response response, int selfUserId, int maxOrder) =>
    [
        .. from row in RankingOrder.Sort(response.rankings, static ranker => ranker.score, static ranker => ranker.user_id, selfUserId)
           where row.Order <= maxOrder
           let ranker = row.Entry
           let frameEnd = ranker.gold_frame_finished_at
           select new ExtraRankingEventCellData(row.Order, ranker.score, ranker.user_name ?? "", ranker.user_id, ranker.profile_icon, frameEnd, now < frameEnd),
    ];
}
