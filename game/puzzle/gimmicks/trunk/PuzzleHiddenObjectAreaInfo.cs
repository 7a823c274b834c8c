using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>A closed block of two by two cells that keeps hidden objects out of play until it is opened.</summary>
public sealed class PuzzleHiddenObjectAreaInfo
{
    /// <summary>The lower left cell.</summary>
    [JsonPropertyName("_position")] public Vector2Int Position { get; init; }

    /// <summary>The step at which it starts, 1 to 3.</summary>
    [JsonPropertyName("_progress")] public int Progress { get; init; }

    /// <summary>The cells that it keeps closed; none for an area without a place, whose cell is the largest number.</summary>
    public List<Vector2Int> GetTargetSlotPositionList() => Position.X == int.MaxValue || Position.Y == int.MaxValue
        ? []
        : CellBlock.Square(Position);

    /// <summary>Where the middle of its cells stands in the world.</summary>
    public Vector2 GetCenterPosition(PuzzleSlotSet slotSet) =>
        (slotSet.SlotPositionToWorldPosition(Position)
            + slotSet.SlotPositionToWorldPosition(new Vector2Int(Position.X + 1, Position.Y + 1))) / 2f;
}
