namespace Brindlecourt;

/// <summary>Which music belongs to the stage at hand: the same at every try, and something livelier the harder it is.</summary>
public static class PuzzleBGMDeterminer
{
    public static void GetCurrentBGMAddress(Action<string> callback) => PuzzleStageSettingUtility.LoadCurrentStageSetting(setting =>
    {
        var bgmNo = UserDataAccessorManager.PuzzleDataAccessor.GetBGMNo(setting.DifficultyType);
        callback(AssetAddressUtility.BgmNameToAddress(GetBGMName(setting.DifficultyType, bgmNo)));
    });

    /// <summary>What the names of all pieces for this difficulty begin with.</summary>
    public static string GetBGMName(PuzzleDifficultyType difficulty) => $"Puzzle{difficulty}";

    public static string GetBGMName(PuzzleDifficultyType difficulty, int bgmNo) => $"{GetBGMName(difficulty)}{bgmNo}";
}
