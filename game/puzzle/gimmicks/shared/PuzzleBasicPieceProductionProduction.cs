namespace Brindlecourt;

/// <summary>A piece, a ribbon or a glass on its way to the cell onto which it was thrown.</summary>
public sealed class PuzzleBasicPieceProductionProduction : ToGoalProduction
{
    public void Play(Vector2 from, Vector2 to, Arg arg, Action callback)
    {
        Init(0);
        _spriteRenderer.Sprite = arg.Sprite;
        Object.Position = from;
        CreateParticleOfFlying(arg.ParticleOnPlay);
        BeginMove(PuzzleAdjustValue.Instance.BasicPieceProductionFlyingInfo, to, () =>
        {
            PuzzleProductionGenerator.Instance.PlayParticle(arg.ParticleOnArriveAt, to);
            callback();
        });
    }

    /// <summary>What is thrown, and what it does to the cell in which it lands.</summary>
    public sealed record Arg(
        Sprite? Sprite, PuzzleParticleType ParticleOnPlay, PuzzleParticleType ParticleOnArriveAt, Action<PuzzleSlot> OnComplete);
}
