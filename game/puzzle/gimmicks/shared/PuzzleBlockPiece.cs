using static Brindlecourt.PuzzlePieceType;

namespace Brindlecourt;

/// <summary>
/// Lies over another piece of its cell, which may be a block too. Each hit takes one layer away, and with the last one the piece
/// below is free again.
/// </summary>
public abstract partial class PuzzleBlockPiece : PuzzlePiece, IReceiveDamagePuzzleObject
{
    /// <summary>Shows what the hit leaves, behind the animated look of before.</summary>
    [FromTemplate] protected SpriteRenderer _backRenderer = null!;

    /// <summary>The look with one hit left first.</summary>
    [FromTemplate] protected List<Sprite> _spriteList = [];

    protected int _enduranceValue;

    /// <summary>For blocks that hide what lies below: shows it as soon as the block breaks.</summary>
    [FromTemplate] private SpriteRenderer? _target;

    private PuzzlePiece? _underPiece;
    private Routine? _damageAnimation;
    private Action? _decreaseEnduranceValueCallback;

    /// <summary>Runs after each hit that it takes.</summary>
    public Action? DamagedAction { get; set; }

    /// <summary>Runs when it has broken.</summary>
    public Action<PuzzleBlockPiece>? DeletedAction { get; set; }

    /// <summary>Hits left. It drops below 0 when a hit was stronger than what was left.</summary>
    public int EnduranceValue => _enduranceValue;

    public PuzzlePiece? UnderPiece => _underPiece;

    public bool ShouldReceiveDamage => _enduranceValue > 0;

    public bool ShouldDeleteWhenDamage => _enduranceValue < 1;

    public override void ApplyInfo(PuzzlePieceInfo pieceInfo)
    {
        base.ApplyInfo(pieceInfo);
        _enduranceValue = pieceInfo.EnduranceValue;
        _damageAnimation = null;
        _decreaseEnduranceValueCallback = null;
        _backRenderer.Masking = Masking.VisibleOutside;
        if (_target != null)
        {
            _target.Masking = Masking.VisibleOutside;
            _target.IsEnabled = false;
            _target.Sprite = null;
        }

        InitRenderer();
    }

    public override void ResetState()
    {
        base.ResetState();
        if (IsAlive)
        {
            _spriteRenderer.Object.ResetInLocal();
        }
    }

    /// <summary>Takes what lies under it along.</summary>
    public override void Release()
    {
        ReleaseUnderPiece()?.Release();
        base.Release();
    }

    public override void UpdateSortingOrder(int additionalOrder)
    {
        base.UpdateSortingOrder(additionalOrder + 1);
        PuzzlePieceUtility.UpdateSortingOrder(_backRenderer, _pieceType, additionalOrder);
        _underPiece?.UpdateSortingOrder(0);
    }

    /// <summary>Puts a piece below the lowest block of the cell, in place of what lay there.</summary>
    public virtual void SetUnderPiece(PuzzlePiece? underPiece)
    {
        _target?.Sprite = null;
        if (_underPiece is PuzzleBlockPiece underBlock)
        {
            underBlock.SetUnderPiece(underPiece);
            return;
        }

        _underPiece?.Object.Destroy();
        _underPiece = underPiece;
        if (underPiece == null)
        {
            return;
        }

        underPiece.MoveInto(Object);
        underPiece.ResetLocalScaleAndPosition();
        underPiece.UpdateSortingOrder(0);
        _target?.Sprite = GetPreview(underPiece);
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

    protected void InitRenderer()
    {
        _backRenderer.IsEnabled = false;
        PuzzlePieceUtility.ShowEndurance(_spriteRenderer, _spriteList, _enduranceValue);
        PlayIdleAnimation();
    }

    private static Sprite? GetPreview(PuzzlePiece underPiece) => underPiece switch
    {
        PuzzleOneColorEraser => CommonSpriteProvider.Instance.GetBenefitsSprite(PuzzleContinueBenefitsType.OneColorEraser),
        PuzzleBomb bomb => CommonSpriteProvider.Instance.GetBombSprite(bomb.BombType),
        PuzzleBasicPiece basicPiece => CommonSpriteProvider.Instance.GetBasicPieceSprite(basicPiece.MatchingPieceType),
        { PieceType: ObstaclePiece } => CommonSpriteProvider.Instance.ObstaclePieceSprite,
        _ => null,
    };
}
