namespace Brindlecourt;

/// <summary>A stage as it was designed.</summary>
public sealed class PuzzleStageSetting
{
    public PuzzleDifficultyType DifficultyType { get; set; }
}
