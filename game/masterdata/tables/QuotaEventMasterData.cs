/*
 * Finds the quota event that is running and derives the paths of its screens from its goal.
 * FindEvent picks a row by time, and that row's GoalType then decides which set of templates its
 * path properties name. ClearCount has a set of its own, while the other goals share the plain
 * one.
 */
using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>The quota events: orders that every cleared stage helps to fill.</summary>
public sealed class QuotaEventMasterData : MasterData<QuotaEventMasterInfo>
{
    /// <summary>
    /// The start belongs to the period and the end does not, so an event may begin in the very
    /// second in which another ends. Null when none is running.
    /// </summary>
    public QuotaEventMasterInfo? FindEvent(int currentUnixTime) => InfoList.FindCurrent(currentUnixTime);
}

/// <summary>A quota event. One that counts clears has screens of its own.</summary>
public sealed class QuotaEventMasterInfo : IMasterDataKey, IMasterDataPeriod
{
    [JsonPropertyName("event_id")] public string EventKey { get; init; } = "";
    [JsonPropertyName("title_key")] public string TitleKey { get; init; } = "";
    [JsonPropertyName("description_key")] public string DescriptionKey { get; init; } = "";
    [JsonPropertyName("clear_key")] public string ClearTextKey { get; init; } = "";
    [JsonPropertyName("started_at")] public int StartedAt { get; init; }
    [JsonPropertyName("finished_at")] public int FinishedAt { get; init; }
    [JsonPropertyName("reward_group_id")] public int RewardGroupId { get; init; }
    [JsonPropertyName("goal_type_flag")] public QuotaEventGoalType GoalType { get; init; }

    public string Key => EventKey;

    public bool NeedClearAnimation => GoalType == QuotaEventGoalType.ClearCount;
    public string EventButtonTemplatePath => TemplatePath("QuotaEventButton");
    public string EventProgressTemplatePath => TemplatePath("QuotaEventProgressAnimation");
    public string EventStartWindowTemplatePath => TemplatePath("QuotaEventStartWindow");
    public string EventWindowTemplatePath => TemplatePath("QuotaEventWindow");
    public string EventClearWindowTemplatePath => TemplatePath("QuotaEventClearWindow");

    /// <summary>
    /// For ClearCount, "QuotaEventWindow" gives "Prefab/QuotaEvent/QuotaEventWindowClearCount"; for
    /// Bomb it gives the same path without the suffix.
    /// </summary>
    private string TemplatePath(string name) =>
        $"Prefab/QuotaEvent/{name}{(GoalType == QuotaEventGoalType.ClearCount ? "ClearCount" : "")}";
}
