using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>How often a kind of piece falls in.</summary>
public sealed class PuzzlePieceSpawnRatioInfo
{
    [JsonPropertyName("_pieceType")] public PuzzleSpwanPieceType PieceType { get; init; }
    [JsonPropertyName("_ratio")] public float Ratio { get; init; } = 1f;
}
