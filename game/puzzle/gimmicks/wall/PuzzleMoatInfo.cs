/*
 * Ties a wall to the two cells it separates, worked out from a cell and a direction or read as
 * stored from JSON. EqualPosition compares the cells alone and leaves DirectionType out.
 */
using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>A wall on one side of a cell.</summary>
public sealed class PuzzleMoatInfo
{
    /// <summary>
    /// Lets the JSON serializer create an empty object and fill it through the init setters.
    /// </summary>
    public PuzzleMoatInfo()
    {
    }

    public PuzzleMoatInfo(Vector2Int slotPositionA, DirectionType directionType)
    {
        SlotPosition = slotPositionA;
        NeighborPosition = DirectionTypeUtility.GetAdvancedVector2Int(slotPositionA, directionType, 1);
        DirectionType = directionType;
    }

    [JsonPropertyName("_slotPositionA")] public Vector2Int SlotPosition { get; init; }
    /// <summary>
    /// Stored beside the direction and not recalculated on loading, so edited stage data must keep
    /// the two in agreement.
    /// </summary>
    [JsonPropertyName("_slotPositionB")] public Vector2Int NeighborPosition { get; init; }
    [JsonPropertyName("_directionType")] public DirectionType DirectionType { get; init; }

    /// <summary>Whether it stands between these two cells, in either order.</summary>
    public bool EqualPosition(Vector2Int slotPositionA, Vector2Int slotPositionB) =>
        (SlotPosition == slotPositionA && NeighborPosition == slotPositionB)
        || (SlotPosition == slotPositionB && NeighborPosition == slotPositionA);
}
