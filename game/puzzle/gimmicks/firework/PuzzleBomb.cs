namespace Brindlecourt;

/// <summary>Explodes when it is tapped, swapped or hit. Large matches leave one behind.</summary>
public sealed partial class PuzzleBomb : PuzzlePiece, IPuzzleGoalPiece
{
    /// <summary>How strongly the board shakes, in units, by the size of the bomb.</summary>
    private static readonly float[] ShakeStrengths = [0.05f, 0.075f, 0.11f, 0.15f];

    public PuzzleBombType BombType { get; private set; }

    public override void ApplyInfo(PuzzlePieceInfo pieceInfo)
    {
        base.ApplyInfo(pieceInfo);
        BombType = pieceInfo.BombType;
        _spriteRenderer.Sprite = CommonSpriteProvider.Instance.GetBombSprite(BombType);
        PlayLoopAnimation(AnimationKey.IDLE);
    }

    public void PlayAppearAnimation(Action? callback) => PlayAppearAnimation(callback, shouldPlayParticle: true, isUnderPiece: false);

    /// <param name="isUnderPiece">Whether the bomb appears beneath a block, which stays in front of it.</param>
    public void PlayAppearAnimation(Action? callback, bool shouldPlayParticle, bool isUnderPiece)
    {
        if (shouldPlayParticle)
        {
            PuzzleProductionGenerator.Instance.PlayParticle(PuzzleParticleType.AppearBombParticle, Object.Position);
        }

        if (!isUnderPiece)
        {
            UpdateSortingOrder(PuzzleSortingLayerType.AppearBomb, 0);
        }

        PlayAwaitedAnimation(isUnderPiece ? AnimationKey.MATCH_UNDER_BLOCK : AnimationKey.APPEAR, () =>
        {
            BeIdle();
            callback?.Invoke();
        });
    }

    /// <summary>Cuts the appearance short.</summary>
    public void FinishAppearAnimation() => FinishAwaitedAnimation();

    /// <param name="callback">Gets the cell and has to take the bomb off the board.</param>
    public void PlayExplodeAnimation(PuzzleSlot explodeSlot, Action<PuzzleSlot> callback)
    {
        UpdateSortingOrder(PuzzleSortingLayerType.ExplodeBombAnimation, 0);
        var name = $"Explode{BombType}";
        PuzzleProductionGenerator.Instance.PlayParticle(Enum.Parse<PuzzleParticleType>($"{name}Particle"), Object.Position);
        PuzzleBoardShaker.Instance.Shake(ShakeStrengths[(int)BombType]);
        PlayAwaitedAnimation(Animator.Key(name), () =>
        {
            BeIdle();
            callback(explodeSlot);
        });
    }

    /// <summary>Cuts the explosion short.</summary>
    public void FinishExplodeAnimation() => FinishAwaitedAnimation();

    private void BeIdle()
    {
        UpdateSortingOrder(0);
        Object.LocalScale = Vector2.One;
        PlayLoopAnimation(AnimationKey.IDLE);
    }
}
