namespace Brindlecourt;

/// <summary>Lies over another piece of its cell, which is free again when the block has taken enough hits.</summary>
public abstract class PuzzleBlockPiece : PuzzlePiece
{
    protected int _enduranceValue;

    private PuzzlePiece? _underPiece;

    /// <summary>Hits left. It drops below 0 when a hit was stronger than what was left.</summary>
    public int EnduranceValue => _enduranceValue;

    public PuzzlePiece? UnderPiece => _underPiece;

    public bool ShouldDeleteWhenDamage => _enduranceValue < 1;

    public override void ApplyInfo(PuzzlePieceInfo pieceInfo)
    {
        base.ApplyInfo(pieceInfo);
        _enduranceValue = pieceInfo.EnduranceValue;
    }

    public override void UpdateSortingOrder(int additionalOrder)
    {
        base.UpdateSortingOrder(additionalOrder + 1);
        _underPiece?.UpdateSortingOrder(0);
    }

    /// <summary>Puts a piece below the lowest block of the cell, in place of what lay there.</summary>
    public virtual void SetUnderPiece(PuzzlePiece? underPiece)
    {
        if (_underPiece is PuzzleBlockPiece underBlock)
        {
            underBlock.SetUnderPiece(underPiece);
            return;
        }

        _underPiece?.Object.Destroy();
        _underPiece = underPiece;
        if (underPiece != null)
        {
            underPiece.Object.SetParent(Object);
            underPiece.ResetLocalScaleAndPosition();
            underPiece.UpdateSortingOrder(0);
        }
    }

    /// <summary>Takes the piece out from under the block.</summary>
    public PuzzlePiece? ReleaseUnderPiece()
    {
        var underPiece = _underPiece;
        _underPiece = null;
        return underPiece;
    }

    /// <summary>The piece below all blocks. None when one of them, this one aside, does not let it match.</summary>
    /// <param name="shouldCheckMatchingBlockType">Whether this block has to let it match as well.</param>
    public PuzzlePiece? GetMostUnderPiece(bool shouldCheckMatchingBlockType)
    {
        var block = this;
        while (!shouldCheckMatchingBlockType || PuzzlePieceUtility.IsMatchingBlockType(block.PieceType))
        {
            if (block._underPiece is not PuzzleBlockPiece underBlock)
            {
                return block._underPiece;
            }

            block = underBlock;
            shouldCheckMatchingBlockType = true;
        }

        return null;
    }

    public MatchingPuzzlePiece? GetUnderMatchingPieceIfNeeded() => GetMostUnderPiece(true) as MatchingPuzzlePiece;

    public PuzzlePiece? GetOneColorEraserTargetPieceIfNeeded() =>
        GetMostUnderPiece(true) is IPuzzleOneColorEraserTarget and PuzzlePiece target ? target : null;

    /// <summary>A hit by the match of the piece below it.</summary>
    /// <param name="releaseAction">Runs only when this was the block's last hit.</param>
    public void DecreaseEnduranceValue(Action unlockAction, Action releaseAction, Action? callback) =>
        DecreaseEnduranceValue(1, true, true, unlockAction + (_enduranceValue < 2 ? releaseAction : null) + callback);

    public virtual void DecreaseEnduranceValue(int damage, bool shouldPlayAnimation, bool shouldPlayParticle, Action? callback)
    {
        _enduranceValue -= damage;
        callback?.Invoke();
    }
}
