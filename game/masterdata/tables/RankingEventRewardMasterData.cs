/*
 * Picks the reward row for a player's place in a ranking event. The rows are scanned on each call,
 * narrowed by reward group and league, then matched by rank range.
 */
using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>What the ranking events give.</summary>
public sealed class RankingEventRewardMasterData : MasterData<RankingEventRewardMasterInfo>
{
    /// <summary>
    /// Both ends of the range belong to it: with RankMin 4 and RankMax 10, ranks 4 and 10 match and
    /// 11 does not. Overlapping ranges yield the earlier row; no match gives null.
    /// </summary>
    public RankingEventRewardMasterInfo? GetReward(string rewardGroupId, int rank, int leagueId) =>
        InfoList.Where(reward => reward.RewardGroupId == rewardGroupId && reward.LeagueId == leagueId)
            .FirstOrDefault(reward => reward.RankMin <= rank && rank <= reward.RankMax);
}

/// <summary>The reward for some places in one league.</summary>
public sealed class RankingEventRewardMasterInfo : IMasterDataKey
{
    [JsonPropertyName("reward_id")] public string Key { get; init; } = "";
    [JsonPropertyName("reward_group_id")] public string RewardGroupId { get; init; } = "";
    [JsonPropertyName("league_id")] public int LeagueId { get; init; }
    [JsonPropertyName("rank_min")] public int RankMin { get; init; }
    [JsonPropertyName("rank_max")] public int RankMax { get; init; }
    [JsonPropertyName("icon_type")] public int IconType { get; init; }
    [JsonPropertyName("item_ids")] public IReadOnlyList<string> ItemIds { get; init; } = [];
    [JsonPropertyName("item_counts")] public IReadOnlyList<int> ItemCounts { get; init; } = [];
}
