namespace Brindlecourt;

/// <summary>What a trial changes.</summary>
[Flags]
public enum ABTestType
{
    PuzzleDifficultyB = 1,
    PuzzleDifficultyC = 2,
}
