namespace Brindlecourt;

/// <summary>
/// The first stage that is not cleared yet; one beyond the last when all are. The clamped number is never written back: a
/// catalogue with too few stages would cost a player the way they have come.
/// </summary>
public sealed class PuzzleCurrentStageNo() : UserDataObject<int>(UserDataKey.CURRENT_PUZZLE_STAGE_NO, 1)
{
    public override int Value => ClampStageNo(_value);

    public static int ClampStageNo(long stageNo) => (int)Math.Clamp(stageNo, 1, PuzzleStageSettingCache.MaxStage + 1L);

    public void Increase(int num) => Update(ClampStageNo((long)_value + num));
}
