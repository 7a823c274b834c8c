/*
 * Shows the two scenes of the sun, its rise and its outbreak, each as a particle effect together
 * with an animation. It touches no cell itself; the clearing is the work of a PuzzleBlast that is
 * played for it.
 */
namespace Brindlecourt;

/// <summary>The sun that rises where two erasers meet. Its light clears the whole board.</summary>
public sealed class PuzzleAllPieceEraser : Behaviour
{
    public const string TEMPLATE_PATH = "Prefab/Puzzle/Piece/PuzzleAllPieceEraser";

    private const float ShakeStrength = 0.2f;

    [FromTemplate] private SpriteRenderer _spriteRenderer = null!;
    [FromTemplate] private Animator _animator = null!;

    public void PlayAppearAnimation(Action? callback)
    {
        // The invoke scene sets no sorting order of its own and relies on this one.
        OrderInLayerUpdater.Update(_spriteRenderer, (int)PuzzleSortingLayerType.PuzzleAllPieceEraser);
        Play(PuzzleParticleType.AppearAllPieceEraserParticle, AnimationKey.APPEAR, callback);
    }

    public void PlayInvokeAnimation(Action? callback)
    {
        PuzzleBoardShaker.Instance.Shake(ShakeStrength);
        Play(PuzzleParticleType.InvokeAllPieceEraserParticle, AnimationKey.INVOKE, callback);
    }

    private void Play(PuzzleParticleType particleType, int animationKey, Action? callback)
    {
        PuzzleProductionGenerator.Instance.PlayParticle(particleType, Object.Position);
        StartRoutine(_animator.Play(animationKey, callback));
    }
}
