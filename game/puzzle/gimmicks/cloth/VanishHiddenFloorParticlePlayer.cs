namespace Brindlecourt;

/// <summary>The effect of a floor that loses a layer.</summary>
public sealed class VanishHiddenFloorParticlePlayer : PuzzleReuseParticlePlayer
{
    public void SetEnduranceValue(int enduranceValue) => SetMaterialStep(enduranceValue);
}
