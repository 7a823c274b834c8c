namespace Brindlecourt;

/// <summary>How the game's sound is set up.</summary>
public sealed class AudioSetting
{
    private readonly int _puzzleNormalBGMNum = 3;
    private readonly int _puzzleHardBGMNum = 1;
    private readonly int _puzzleUltimateBGMNum = 1;

    public static AudioSetting Entity { get; } = new();

    /// <summary>How many pieces of music there are for stages of a difficulty.</summary>
    public int GetPuzzleBGMMaxNo(PuzzleDifficultyType difficultyType) => difficultyType switch
    {
        PuzzleDifficultyType.Normal => _puzzleNormalBGMNum,
        PuzzleDifficultyType.Hard => _puzzleHardBGMNum,
        PuzzleDifficultyType.Ultimate => _puzzleUltimateBGMNum,
        _ => 1,
    };
}
