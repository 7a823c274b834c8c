/*
 * Walks over the slots of a stage and yields a line of text for each leftover lock or misplaced
 * piece, then searches the whole world for pieces that no slot holds. The lines are made only
 * while the caller reads them, so the board must not change in between.
 */
namespace Brindlecourt.Stages;

/// <summary>Looks for what must never be left over on a board that has come to rest.</summary>
public static class BoardCheck
{
    private const float Tolerance = 0.001f;

    /// <summary>A line for each thing that is wrong.</summary>
    public static IEnumerable<string> FindProblems(PuzzleStage stage)
    {
        var slots = new List<PuzzleSlot>();
        stage.SlotSet.Object.GetAllBelow(slots);
        foreach (var slot in slots)
        {
            if (PuzzleSlotUtility.IsTemporaryLock(slot))
            {
                yield return $"{slot.Position} is still locked for {slot.CurrentLockType}.";
            }

            if (slot.Piece is { } piece && FindProblem(slot, piece) is { } problem)
            {
                yield return $"{piece.PieceType} at {slot.Position} {problem}";
            }
        }

        // Collects from GetAllPiece and not from Piece, since a slot can give several pieces.
        var inCells = slots.SelectMany(PuzzleSlotUtility.GetAllPiece).ToHashSet();
        foreach (var lost in World.FindAll<PuzzlePiece>().Where(piece => !inCells.Contains(piece)))
        {
            yield return $"{lost.PieceType} is in no cell.";
        }
    }

    private static string? FindProblem(PuzzleSlot slot, PuzzlePiece piece)
    {
        var target = piece.Object;
        // The first case that fits wins, so a piece gets one line at most. A landing piece may
        // still be off its middle.
        return !target.IsActive && !slot.IsLockedFor(PuzzleSlotLockType.AllPieceEraserArea) ? "is hidden."
            : target.Parent != slot.Object ? $"hangs below {target.Parent}."
            : target.LocalPosition.Length() > Tolerance && !piece.IsLanding ? "is not in the middle."
            : piece.Alpha < 1f ? "is not quite there."
            : piece.IsMoving ? "thinks that it moves."
            : null;
    }
}
