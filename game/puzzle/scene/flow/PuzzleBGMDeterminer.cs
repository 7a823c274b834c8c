namespace Brindlecourt;

/// <summary>Which music belongs to the stage at hand.</summary>
public static class PuzzleBGMDeterminer
{
    /// <summary>Answers as soon as the stage is known.</summary>
    public static void GetCurrentBGMAddress(Action<string> callback) => PuzzleStageSettingUtility.LoadCurrentStageSetting(setting =>
    {
        var bgmNo = UserDataAccessorManager.PuzzleDataAccessor.GetBGMNo(setting.DifficultyType);
        callback(AssetAddressUtility.BgmNameToAddress(GetBGMName(setting.DifficultyType, bgmNo)));
    });

    public static string GetBGMName(PuzzleDifficultyType difficulty) => $"Puzzle{difficulty}";

    public static string GetBGMName(PuzzleDifficultyType difficulty, int bgmNo) => $"{GetBGMName(difficulty)}{bgmNo}";
}
