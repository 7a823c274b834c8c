/*
 * Carries a mouse through its run and decides which hits catch it. The set calls
 * PlayChangeAnimation at one turn end, and at a later one moves the piece to its new mat, calls
 * PlayDisappearAnimation and then PlayAppearAnimation. ShouldNextMove links these steps: it tells
 * the set which mice run, and changes the idle loop. Matches are filtered by colour, while
 * OnDamage first tries to send the mouse to a goal.
 */
namespace Brindlecourt;

/// <summary>A mouse on its mat. A match of its colour beside it catches it, and so does any other hit.</summary>
public sealed class PuzzleAutoMovePiece : PuzzleDamageablePiece, IPuzzleGoalPiece
{
    // Counted by the clock, for a mouse that is caught meanwhile never ends its animation.
    private const float DisappearSeconds = 0.417f;
    private const float AppearSeconds = 0.5f;

    [FromTemplate] private PuzzleColorPieceSpriteUnit _colorPieceSpriteUnit = null!;

    public MatchingPuzzlePieceType MatchingPieceType { get; private set; }

    /// <summary>It has got ready, and runs to another mat when this turn ends.</summary>
    public bool ShouldNextMove { get; private set; }

    protected override bool _shouldDeleteAtMatch => true;

    protected override bool _shouldDeleteWhenDamage => true;

    public override void ApplyInfo(PuzzlePieceInfo pieceInfo)
    {
        base.ApplyInfo(pieceInfo);
        ShouldNextMove = false;
        MatchingPieceType = pieceInfo.MatchingPieceType;
        _spriteRenderer.Sprite = _colorPieceSpriteUnit.GetSprite(MatchingPieceType);
        PlayIdleAnimation();
    }

    /// <summary>
    /// While the mouse is ready, a request for IDLE plays IDLE_2, and other keys pass unchanged, so
    /// callers need not know the state.
    /// </summary>
    public override void PlayLoopAnimation(int animationKey) =>
        base.PlayLoopAnimation(animationKey == AnimationKey.IDLE && ShouldNextMove ? AnimationKey.IDLE_2 : animationKey);

    public override void OnMatchAtAdjacent(PuzzlePieceInfo? pieceInfo, Action? unlockAction, Action? deletePieceAction)
    {
        // Without a piece info the comparison is false, so the mouse stays and only the cell's
        // unlock runs.
        if (pieceInfo?.Color == MatchingPieceType)
        {
            base.OnMatchAtAdjacent(pieceInfo, unlockAction, deletePieceAction);
        }
        else
        {
            unlockAction?.Invoke();
        }
    }

    public void PlayChangeAnimation()
    {
        ShouldNextMove = true;
        PlayIdleAnimation();
        PlayDisappearVanishParticle();
    }

    public void PlayDisappearAnimation(Action callback)
    {
        PlayAnimation(AnimationKey.DISAPPEAR, canStopAnimation: true);
        PlayDisappearVanishParticle();
        // The set waits for this callback from every runner before any mouse appears, so a lost
        // one would hold up the turn.
        Object.CallAfter(DisappearSeconds, callback);
    }

    public void PlayAppearAnimation(Action callback)
    {
        // Cleared before idling again, so the mouse must get ready anew before its next run.
        ShouldNextMove = false;
        PlayAnimation(AnimationKey.APPEAR, PlayIdleAnimation, canStopAnimation: true);
        Object.CallAfter(AppearSeconds, callback);
    }

    protected override void OnDamage(int damage, bool shouldPlayParticle, bool isReceivedExplosion, bool isAllPieceEraser, Action? callback)
    {
        // On true the callback has already been handed over, and the base call is skipped so that
        // one hit is not handled twice.
        if (!LeaveForGoalIfNeeded(shouldPlayParticle, callback))
        {
            base.OnDamage(damage, shouldPlayParticle, isReceivedExplosion, isAllPieceEraser, callback);
        }
    }

    private void PlayDisappearVanishParticle() =>
        PuzzleProductionGenerator.Instance.PlayParticle(PuzzleParticleType.DisappearAutoMovePieceParticle, Object.Position, MatchingPieceType);
}
