using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>Gifts for the number of days on which the player came.</summary>
public sealed class TotalLoginBonusRewardMasterData : MasterData<TotalLoginBonusRewardMasterInfo>
{
    public IEnumerable<TotalLoginBonusRewardMasterInfo> GetRewards(string bonusId) =>
        InfoList.Where(reward => reward.BonusId == bonusId);

    public TotalLoginBonusRewardMasterInfo? GetReward(string bonusId, int day) =>
        GetRewards(bonusId).FirstOrDefault(reward => reward.Day == day);

    /// <summary>The day after which the count begins anew; 0 for a bonus without rewards.</summary>
    public int GetMaxDay(string bonusId) => GetRewards(bonusId).Select(reward => reward.Day).DefaultIfEmpty().Max();
}

/// <summary>The gift of one such day.</summary>
public sealed class TotalLoginBonusRewardMasterInfo : IMasterDataKey
{
    [JsonPropertyName("reward_id")] public string? RewardId { get; init; }
    [JsonPropertyName("bonus_id")] public string? BonusId { get; init; }
    [JsonPropertyName("day")] public int Day { get; init; }
    [JsonPropertyName("item_ids")] public IReadOnlyList<string> ItemIds { get; init; } = [];
    [JsonPropertyName("item_counts")] public IReadOnlyList<int> ItemCounts { get; init; } = [];

    public string? Key => RewardId;
}
