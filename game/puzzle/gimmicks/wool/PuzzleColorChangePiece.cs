/*
 * Keeps a ball of wool in one of two states, told apart by IsChanged. While it is false, the ball
 * refuses damage, and a coloured match beside it runs Change, which shows the dye and sets the
 * flag when the animation ends. Once it is true, the damage and deletion properties open up, and a
 * neighbouring match of the same colour goes to the base class. OnDamage first tries to send the
 * ball to the goal.
 */
namespace Brindlecourt;

/// <summary>
/// A ball of white wool that nothing hurts. The first match beside it dyes it; then a match of that colour, or any other hit,
/// collects it.
/// </summary>
public sealed class PuzzleColorChangePiece : PuzzleDamageablePiece, IPuzzleGoalPiece
{
    [FromTemplate] private SpriteRenderer _colorSpriteRenderer = null!;
    [FromTemplate] private PuzzleColorPieceSpriteUnit _colorPieceSpriteUnit = null!;

    public bool IsChanged { get; private set; }

    /// <summary>Means nothing until it is dyed.</summary>
    public MatchingPuzzlePieceType MatchingPieceType { get; private set; }

    /// <summary>The dye, which is drawn over the wool.</summary>
    public Sprite? CurrentColorSprite => _colorSpriteRenderer.Sprite;

    public override bool ShouldReceiveDamage => IsChanged;

    protected override bool _shouldDeleteAtMatch => IsChanged;

    protected override bool _shouldDeleteWhenDamage => IsChanged;

    public override void ApplyInfo(PuzzlePieceInfo pieceInfo)
    {
        base.ApplyInfo(pieceInfo);
        // Makes the piece white again whatever it showed before. MatchingPieceType may keep an old
        // colour, as OnMatchAtAdjacent compares it only after dyeing.
        IsChanged = false;
        _colorSpriteRenderer.Masking = Masking.VisibleOutside;
        _colorSpriteRenderer.Sprite = null;
    }

    public override void UpdateSortingOrder(int additionalOrder)
    {
        base.UpdateSortingOrder(additionalOrder);
        // One above the wool, or the dye could be hidden by it. It is taken from the wool's order
        // after the base call has set that.
        _colorSpriteRenderer.SortingOrder = _spriteRenderer.SortingOrder + 1;
    }

    public override void UpdateSortingOrder(PuzzleSortingLayerType sortingLayerType, int additionalOrder)
    {
        base.UpdateSortingOrder(sortingLayerType, additionalOrder);
        _colorSpriteRenderer.SortingOrder = _spriteRenderer.SortingOrder + 1;
    }

    /// <summary>
    /// Say red matches beside a white ball: it turns red. A blue match then only unlocks, and the
    /// next red one collects it. A match without colour, or a null info, neither dyes nor collects.
    /// </summary>
    public override void OnMatchAtAdjacent(PuzzlePieceInfo? pieceInfo, Action? unlockAction, Action? deletePieceAction)
    {
        if (pieceInfo?.Color is { } color && !IsChanged)
        {
            Change(color, unlockAction);
        }
        else if (IsChanged && pieceInfo?.Color == MatchingPieceType)
        {
            base.OnMatchAtAdjacent(pieceInfo, unlockAction, deletePieceAction);
        }
        else
        {
            // Nothing happens to the ball, yet the caller still has to get its unlock.
            unlockAction?.Invoke();
        }
    }

    protected override void OnDamage(int damage, bool shouldPlayParticle, bool isReceivedExplosion, bool isAllPieceEraser, Action? callback)
    {
        // When the ball leaves for the goal, that path has received the callback, so the base
        // damage must not run as well.
        if (!LeaveForGoalIfNeeded(shouldPlayParticle, callback))
        {
            base.OnDamage(damage, shouldPlayParticle, isReceivedExplosion, isAllPieceEraser, callback);
        }
    }

    protected override void ChangeAlpha(float alpha)
    {
        base.ChangeAlpha(alpha);
        _colorSpriteRenderer.Alpha = alpha;
    }

    private void Change(MatchingPuzzlePieceType color, Action? callback)
    {
        MatchingPieceType = color;
        _colorSpriteRenderer.Sprite = _colorPieceSpriteUnit.GetSprite(color);
        PuzzleProductionGenerator.Instance.PlayParticle(PuzzleParticleType.ChangeColorChangePieceParticle, Object.Position, color);
        PlayAwaitedAnimation(AnimationKey.CHANGE, () =>
        {
            // Set only now, so the ball can't be damaged while the dye is still spreading.
            IsChanged = true;
            callback?.Invoke();
        });
    }
}
