namespace Brindlecourt;

/// <summary>The pieces of one kind that are not on the board.</summary>
public sealed class PuzzlePiecePool : ReuseBehaviourPool
{
    protected override void Release(ReuseBehaviour target)
    {
        ((PuzzlePiece)target).Alpha = 1f;
        target.Object.LocalScale = Vector2.One;
        base.Release(target);
    }
}
