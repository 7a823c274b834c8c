/*
 * Keeps one animator for each erasing tool and plays it at a given place in the world. Init makes
 * both, so it must run before either play method. PuzzleSubItemPlayer deals its hit in the
 * callback, which is why the hit comes only when the animation is over.
 */
namespace Brindlecourt;

/// <summary>Shows the player's tools at work over the board.</summary>
public sealed class PuzzleSubItemAnimationPlayer : SingletonBehaviour<PuzzleSubItemAnimationPlayer>
{
    private Animator _eraseOnePieceAnimator = null!;
    private Animator _eraseCrossPiecesAnimator = null!;

    public override void Init()
    {
        base.Init();
        _eraseOnePieceAnimator = CreateAnimator("EraseOnePiece");
        _eraseCrossPiecesAnimator = CreateAnimator("EraseCrossPieces");
    }

    public void PlayEraseOnePieceAnimation(Vector2 position, Action callback) =>
        PlayAnimation(_eraseOnePieceAnimator, position, callback);

    public void PlayEraseCrossPieceAnimation(Vector2 position, Action callback) =>
        PlayAnimation(_eraseCrossPiecesAnimator, position, callback);

    private Animator CreateAnimator(string name)
    {
        var animator = Templates.Make<Animator>("Prefab/Puzzle/SubItem/" + name, Object);
        OrderInLayerUpdater.Update(animator.Get<SpriteRenderer>()!, (int)PuzzleSortingLayerType.SubItemAnimation);
        // Stays hidden until PlayAnimation switches it on.
        animator.Object.SetActive(false);
        return animator;
    }

    private void PlayAnimation(Animator animator, Vector2 position, Action callback)
    {
        animator.Object.Position = position;
        animator.Object.SetActive(true);
        StartRoutine(animator.Play(AnimationKey.INVOKE, () =>
        {
            // Hidden before the callback runs: if the callback played the same tool again, hiding
            // it afterwards would switch off the new animation.
            animator.Object.SetActive(false);
            callback();
        }));
    }
}
