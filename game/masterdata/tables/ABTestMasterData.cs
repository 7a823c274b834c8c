using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>Trials that only a part of the players takes part in.</summary>
public sealed class ABTestMasterData : MasterData<ABTestMasterInfo>;

/// <summary>A trial: who is in it, for how long, and what it changes.</summary>
public sealed class ABTestMasterInfo : IMasterDataKey
{
    [JsonPropertyName("id")] public string TestId { get; init; } = "";
    /// <summary>Players who registered from then on and before the next time.</summary>
    [JsonPropertyName("registered_from")] public int RegisteredFrom { get; init; }
    [JsonPropertyName("registered_to")] public int RegisteredTo { get; init; }
    [JsonPropertyName("finished_at")] public int FinishedAt { get; init; }
    [JsonPropertyName("group_count")] public int GroupCount { get; init; }
    /// <summary>From 1 to the number of groups.</summary>
    [JsonPropertyName("user_id_group")] public int UserIdGroup { get; init; }
    [JsonPropertyName("test_type_flag")] public ABTestType TestType { get; init; }

    public string Key => TestId;
}
