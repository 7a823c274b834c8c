/*
 * Maps a player's season points to levels and their rewards. FindRewards fetches one group's
 * levels, and the other lookups search that list, so they return null, or 0 for the level number,
 * when the group is empty. Finding the current and the next level relies on RequiredPoint rising
 * within a group in table order.
 */
using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>The levels of the seasons, for each season in ascending order.</summary>
public sealed class SeasonEventRewardMasterData : MasterData<SeasonEventRewardMasterInfo>
{
    private readonly MasterDataGroups<int, SeasonEventRewardMasterInfo> _groupedTables = new(info => info.GroupId);

    /// <returns>Null for a group without levels.</returns>
    public IReadOnlyList<SeasonEventRewardMasterInfo>? FindRewards(int groupId) =>
        _groupedTables.Find(InfoList, groupId) is { Count: > 0 } levels ? levels : null;

    /// <summary>
    /// Takes the last level whose threshold is reached. With thresholds 10, 30 and 60, 30 points
    /// give the second level and 5 points give null. Rows out of order would give a wrong level.
    /// </summary>
    public SeasonEventRewardMasterInfo? FindCurrentLevel(int point, int groupId) =>
        FindRewards(groupId)?.LastOrDefault(level => level.RequiredPoint <= point);

    /// <summary>
    /// The strict comparison complements FindCurrentLevel: with the same thresholds, 30 points lead
    /// to the level at 60, and 60 points to null, as nothing is left to reach.
    /// </summary>
    public SeasonEventRewardMasterInfo? FindNextLevel(int point, int groupId) =>
        FindRewards(groupId)?.FirstOrDefault(level => point < level.RequiredPoint);

    /// <summary>
    /// 0 stands for no level reached as well as for a group without levels.
    /// </summary>
    public int FindLevelFromPoint(int point, int groupId) => FindCurrentLevel(point, groupId)?.Level ?? 0;

    public SeasonEventRewardMasterInfo? Find(int level, int groupId) =>
        FindRewards(groupId)?.FirstOrDefault(info => info.Level == level);
}

/// <summary>A level with one reward for everybody and one for holders of the gold ticket.</summary>
public sealed class SeasonEventRewardMasterInfo : IMasterDataKey
{
    [JsonPropertyName("id")] public string Key { get; init; } = "";
    [JsonPropertyName("group_id")] public int GroupId { get; init; }
    [JsonPropertyName("level")] public int Level { get; init; }
    [JsonPropertyName("required_point")] public int RequiredPoint { get; init; }
    [JsonPropertyName("_icon_id_")] public SeasonEventLevelIconType IconId { get; init; }
    /// <summary>Shown in place of the first item, unless none.</summary>
    [JsonPropertyName("free_present_icon")] public PresentBoxIconType FreePresentIcon { get; init; }
    [JsonPropertyName("free_item_ids")] public IReadOnlyList<string> FreeItemIds { get; init; } = [];
    [JsonPropertyName("free_item_counts")] public IReadOnlyList<int> FreeItemCounts { get; init; } = [];
    [JsonPropertyName("paid_present_icon")] public PresentBoxIconType PaidPresentIcon { get; init; }
    [JsonPropertyName("paid_item_ids")] public IReadOnlyList<string> PaidItemIds { get; init; } = [];
    [JsonPropertyName("paid_item_counts")] public IReadOnlyList<int> PaidItemCounts { get; init; } = [];

    public bool HasMultipleFreeItem => FreeItemIds.Count > 1;
    public bool HasMultiplePaidItem => PaidItemIds.Count > 1;
}
