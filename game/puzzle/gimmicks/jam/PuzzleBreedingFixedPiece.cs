namespace Brindlecourt;

/// <summary>A spider that sits down on a piece where jam is left alone, and holds it until the piece matches.</summary>
public sealed class PuzzleBreedingFixedPiece : PuzzleBlockPiece
{
    private int _layerNo;

    public override void UpdateSortingOrder(int additionalOrder) => base.UpdateSortingOrder(_layerNo);

    /// <summary>So that neighbours which overlap a little always do it in the same order.</summary>
    public void SetLayerNo(int layerNo)
    {
        _layerNo = layerNo;
        UpdateSortingOrder(0);
    }

    public void PlayAppearAnimation(Action callback)
    {
        PuzzleProductionGenerator.Instance.PlayParticle(PuzzleParticleType.AppearBreedingFixedPieceParticle, Object.Position);
        PlayReaction(AnimationKey.APPEAR, callback + PlayIdleAnimation, canStopAnimation: false);
    }
}
