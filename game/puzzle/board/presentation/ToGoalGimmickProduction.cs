namespace Brindlecourt;

/// <summary>The picture of a gimmick on its way to its goal icon.</summary>
public sealed class ToGoalGimmickProduction : ToGoalProduction
{
    public void Play(Vector2 from, Vector2 to, Sprite? sprite, Action? callback)
    {
        Init(0);
        _spriteRenderer.Sprite = sprite;
        Object.Position = from;
        CreateParticleOfFlying(PuzzleParticleType.ToGoalPieceParticle);
        BeginMove(PuzzleAdjustValue.Instance.ToGoalInfo, to, callback);
    }

    protected override void FinishMove()
    {
        PuzzleProductionGenerator.Instance.PlayParticle(PuzzleParticleType.ArrivedGoalUIParticle, Object.Position);
        base.FinishMove();
    }
}
