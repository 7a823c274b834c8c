using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>What the inclusion pieces of a stage may hold.</summary>
public sealed class PuzzleInclusionPieceContentsSetting
{
    [JsonPropertyName("_infoList")] public List<PuzzleInclusionPieceContentsInfo> InfoList { get; init; } = [new()];
}
