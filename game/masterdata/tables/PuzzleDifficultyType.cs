namespace Brindlecourt;

/// <summary>How hard a stage is meant to be; it also decides frame, music and event points.</summary>
public enum PuzzleDifficultyType
{
    Normal,
    Hard,
    Ultimate,
}
