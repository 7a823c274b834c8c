namespace Brindlecourt;

/// <summary>
/// A lantern of coloured panes. A match beside it takes the pane of its colour, any other hit one at random; each pane counts, and
/// after the last one the lantern goes.
/// </summary>
public sealed class PuzzleColorErasePiece : PuzzleDamageablePiece
{
    [FromTemplate] private SpriteRenderer _middleRenderer = null!;
    [FromTemplate] private PuzzleColorErasePiecePartsSet _sixPartsSet = null!;
    [FromTemplate] private PuzzleColorErasePiecePartsSet _fivePartsSet = null!;
    [FromTemplate] private PuzzleColorErasePiecePartsSet _fourPartsSet = null!;

    private PuzzleColorErasePiecePartsSet? _currentSet;

    protected override bool _shouldDeleteAtMatch => _currentSet!.GetValidPartsNum() == 1;

    protected override bool _shouldDeleteWhenDamage => !_isActive;

    public override void ApplyInfo(PuzzlePieceInfo pieceInfo)
    {
        base.ApplyInfo(pieceInfo);
        _currentSet?.Object.SetActive(false);
        _currentSet = pieceInfo.EnduranceValue switch
        {
            6 => _sixPartsSet,
            5 => _fivePartsSet,
            _ => _fourPartsSet,
        };
        _currentSet.Init();
    }

    /// <summary>All of it stays in the band of its row, below the blocks that may cover it.</summary>
    public override void UpdateSortingOrder(int additionalOrder)
    {
        base.UpdateSortingOrder(0);
        _currentSet!.UpdateSortingOrder(_spriteRenderer.SortingOrder + 1);
        _middleRenderer.SortingOrder = _spriteRenderer.SortingOrder + 2;
    }

    /// <summary>Whether it still has a pane of the colour.</summary>
    public bool IsTarget(MatchingPuzzlePieceType colorType) => _currentSet!.GetParts(colorType) is { IsValid: true };

    public override void OnMatchAtAdjacent(PuzzlePieceInfo? pieceInfo, Action? unlockAction, Action? deletePieceAction)
    {
        // An eraser that clears crates tells of no colour.
        var isHit = pieceInfo != null && PuzzlePieceUtility.IsColorPieceType(pieceInfo.PieceType)
            && _currentSet!.VanishIfNeeded(pieceInfo.MatchingPieceType);
        if (isHit && _currentSet!.GetValidPartsNum() == 0)
        {
            React(unlockAction + deletePieceAction);
            return;
        }

        // At once: another colour of the same move may be waiting.
        unlockAction?.Invoke();
        if (isHit)
        {
            React(null);
        }
    }

    protected override void OnDamage(
        int damage, bool shouldPlayParticle, bool isReceivedExplosion, bool isAllPieceEraser, Action? callback)
    {
        _currentSet!.VanishPartsAtRandom(damage);
        React(callback);
    }

    private void React(Action? callback)
    {
        // Before it says that it has to go, or the hit that is cut short here would take it away as well.
        FinishAwaitedAnimation();
        _isActive = _currentSet!.GetValidPartsNum() > 0;
        PuzzleProductionGenerator.Instance.PlayParticle(
            _isActive ? PuzzleParticleType.DamageColorErasePieceParticle : PuzzleParticleType.VanishColorErasePieceParticle, Object.Position);
        PlayAwaitedAnimation(_isActive ? AnimationKey.DAMAGE : AnimationKey.VANISH, PlayIdleAnimation + callback);
    }
}
