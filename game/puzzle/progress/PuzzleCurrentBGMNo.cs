namespace Brindlecourt;

/// <summary>The music of the current stage: the same at every try, and another one at the next stage where there is a choice.</summary>
public sealed class PuzzleCurrentBGMNo() : UserDataObject<int>(UserDataKey.CURRENT_PUZZLE_BGM_NO, INVALID_NO)
{
    private const int INVALID_NO = -1;

    private PuzzleDifficultyType _beforeDifficultyType;
    private int _beforeBGMNo;

    public void Reset() => Update(INVALID_NO);

    public int GetBGMNo(PuzzleDifficultyType difficultyType)
    {
        var bgmMaxNo = AudioSetting.Entity.GetPuzzleBGMMaxNo(difficultyType);
        var bgmNo = Value == INVALID_NO ? GetBGMNoAtRandom(difficultyType, bgmMaxNo) : Math.Clamp(Value, 1, bgmMaxNo);
        Update(bgmNo);
        _beforeDifficultyType = difficultyType;
        _beforeBGMNo = bgmNo;
        return bgmNo;
    }

    private int GetBGMNoAtRandom(PuzzleDifficultyType difficultyType, int bgmMaxNo)
    {
        int bgmNo;
        do
        {
            bgmNo = Chance.Range(1, bgmMaxNo + 1);
        }
        while (bgmMaxNo > 1 && difficultyType == _beforeDifficultyType && bgmNo == _beforeBGMNo);

        return bgmNo;
    }
}
