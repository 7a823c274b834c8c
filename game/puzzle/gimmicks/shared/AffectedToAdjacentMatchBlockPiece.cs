/*
 * Lets a match in a neighbouring cell lower the block's endurance, as long as some is left.
 */
namespace Brindlecourt;

/// <summary>A block that is also hit by matches beside it.</summary>
public abstract class AffectedToAdjacentMatchBlockPiece : PuzzleBlockPiece, IAffectedToAdjacentMatchPuzzleObject
{
    public virtual bool ShouldAffectedToAdjacentMatch => _enduranceValue > 0;

    public virtual void OnMatchAtAdjacent(PuzzlePieceInfo? pieceInfo, Action? unlockAction, Action? deletePieceAction) =>
        DecreaseEnduranceValue(unlockAction, deletePieceAction);

    /// <summary>
    /// True tells the match processor that the damage under way was called off and a new hit may
    /// begin.
    /// </summary>
    public override bool CancelAffectIfNeeded()
    {
        if (!ShouldAffectedToAdjacentMatch)
        {
            return false;
        }

        CancelDecreaseEnduranceValue();
        return true;
    }
}
