/*
 * Finds the reward for a place in an extra ranking by scanning the table for the reward group and
 * a range that holds the place.
 */
using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>What the extra rankings give.</summary>
public sealed class ExtraRankingRewardMasterData : MasterData<ExtraRankingRewardMasterInfo>
{
    /// <summary>
    /// Both ends of a range count: a row from 4 to 10 covers 4 and 10. Where ranges overlap, the
    /// first in the table wins; null means that no row of the group covers the rank.
    /// </summary>
    public ExtraRankingRewardMasterInfo? GetReward(string rewardGroupId, int rank) =>
        InfoList.Where(reward => reward.RewardGroupId == rewardGroupId)
            .FirstOrDefault(reward => reward.RankMin <= rank && rank <= reward.RankMax);
}

/// <summary>The reward for some places.</summary>
public sealed class ExtraRankingRewardMasterInfo : IMasterDataKey
{
    [JsonPropertyName("reward_id")] public string Key { get; init; } = "";
    [JsonPropertyName("reward_group_id")] public string RewardGroupId { get; init; } = "";
    [JsonPropertyName("rank_min")] public int RankMin { get; init; }
    [JsonPropertyName("rank_max")] public int RankMax { get; init; }
    [JsonPropertyName("icon_type")] public int IconType { get; init; }
    [JsonPropertyName("item_ids")] public IReadOnlyList<string> ItemIds { get; init; } = [];
    [JsonPropertyName("item_counts")] public IReadOnlyList<int> ItemCounts { get; init; } = [];
}
