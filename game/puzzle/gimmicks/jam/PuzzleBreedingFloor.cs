namespace Brindlecourt;

/// <summary>Spilled jam below a cell. One hit wipes it up, but it spreads when the player leaves it alone for a turn.</summary>
public sealed class PuzzleBreedingFloor : PuzzleFloor
{
    [FromTemplate] private List<Sprite> _floorSpriteList = [];

    public event Action<PuzzleBreedingFloor>? Deleted;

    protected override PuzzleSortingLayerType _floorLayer => PuzzleSortingLayerType.BreedingFloor1;

    protected override PuzzleParticleType _vanishHiddenFloorParticle => PuzzleParticleType.VanishBreedingFloorParticle;

    public void PlayBreedAnimation(Action callback)
    {
        PuzzleProductionGenerator.Instance.PlayParticle(PuzzleParticleType.BreedBreedingFloorParticle, Object.Position);
        PlayAnimation(AnimationKey.BREED, callback);
    }

    protected override void OnDelete() => Deleted?.Invoke(this);

    protected override void UpdateSprite(SpriteRenderer renderer, int enduranceValue) =>
        renderer.Sprite = enduranceValue >= 1 ? _floorSpriteList.GetAtRandom() : null;
}
