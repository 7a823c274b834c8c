/*
 * Keeps one goal as a kind, a colour or bomb size that matters to two kinds only, and the number
 * still to do. For some kinds Init replaces the stored number with a count of what the stage
 * holds. During play IsTarget decides whether a piece belongs to the goal, and AdvanceProgress
 * takes one off. IsAchieved looks at the number alone, so a goal that starts at 0 is met from the
 * beginning.
 */
using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>One goal of a stage: what to collect and how many remain.</summary>
public sealed class PuzzleGoalInfo
{
    public PuzzleGoalInfo()
    {
    }

    public PuzzleGoalInfo(PuzzleGoalType goalType) => GoalType = goalType;

    /// <summary>
    /// Copies value by value, so that counting one goal down leaves its copy as it was.
    /// </summary>
    public PuzzleGoalInfo(PuzzleGoalInfo info)
    {
        GoalType = info.GoalType;
        MatchingPieceType = info.MatchingPieceType;
        BombType = info.BombType;
        Num = info.Num;
    }

    [JsonPropertyName("_goalType")] public PuzzleGoalType GoalType { get; set; } = PuzzleGoalType.BasicPiece;

    /// <summary>The colour that a goal of basic pieces asks for.</summary>
    [JsonPropertyName("_matchingPieceType")] public MatchingPuzzlePieceType MatchingPieceType { get; set; }

    /// <summary>The size that a goal of bombs asks for.</summary>
    [JsonPropertyName("_bombType")] public PuzzleBombType BombType { get; set; }
    /// <summary>
    /// The setter stops at 0. IsAchieved tests for exactly 0, so a surplus piece must not push a
    /// finished goal to -1 and make it open again.
    /// </summary>
    [JsonPropertyName("_num")] public int Num { get; set => field = Math.Max(0, value); } = 1;

    /// <summary>Counts what the stage holds, for goals that ask for all of it.</summary>
    public void Init(PuzzleStageSetting stageSetting)
    {
        var slotSetting = stageSetting.SlotSetting;
        // A kind without a case here, such as BasicPiece or HiddenObject, keeps the number it
        // already has.
        switch (GoalType)
        {
            case PuzzleGoalType.BreedingPiece:
                Num = CountPieces(PuzzlePieceType.BreedingPiece) + CountPieces(PuzzlePieceType.BreedingSourcePiece);
                break;
            case PuzzleGoalType.WeakQuotaPiece or PuzzleGoalType.BreedingSourcePiece or PuzzleGoalType.FixedPiece
                or PuzzleGoalType.PackingPiece or PuzzleGoalType.ColorPackingPiece or PuzzleGoalType.BlastQuotaPiece
                or PuzzleGoalType.WeakFixedPiece:
                Num = CountPieces(PuzzlePieceUtility.GoalTypeToPieceType(GoalType));
                break;
            case PuzzleGoalType.SealedPiece:
                // Adds the pieces that are yet to be produced to those on the board at the start:
                // 4 placed and 6 to come give 10.
                Num = CountPieces(PuzzlePieceType.SealedPiece) + stageSetting.SealedPieceProductionAreaSetting.GetProduceCount();
                break;
            case PuzzleGoalType.DurabilityQuotaPiece or PuzzleGoalType.ColorErasePiece:
                // Sums endurance instead of counting pieces: two pieces with endurance 3 and 2
                // make 5.
                Num = slotSetting.GetPieceInfoList(PuzzlePieceUtility.GoalTypeToPieceType(GoalType))
                    .Sum(info => info.EnduranceValue);
                break;
            case PuzzleGoalType.DamageReleasePassThroughSlot:
                Num = CountSlots(PuzzleSlotType.DamageReleasePassThroughSlot);
                break;
            case PuzzleGoalType.ConnectionArea:
                Num = stageSetting.ConnectionAreaSetting.AreaInfos.Count;
                break;
            // Only a stored 0 asks for all covers. Data without a number keeps the initial 1 and
            // is not counted.
            case PuzzleGoalType.TransparentCoverSlot when Num == 0:
                Num = CountSlots(PuzzleSlotType.TransparentCoverSlot);
                break;
        }

        int CountPieces(PuzzlePieceType pieceType) => slotSetting.GetPieceInfoList(pieceType).Count;

        int CountSlots(PuzzleSlotType slotType) => slotSetting.InfoList.Count(info => info.SlotType == slotType);
    }

    /// <summary>Whether a removed piece counts. A block counts with its last layer only.</summary>
    public bool IsTarget(PuzzlePieceInfo pieceInfo)
    {
        var pieceType = pieceInfo.PieceType;
        if (!PuzzlePieceUtility.ExistGoal(pieceType) || PuzzlePieceUtility.PieceTypeToGoalType(pieceType) != GoalType)
        {
            return false;
        }

        // Bombs must also agree in size and basic pieces in colour. A block with endurance 2 is
        // refused, with 1 it counts; pieces that are not blocks count whatever their endurance.
        return pieceType switch
        {
            PuzzlePieceType.Bomb => pieceInfo.BombType == BombType,
            PuzzlePieceType.BasicPiece => pieceInfo.MatchingPieceType == MatchingPieceType,
            _ => !PuzzlePieceUtility.IsBlockType(pieceType) || pieceInfo.EnduranceValue < 2,
        };
    }

    public void AdvanceProgress() => Num--;

    public bool IsAchieved() => Num == 0;
}
