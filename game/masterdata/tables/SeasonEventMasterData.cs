using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>The seasons, in which cleared stages lead from level to level.</summary>
public sealed class SeasonEventMasterData : MasterData<SeasonEventMasterInfo>
{
    public SeasonEventMasterInfo? FindEvent(int currentUnixTime) => InfoList.FindCurrent(currentUnixTime);

    public bool ExistsByIapId(string iapId) => InfoList.Any(season => season.GoldTicketIapId == iapId);
}

/// <summary>A season and the groups of levels, points and treasures that it uses.</summary>
public sealed class SeasonEventMasterInfo : IMasterDataKey, IMasterDataPeriod
{
    [JsonPropertyName("event_id")] public string EventKey { get; init; } = "";
    [JsonPropertyName("title_key")] public string? TitleKey { get; init; }
    [JsonPropertyName("description_key")] public string? DescriptionKey { get; init; }
    [JsonPropertyName("started_at")] public int StartedAt { get; init; }
    [JsonPropertyName("finished_at")] public int FinishedAt { get; init; }
    [JsonPropertyName("reward_group_id")] public int RewardGroupId { get; init; }
    [JsonPropertyName("gold_ticket_iap_id")] public string GoldTicketIapId { get; init; } = "";
    [JsonPropertyName("point_group_id")] public int PointGroupId { get; init; }
    [JsonPropertyName("bonus_group_id")] public int BonusGroupId { get; init; }
    /// <summary>What a treasure costs above the last level; 0: there are none.</summary>
    [JsonPropertyName("required_bonus_score")] public int RequiredBonusScore { get; init; }

    public string Key => EventKey;

    /// <param name="surplus">The points above the last level.</param>
    public bool HasBonusTreasure(int surplus) => RequiredBonusScore > 0 && surplus >= RequiredBonusScore;
}
