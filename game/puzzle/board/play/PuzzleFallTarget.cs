namespace Brindlecourt;

/// <summary>The cell that a piece falls into next.</summary>
/// <param name="WarpEntrance">The first warp on its way there; none for a plain fall.</param>
public readonly record struct PuzzleFallTarget(PuzzleSlot Slot, Vector2Int? WarpEntrance);
