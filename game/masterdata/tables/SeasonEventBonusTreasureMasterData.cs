/*
 * Hands out the bonus treasures of a season by group: the table's rows are grouped by GroupId, and
 * callers ask for one group's list.
 */
using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>What can be found above the last level of a season.</summary>
public sealed class SeasonEventBonusTreasureMasterData : MasterData<SeasonEventBonusTreasureMasterInfo>
{
    /// <summary>
    /// The selector decides which number FindRewards is asked with; it has to stay GroupId, as the
    /// row's own Key is a string id.
    /// </summary>
    private readonly MasterDataGroups<int, SeasonEventBonusTreasureMasterInfo> _groupTable = new(info => info.GroupId);

    public IReadOnlyList<SeasonEventBonusTreasureMasterInfo> FindRewards(int groupId) => _groupTable.Find(InfoList, groupId);
}

/// <summary>A treasure.</summary>
public sealed class SeasonEventBonusTreasureMasterInfo : IMasterDataKey
{
    [JsonPropertyName("id")] public string Key { get; init; } = "";
    [JsonPropertyName("group_id")] public int GroupId { get; init; }
    [JsonPropertyName("item_id")] public string ItemId { get; init; } = "";
    [JsonPropertyName("item_count")] public int ItemCount { get; init; }
}
