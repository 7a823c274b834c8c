/*
 * Finds the rewards of a balloon event, either the whole group or the one of a single stage,
 * through a grouping by event id that is kept between calls.
 */
using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>What lies along the way of the balloon events.</summary>
public sealed class BalloonEventRewardMasterData : MasterData<BalloonEventRewardMasterInfo>
{
    /// <summary>
    /// Built on the first lookup and again only when InfoList is another list object; a change
    /// inside the same list goes unnoticed.
    /// </summary>
    private readonly MasterDataGroups<string, BalloonEventRewardMasterInfo> _groupCache = new(info => info.EventId);

    public IReadOnlyList<BalloonEventRewardMasterInfo> FindRewardGroup(string eventKey) => _groupCache.Find(InfoList, eventKey);

    /// <summary>
    /// Null when the event has no reward at that stage; of two rows for one stage, the first in the
    /// table wins.
    /// </summary>
    public BalloonEventRewardMasterInfo? FindReward(string eventKey, int stage) =>
        FindRewardGroup(eventKey).FirstOrDefault(reward => reward.Stage == stage);
}

/// <summary>The reward of one stage.</summary>
public sealed class BalloonEventRewardMasterInfo : IMasterDataKey
{
    [JsonPropertyName("reward_id")] public string RewardId { get; init; } = "";
    [JsonPropertyName("event_id")] public string EventId { get; init; } = "";
    [JsonPropertyName("stage")] public int Stage { get; init; }
    [JsonPropertyName("item_ids")] public IReadOnlyList<string> ItemIds { get; init; } = [];
    [JsonPropertyName("item_counts")] public IReadOnlyList<int> ItemCounts { get; init; } = [];

    public string Key => RewardId;
}
