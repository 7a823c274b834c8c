using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>A block of two by two cells that throws seals onto the board at each hit.</summary>
public sealed class PuzzleSealedPieceProductionAreaInfo
{
    /// <summary>The lower left cell.</summary>
    [JsonPropertyName("_pos")] public Vector2Int Position { get; init; }
    [JsonPropertyName("_ed")] public int EnduranceValue { get; init; }

    /// <summary>The endurance of the sealed pieces that it makes.</summary>
    [JsonPropertyName("_ped")] public int PieceEnduranceValue { get; init; }

    public List<Vector2Int> GetPositionList() => CellBlock.Square(Position);
}
