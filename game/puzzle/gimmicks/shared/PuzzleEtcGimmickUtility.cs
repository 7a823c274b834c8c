namespace Brindlecourt;

/// <summary>What is common to the gimmicks that are not pieces.</summary>
public static class PuzzleEtcGimmickUtility
{
    /// <summary>Gimmicks that no stage may use yet.</summary>
    public static readonly IReadOnlyList<PuzzleEtcGimmickType> UNFINISHED_ETC_GIMMICK_TYPE_LIST = [];
}
