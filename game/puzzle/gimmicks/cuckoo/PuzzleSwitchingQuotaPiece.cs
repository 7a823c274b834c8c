/*
 * Keeps the open state of a clock, which decides whether matches beside it and hits can reach it.
 * ApplyInfo sets the state, PuzzleSwitchingQuotaPieceSet flips it through PlayChangeAnimation, and
 * both go through Switch so that flag and sprite agree.
 */
namespace Brindlecourt;

/// <summary>A cuckoo clock. It opens and shuts turn by turn, and can be hit only while the cuckoo is out.</summary>
public sealed class PuzzleSwitchingQuotaPiece : PuzzleDamageablePiece, IPuzzleGoalPiece
{
    [FromTemplate] private Sprite _closeSprite = null!;
    [FromTemplate] private Sprite _openSprite = null!;

    public bool IsOpen { get; private set; }

    public override bool ShouldAffectedToAdjacentMatch => IsOpen;

    public override bool ShouldReceiveDamage => IsOpen;

    protected override bool _shouldDeleteAtMatch => true;

    protected override bool _shouldDeleteWhenDamage => true;

    /// <summary>With an endurance it begins open.</summary>
    public override void ApplyInfo(PuzzlePieceInfo pieceInfo)
    {
        base.ApplyInfo(pieceInfo);
        Switch(pieceInfo.EnduranceValue > 0);
    }

    public void PlayChangeAnimation(Action callback)
    {
        // The state flips before the animation starts, so the hit checks already give the new
        // answer while it plays. The idle animation starts before callback runs.
        Switch(!IsOpen);
        PuzzleProductionGenerator.Instance.PlayParticle(PuzzleParticleType.ChangeSwitchingQuotaPieceParticle, Object.Position);
        PlayAwaitedAnimation(AnimationKey.CHANGE, PlayIdleAnimation + callback);
    }

    protected override void OnDamage(int damage, bool shouldPlayParticle, bool isReceivedExplosion, bool isAllPieceEraser, Action? callback)
    {
        // The callback goes to the base class only when the goal path has not taken the hit.
        if (!LeaveForGoalIfNeeded(shouldPlayParticle, callback))
        {
            base.OnDamage(damage, shouldPlayParticle, isReceivedExplosion, isAllPieceEraser, callback);
        }
    }

    private void Switch(bool isOpen)
    {
        IsOpen = isOpen;
        _spriteRenderer.Sprite = isOpen ? _openSprite : _closeSprite;
    }
}
