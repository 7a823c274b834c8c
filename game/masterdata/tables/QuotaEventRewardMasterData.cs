using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>What the quota events give on the way, for each of them by ascending goal.</summary>
public sealed class QuotaEventRewardMasterData : MasterData<QuotaEventRewardMasterInfo>
{
    public IEnumerable<QuotaEventRewardMasterInfo> GetRewards(int rewardGroupId) =>
        InfoList.Where(reward => reward.GroupId == rewardGroupId);
}

/// <summary>A reward and the score that it needs.</summary>
public sealed class QuotaEventRewardMasterInfo : IMasterDataKey
{
    [JsonPropertyName("id")] public string RewardId { get; init; } = "";
    [JsonPropertyName("group_id")] public int GroupId { get; init; }
    [JsonPropertyName("goal_count")] public int GoalCount { get; init; }
    [JsonPropertyName("item_ids")] public IReadOnlyList<string> ItemIds { get; init; } = [];
    [JsonPropertyName("item_counts")] public IReadOnlyList<int> ItemCounts { get; init; } = [];

    public string Key => RewardId;
}
