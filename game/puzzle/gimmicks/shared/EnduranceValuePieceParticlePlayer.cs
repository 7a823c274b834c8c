namespace Brindlecourt;

/// <summary>The effect of a hit that shows how much a piece can still take.</summary>
public sealed class EnduranceValuePieceParticlePlayer : PuzzleReuseParticlePlayer
{
    public void SetEnduranceValue(int enduranceValue) => SetMaterialStep(Math.Max(0, enduranceValue));
}
