namespace Brindlecourt;

/// <summary>A dust bunny, which lies over a piece and spreads to its neighbours.</summary>
public sealed class PuzzleBreedingPiece : AffectedToAdjacentMatchBlockPiece
{
    /// <summary>Room for the numbers and colours of the piece under it.</summary>
    private const int OrderOverUnderPiece = 4;

    // The same place in both lists is the same dust bunny.
    [FromTemplate] private List<Sprite> _enduranceValue1SpriteList = [];
    [FromTemplate] private List<Sprite> _enduranceValue2SpriteList = [];

    public override void Init(Action<ReuseBehaviour> releaseAction)
    {
        base.Init(releaseAction);
        var look = Chance.Range(0, _enduranceValue1SpriteList.Count);
        _spriteList = [_enduranceValue1SpriteList[look], _enduranceValue2SpriteList[look]];
    }

    public override void UpdateSortingOrder(int additionalOrder) => base.UpdateSortingOrder(OrderOverUnderPiece);

    /// <summary>It comes out of a bag.</summary>
    public void PlayAppearAnimation() => Play(AnimationKey.APPEAR, PuzzleParticleType.AppearBreedingPieceParticle, null);

    /// <summary>It has spread from a neighbour.</summary>
    public void PlayBreedAnimation(Action callback) => Play(AnimationKey.BREED, PuzzleParticleType.BreedBreedingPieceParticle, callback);

    protected override void PlayDamageAnimation(bool shouldPlayParticle, Action callback)
    {
        FinishAwaitedAnimation();
        base.PlayDamageAnimation(shouldPlayParticle, callback);
    }

    private void Play(int animationKey, PuzzleParticleType particleType, Action? callback)
    {
        PuzzleProductionGenerator.Instance.PlayParticle(particleType, Object.Position);
        PlayAwaitedAnimation(animationKey, PlayIdleAnimation + callback);
    }
}
