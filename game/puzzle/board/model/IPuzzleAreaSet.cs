namespace Brindlecourt;

/// <summary>All areas of one kind on a board.</summary>
public interface IPuzzleAreaSet
{
    bool IsWorking { get; }

    /// <summary>All cells that the areas cover.</summary>
    List<Vector2Int> GetPositions();

    /// <summary>The cells of the area that covers this one; none when no area does.</summary>
    List<Vector2Int> GetTargetPositions(Vector2Int position);

    bool InRange(Vector2Int position);

    /// <summary>Offers a hit on a cell; false when no area takes it.</summary>
    /// <param name="pieceInfo">What was matched there; none for a blast.</param>
    /// <param name="blastId">So that a blast hurts an area once; -1 for anything else.</param>
    bool DamageIfNeeded(Vector2Int position, PuzzlePieceInfo? pieceInfo, int blastId);
}
