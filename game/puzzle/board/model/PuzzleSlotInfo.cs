using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>One cell of a stage: its kind and what lies in it at the start.</summary>
public sealed class PuzzleSlotInfo
{
    public PuzzleSlotInfo()
    {
    }

    public PuzzleSlotInfo(PuzzleSlotType slotType, Vector2Int position, PuzzlePieceType pieceType)
    {
        SlotType = slotType;
        Position = position;
        PieceInfoSet.Init(new PuzzlePieceInfo(pieceType));
    }

    /// <summary>Describes a cell of the board with its top piece.</summary>
    public PuzzleSlotInfo(PuzzleSlot slot)
    {
        SlotType = slot.SlotType;
        Position = slot.Position;
        PieceInfoSet.Init(new PuzzlePieceInfo(slot.Piece));
    }

    [JsonPropertyName("_slotType")] public PuzzleSlotType SlotType { get; set; }
    [JsonPropertyName("_position")] public Vector2Int Position { get; init; }
    [JsonPropertyName("_pieceInfoSet")] public PuzzlePieceInfoSet PieceInfoSet { get; init; } = new();

    /// <summary>The cell that this one leads to or comes from; (-1, -1) for none.</summary>
    [JsonPropertyName("_relatedPosition")] public Vector2Int RelatedPosition { get; set; } = new(-1, -1);

    /// <summary>Progress, endurance or colour of a special cell.</summary>
    [JsonPropertyName("_intValue")] public int IntValue { get; set; }
}
