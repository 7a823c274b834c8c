/*
 * Draws a cloth floor with a random sprite for its remaining endurance and raises Deleted when it
 * goes, by which a PuzzleHiddenObject strikes it off its list of covers.
 */
namespace Brindlecourt;

/// <summary>One to three layers of cloth over a cell. Something may be lost under them.</summary>
public sealed class PuzzleHiddenFloor : PuzzleFloor
{
    [FromTemplate] private List<Sprite> _floor1SpriteList = [];
    [FromTemplate] private List<Sprite> _floor2SpriteList = [];
    [FromTemplate] private List<Sprite> _floor3SpriteList = [];

    public event Action<PuzzleHiddenFloor>? Deleted;

    protected override PuzzleSortingLayerType _floorLayer => PuzzleSortingLayerType.HideFloor1;

    protected override PuzzleParticleType _vanishHiddenFloorParticle => PuzzleParticleType.VanishHiddenFloorParticle;

    /// <summary>For a floor that is laid during the game.</summary>
    public void Appear(float delay, Action callback)
    {
        // Stays unseen until the delay is over, so that floors laid together can show up one after
        // another. The callback goes to the animation, not to the delay.
        CurrentRenderer.IsEnabled = false;
        StartRoutine(this.DelayMethod(delay, () =>
        {
            CurrentRenderer.IsEnabled = true;
            PlayAnimation(AnimationKey.APPEAR, callback);
        }));
    }

    protected override void OnDelete() => Deleted?.Invoke(this);

    /// <summary>
    /// Any endurance outside 1 to 3, such as 0, leaves the renderer without a sprite.
    /// </summary>
    protected override void UpdateSprite(SpriteRenderer renderer, int enduranceValue) => renderer.Sprite = enduranceValue switch
    {
        1 => _floor1SpriteList.GetAtRandom(),
        2 => _floor2SpriteList.GetAtRandom(),
        3 => _floor3SpriteList.GetAtRandom(),
        _ => null,
    };
}
