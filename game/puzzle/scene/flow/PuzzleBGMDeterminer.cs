namespace Brindlecourt;

/// <summary>Which music belongs to the stage at hand.</summary>
public static class PuzzleBGMDeterminer
{
    public static void GetCurrentBGMAddress(Action<string> callback)
    {
        const PuzzleDifficultyType Difficulty = PuzzleDifficultyType.Normal;
        var bgmNo = UserDataAccessorManager.PuzzleDataAccessor.GetBGMNo(Difficulty);
        callback(AssetAddressUtility.BgmNameToAddress($"Puzzle{Difficulty}{bgmNo}"));
    }
}
