/*
 * Holds the goals of a stage and passes each kind of progress on to the goal concerned. Progress
 * arrives in two forms: a step that takes one off, or a fresh total that replaces the number.
 * Goals are looked up by kind, or for pieces by IsTarget, and a kind that the stage lacks is
 * silently ignored. The action for a piece fixes its goal when it is requested, but the number
 * changes only when the action runs.
 */
using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>
/// The goals of a stage in the order in which the player sees them. Where a kind comes twice, the first one counts.
/// </summary>
public sealed class PuzzleGoalSetting
{
    public PuzzleGoalSetting()
    {
    }

    public PuzzleGoalSetting(PuzzleGoalInfo goalInfo) => InfoList.Add(goalInfo);

    /// <summary>
    /// Copies each goal too, not just the list. With shared goals, the starting numbers would be
    /// counted down along with the current ones.
    /// </summary>
    public PuzzleGoalSetting(PuzzleGoalSetting goalSetting) =>
        InfoList.AddRange(goalSetting.InfoList.Select(info => new PuzzleGoalInfo(info)));

    [JsonPropertyName("_infoList")] public List<PuzzleGoalInfo> InfoList { get; init; } = [];

    public void Init(PuzzleStageSetting stageSetting)
    {
        foreach (var info in InfoList)
        {
            info.Init(stageSetting);
        }
    }

    public void AddInfo(PuzzleGoalInfo info) => InfoList.Add(info);

    public void RemoveHiddenObjectGoal()
    {
        if (Find(PuzzleGoalType.HiddenObject) is { } info)
        {
            InfoList.Remove(info);
        }
    }

    /// <summary>
    /// Also true for an empty list.
    /// </summary>
    public bool IsAchieved() => InfoList.TrueForAll(info => info.IsAchieved());

    public bool ExistMatchingPieceType(MatchingPuzzlePieceType matchingPieceType) =>
        GetMatchingPieceTypeList().Contains(matchingPieceType);

    /// <summary>The colours that the goals ask for.</summary>
    public List<MatchingPuzzlePieceType> GetMatchingPieceTypeList() =>
        [.. InfoList.Where(info => info.GoalType == PuzzleGoalType.BasicPiece).Select(info => info.MatchingPieceType)];

    /// <summary>Counts a piece of that description when it is called; none when no goal asks for it.</summary>
    public Action? GetAdvancePieceProgressAction(PuzzlePieceInfo pieceInfo) =>
        InfoList.Find(info => info.IsTarget(pieceInfo)) is { } target ? target.AdvanceProgress : null;

    public void AdvanceProgress(PuzzleGoalType goalType) => Find(goalType)?.AdvanceProgress();

    public void AdvanceHiddenObjectProgress() => AdvanceProgress(PuzzleGoalType.HiddenObject);

    public void AdvanceDamageReleasePassThroughSlotProgress() => AdvanceProgress(PuzzleGoalType.DamageReleasePassThroughSlot);

    public void SetBreedingPieceGoalNum(int breedingPieceNum, int breedingSourcePieceNum)
    {
        SetNum(PuzzleGoalType.BreedingPiece, breedingPieceNum);
        SetNum(PuzzleGoalType.BreedingSourcePiece, breedingSourcePieceNum);
    }

    public void SetBreedingFloorNum(int breedingFloorNum) => SetNum(PuzzleGoalType.BreedingFloor, breedingFloorNum);

    public void UpdateAreaProgress(PuzzleAreaGimmick areaGimmick)
    {
        // Without a set of connection areas the goal keeps its number.
        if (areaGimmick.ConnectionAreaSet is { } areaSet)
        {
            SetNum(PuzzleGoalType.ConnectionArea, areaSet.AreaNum);
        }
    }

    private PuzzleGoalInfo? Find(PuzzleGoalType goalType) => InfoList.Find(info => info.GoalType == goalType);

    /// <summary>
    /// Replaces the number instead of subtracting, so a goal can also grow: if breeding raises the
    /// total from 3 to 5, 5 are wanted again, even after it had reached 0.
    /// </summary>
    private void SetNum(PuzzleGoalType goalType, int num)
    {
        if (Find(goalType) is { } info)
        {
            info.Num = num;
        }
    }
}
