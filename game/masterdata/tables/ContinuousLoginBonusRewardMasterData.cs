using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>Gifts for coming day after day.</summary>
public sealed class ContinuousLoginBonusRewardMasterData : MasterData<ContinuousLoginBonusRewardMasterInfo>
{
    public IEnumerable<ContinuousLoginBonusRewardMasterInfo> GetRewards(string bonusId) =>
        InfoList.Where(reward => reward.BonusId == bonusId);
}

/// <summary>A gift that can be drawn on one day of the row.</summary>
public sealed class ContinuousLoginBonusRewardMasterInfo : IMasterDataKey
{
    [JsonPropertyName("reward_id")] public string? RewardId { get; init; }
    [JsonPropertyName("bonus_id")] public string? BonusId { get; init; }
    /// <summary>The day, from 1.</summary>
    [JsonPropertyName("count")] public int Count { get; init; }
    [JsonPropertyName("weight")] public int Weight { get; init; }
    [JsonPropertyName("item_ids")] public IReadOnlyList<string> ItemIds { get; init; } = [];
    [JsonPropertyName("item_counts")] public IReadOnlyList<int> ItemCounts { get; init; } = [];

    public string? Key => RewardId;
}
