namespace Brindlecourt;

/// <summary>
/// A stone. Matches beside it do nothing until something stronger has cracked it; then it shows what is in it, and they break it.
/// </summary>
public sealed class PuzzleHardPiece : AffectedToAdjacentMatchBlockPiece
{
    /// <summary>The cracked stone with each thing that can be in it.</summary>
    [FromTemplate] private PuzzleTypePieceSpriteUnit _pieceSpriteUnit = null!;

    public override bool ShouldAffectedToAdjacentMatch => _enduranceValue == 1;

    public override void ApplyInfo(PuzzlePieceInfo pieceInfo)
    {
        _spriteList[0] = _pieceSpriteUnit.DefaultSprite;
        base.ApplyInfo(pieceInfo);
    }

    public override void SetUnderPiece(PuzzlePiece? underPiece)
    {
        base.SetUnderPiece(underPiece);
        UnderPiece?.Object.SetActive(false);
        _spriteList[0] = _pieceSpriteUnit.GetSprite(underPiece);
        InitRenderer();
    }

    protected override int GetDamageAnimationKey() => _enduranceValue >= 1 ? AnimationKey.DAMAGE : AnimationKey.VANISH;
}
