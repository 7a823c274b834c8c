using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>How many pieces of a kind may be on the board at once.</summary>
public sealed class PuzzlePieceMaxPopNumInfo
{
    [JsonPropertyName("_pieceType")] public PuzzleSpwanPieceType PieceType { get; init; }
    [JsonPropertyName("_maxPopNum")] public int MaxPopNum { get; init; } = 1;
}
