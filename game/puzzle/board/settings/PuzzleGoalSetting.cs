/*
 * Holds the goals of one stage in a single list, which the methods search from the front. Progress
 * comes in two ways: by goal kind through AdvanceProgress, or by piece through the action that
 * GetAdvancePieceProgressAction hands out to be called later. Both end in the AdvanceProgress of
 * one goal, and IsAchieved asks all goals for the result.
 */
namespace Brindlecourt;

/// <summary>The goals of a stage in the order in which the player sees them. Where a kind comes twice, the first one counts.</summary>
public sealed class PuzzleGoalSetting
{
    private List<PuzzleGoalInfo> _infoList = [];

    public PuzzleGoalSetting()
    {
    }

    public PuzzleGoalSetting(PuzzleGoalInfo goalInfo) => _infoList.Add(goalInfo);

    /// <summary>
    /// Makes new goal objects instead of sharing them, so that a Num set in one setting leaves the
    /// other as it was.
    /// </summary>
    public PuzzleGoalSetting(PuzzleGoalSetting goalSetting) => _infoList.AddRange(goalSetting._infoList.Select(info => new PuzzleGoalInfo(info)));

    public List<PuzzleGoalInfo> InfoList => _infoList;

    public void Init(PuzzleStageSetting stageSetting)
    {
        foreach (var info in _infoList)
        {
            info.Init(stageSetting);
        }
    }

    public void AddInfo(PuzzleGoalInfo info) => _infoList.Add(info);

    /// <summary>
    /// ChangeHiddenObjectSetting calls this before it adds a goal with the new count, which
    /// therefore moves to the end of the list.
    /// </summary>
    public void RemoveHiddenObjectGoal()
    {
        if (Find(PuzzleGoalType.HiddenObject) is { } info)
        {
            _infoList.Remove(info);
        }
    }

    /// <summary>
    /// True for an empty list as well.
    /// </summary>
    public bool IsAchieved() => _infoList.TrueForAll(info => info.IsAchieved());

    public bool ExistMatchingPieceType(MatchingPuzzlePieceType matchingPieceType) => GetMatchingPieceTypeList().Contains(matchingPieceType);

    /// <summary>The colours that the goals ask for.</summary>
    public List<MatchingPuzzlePieceType> GetMatchingPieceTypeList() =>
        [.. _infoList.Where(info => info.GoalType == PuzzleGoalType.BasicPiece).Select(info => info.MatchingPieceType)];

    /// <summary>Counts a piece of that description when it is called; none when no goal asks for it.</summary>
    public Action? GetAdvancePieceProgressAction(PuzzlePieceInfo pieceInfo) =>
        _infoList.Find(info => info.IsTarget(pieceInfo)) is { } target ? target.AdvanceProgress : null;

    public void AdvanceProgress(PuzzleGoalType goalType) => Find(goalType)?.AdvanceProgress();

    public void AdvanceHiddenObjectProgress() => AdvanceProgress(PuzzleGoalType.HiddenObject);

    public void AdvanceDamageReleasePassThroughSlotProgress() => AdvanceProgress(PuzzleGoalType.DamageReleasePassThroughSlot);

    public void SetBreedingPieceGoalNum(int breedingPieceNum, int breedingSourcePieceNum)
    {
        SetNum(PuzzleGoalType.BreedingPiece, breedingPieceNum);
        SetNum(PuzzleGoalType.BreedingSourcePiece, breedingSourcePieceNum);
    }

    public void SetBreedingFloorNum(int breedingFloorNum) => SetNum(PuzzleGoalType.BreedingFloor, breedingFloorNum);

    private PuzzleGoalInfo? Find(PuzzleGoalType goalType) => _infoList.Find(info => info.GoalType == goalType);

    /// <summary>
    /// Adds no goal where the kind is missing: with only a BreedingPiece goal,
    /// SetBreedingPieceGoalNum(5, 2) sets its Num to 5 and the 2 has no effect.
    /// </summary>
    private void SetNum(PuzzleGoalType goalType, int num)
    {
        if (Find(goalType) is { } info)
        {
            info.Num = num;
        }
    }
}
