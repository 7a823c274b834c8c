namespace Brindlecourt;

/// <summary>The stage that a player replays who has cleared all. It stays the same until it is cleared.</summary>
public sealed class PuzzleExtraStageNo() : UserDataObject<int>(UserDataKey.EXTRA_PUZZLE_STAGE_NO, INVALID_NO)
{
    private const int INVALID_NO = -1;

    // The stages before it are lessons.
    private const int FirstStage = 100;

    public override int Value
    {
        get
        {
            if (_value == INVALID_NO)
            {
                Reset();
            }

            return _value;
        }
    }

    public void Reset()
    {
        var maxStage = PuzzleStageSettingCache.MaxStage;
        Update(maxStage == 0 ? INVALID_NO : Chance.Range(maxStage < FirstStage ? 1 : FirstStage, maxStage + 1));
    }
}
