using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>How far the stages go, for each group of a trial.</summary>
public sealed class PuzzleMasterData : MasterData<PuzzleMasterInfo>;

/// <summary>The last stages of two groups of players.</summary>
public sealed class PuzzleMasterInfo : IMasterDataKey
{
    [JsonPropertyName("id")] public string Id { get; init; } = "";
    [JsonPropertyName("max_stage")] public int MaxStage { get; init; }
    [JsonPropertyName("max_stage_a")] public int MaxStageA { get; init; }
    [JsonPropertyName("max_stage_b")] public int MaxStageB { get; init; }
    [JsonPropertyName("group_a_ids")] public IReadOnlyList<int>? GroupAIds { get; init; }

    public string Key => Id;
}
