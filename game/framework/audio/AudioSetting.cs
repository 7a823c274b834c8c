namespace Brindlecourt;

/// <summary>How the game's sound is set up: the levels of each scene, and the music of the puzzle.</summary>
public sealed class AudioSetting
{
    private const string Path = "ScriptableObject/Common/AudioSetting";

    [FromTemplate] private float _titleBGMVolumeRate = 1f;
    [FromTemplate] private float _myRoomBGMVolumeRate = 1f;
    [FromTemplate] private float _puzzleBGMVolumeRate = 1f;
    [FromTemplate] private float _storyReplayBGMVolumeRate = 1f;
    [FromTemplate] private float _titleSEVolumeRate = 1f;
    [FromTemplate] private float _myRoomSEVolumeRate = 1f;
    [FromTemplate] private float _puzzleSEVolumeRate = 1f;
    [FromTemplate] private float _storyReplaySEVolumeRate = 1f;
    [FromTemplate] private float _puzzleStartBGMDelay = 1.5f;
    [FromTemplate] private float _puzzleStartBGMFadeInDuration = 2f;
    [FromTemplate] private float _puzzleFailureBGMFadeOutDuration = 1f;
    [FromTemplate] private float _puzzleContinueBGMFadeInDuration = 0.5f;
    [FromTemplate] private int _puzzleNormalBGMNum = 3;
    [FromTemplate] private int _puzzleHardBGMNum = 1;
    [FromTemplate] private int _puzzleUltimateBGMNum = 1;

    public static AudioSetting Entity => Templates.Load<AudioSetting>(Path);

    /// <summary>Seconds between entering the puzzle and its music.</summary>
    public float PuzzleStartBgmDelay => _puzzleStartBGMDelay;

    public float PuzzleStartBGMFadeInDuration => _puzzleStartBGMFadeInDuration;

    public float PuzzleFailureBGMFadeOutDuration => _puzzleFailureBGMFadeOutDuration;

    public float PuzzleContinueBGMFadeInDuration => _puzzleContinueBGMFadeInDuration;

    public float GetBGMVolumeRate(string targetSceneName) => targetSceneName switch
    {
        SceneName.Title => _titleBGMVolumeRate,
        SceneName.MyRoom => _myRoomBGMVolumeRate,
        SceneName.Puzzle => _puzzleBGMVolumeRate,
        SceneName.StoryReplay => _storyReplayBGMVolumeRate,
        _ => 1f,
    };

    public float GetSEVolumeRate(string targetSceneName) => targetSceneName switch
    {
        SceneName.Title => _titleSEVolumeRate,
        SceneName.MyRoom => _myRoomSEVolumeRate,
        SceneName.Puzzle => _puzzleSEVolumeRate,
        SceneName.StoryReplay => _storyReplaySEVolumeRate,
        _ => 1f,
    };

    /// <summary>How many pieces of music there are for stages of a difficulty.</summary>
    public int GetPuzzleBGMMaxNo(PuzzleDifficultyType difficultyType) => difficultyType switch
    {
        PuzzleDifficultyType.Normal => _puzzleNormalBGMNum,
        PuzzleDifficultyType.Hard => _puzzleHardBGMNum,
        PuzzleDifficultyType.Ultimate => _puzzleUltimateBGMNum,
        _ => 1,
    };
}
