using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>One thing that the inclusion pieces of a stage may hold, and how often.</summary>
public sealed class PuzzleInclusionPieceContentsInfo
{
    [JsonPropertyName("_contentsType")] public PuzzleInclusionPieceContentsType ContentsType { get; init; }
    [JsonPropertyName("_ratio")] public float Ratio { get; set; } = 1f;
}
