namespace Brindlecourt;

/// <summary>A jelly with something in it that can be seen from the start. Everything takes a bite off it.</summary>
public sealed class PuzzleWeakPiece : AffectedToAdjacentMatchBlockPiece
{
    /// <summary>What is in it, in front of the jelly.</summary>
    [FromTemplate] private SpriteRenderer _additionalUnderPieceRenderer = null!;
    [FromTemplate] private PuzzleTypePieceSpriteUnit _pieceSpriteUnit = null!;

    public override void ApplyInfo(PuzzlePieceInfo pieceInfo)
    {
        _additionalUnderPieceRenderer.Masking = Masking.VisibleOutside;
        _additionalUnderPieceRenderer.Sprite = _pieceSpriteUnit.DefaultSprite;
        base.ApplyInfo(pieceInfo);
    }

    public override void UpdateSortingOrder(int additionalOrder)
    {
        base.UpdateSortingOrder(additionalOrder);
        PuzzlePieceUtility.UpdateSortingOrder(_additionalUnderPieceRenderer, _pieceType, additionalOrder + 2);
    }

    public override void SetUnderPiece(PuzzlePiece? underPiece)
    {
        base.SetUnderPiece(underPiece);
        UnderPiece?.Object.SetActive(false);
        _additionalUnderPieceRenderer.Sprite = _pieceSpriteUnit.GetSprite(underPiece);
        InitRenderer();
    }

    protected override int GetDamageAnimationKey() => _enduranceValue >= 1 ? AnimationKey.DAMAGE : AnimationKey.VANISH;
}
