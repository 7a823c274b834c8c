namespace Brindlecourt;

/// <summary>The effect of a damage-release cell that opens a little further.</summary>
public sealed class ProceedDamageReleaseSlotParticlePlayer : PuzzleReuseParticlePlayer
{
    public void SetProgress(int progress) => SetMaterialStep(progress);
}
