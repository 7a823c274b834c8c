/*
 * Keeps what a goal asks for and a remaining count that starts at 1. Init can replace that count
 * with what the stage setting holds. After that, IsTarget tells whether a removed piece matches,
 * AdvanceProgress takes one off, and IsAchieved reports when nothing is left. IsTarget changes
 * nothing, so whoever asks it must also advance the goal.
 */
namespace Brindlecourt;

/// <summary>One goal of a stage: what to collect and how many remain.</summary>
public sealed class PuzzleGoalInfo
{
    private PuzzleGoalType _goalType = PuzzleGoalType.BasicPiece;
    private MatchingPuzzlePieceType _matchingPieceType;
    private PuzzleBombType _bombType;
    private int _num = 1;

    public PuzzleGoalInfo()
    {
    }

    public PuzzleGoalInfo(PuzzleGoalType goalType) => _goalType = goalType;

    /// <summary>
    /// Copies the values themselves, so counting down the copy leaves the source as it was.
    /// </summary>
    public PuzzleGoalInfo(PuzzleGoalInfo info)
    {
        _goalType = info._goalType;
        _matchingPieceType = info._matchingPieceType;
        _bombType = info._bombType;
        _num = info._num;
    }

    public PuzzleGoalType GoalType { get => _goalType; set => _goalType = value; }

    /// <summary>The colour that a goal of basic pieces asks for.</summary>
    public MatchingPuzzlePieceType MatchingPieceType { get => _matchingPieceType; set => _matchingPieceType = value; }

    /// <summary>The size that a goal of bombs asks for.</summary>
    public PuzzleBombType BombType { get => _bombType; set => _bombType = value; }

    /// <summary>
    /// Never goes below zero: with 0 left, one more step stores Max(0, -1) = 0. IsAchieved tests
    /// for exactly zero and relies on this.
    /// </summary>
    public int Num { get => _num; set => _num = Math.Max(0, value); }

    /// <summary>Counts what the stage holds, for goals that ask for all of it.</summary>
    public void Init(PuzzleStageSetting stageSetting)
    {
        var slotSetting = stageSetting.SlotSetting;
        // Kinds without a case, such as BasicPiece, keep the number that was set beforehand.
        switch (_goalType)
        {
            case PuzzleGoalType.BreedingPiece:
                // Pieces and their sources count together: 5 pieces and 2 sources give 7.
                _num = CountPieces(PuzzlePieceType.BreedingPiece) + CountPieces(PuzzlePieceType.BreedingSourcePiece);
                break;
            case PuzzleGoalType.WeakQuotaPiece or PuzzleGoalType.BreedingSourcePiece or PuzzleGoalType.FixedPiece
                or PuzzleGoalType.PackingPiece or PuzzleGoalType.ColorPackingPiece or PuzzleGoalType.BlastQuotaPiece
                or PuzzleGoalType.WeakFixedPiece:
                _num = CountPieces(PuzzlePieceUtility.GoalTypeToPieceType(_goalType));
                break;
            case PuzzleGoalType.SealedPiece:
                // Adds what the production area is set to produce to the pieces that are placed
                // from the start.
                _num = CountPieces(PuzzlePieceType.SealedPiece) + stageSetting.SealedPieceProductionAreaSetting.GetProduceCount();
                break;
            case PuzzleGoalType.DurabilityQuotaPiece or PuzzleGoalType.ColorErasePiece:
                // Sums endurance instead of counting pieces: two pieces with endurance 3 and 2
                // give 5.
                _num = slotSetting.GetPieceInfoList(PuzzlePieceUtility.GoalTypeToPieceType(_goalType)).Sum(info => info.EnduranceValue);
                break;
            case PuzzleGoalType.DamageReleasePassThroughSlot:
                _num = CountSlots(PuzzleSlotType.DamageReleasePassThroughSlot);
                break;
            case PuzzleGoalType.ConnectionArea:
                _num = stageSetting.ConnectionAreaSetting.AreaInfos.Count;
                break;
            // Counts the slots only if no positive number was set. A preset 3 fails the guard,
            // matches no other case and stays 3.
            case PuzzleGoalType.TransparentCoverSlot when _num <= 0:
                _num = CountSlots(PuzzleSlotType.TransparentCoverSlot);
                break;
        }

        int CountPieces(PuzzlePieceType pieceType) => slotSetting.GetPieceInfoList(pieceType).Count;

        int CountSlots(PuzzleSlotType slotType) => slotSetting.InfoList.Count(info => info.SlotType == slotType);
    }

    /// <summary>Whether a removed piece counts. A block counts with its last layer only.</summary>
    public bool IsTarget(PuzzlePieceInfo pieceInfo)
    {
        var pieceType = pieceInfo.PieceType;
        // ExistGoal comes first, so that only kinds which have a goal are mapped to a goal type.
        if (!PuzzlePieceUtility.ExistGoal(pieceType) || PuzzlePieceUtility.PieceTypeToGoalType(pieceType) != _goalType)
        {
            return false;
        }

        // Bombs must also match in size and basic pieces in colour. A block with endurance 2 is
        // refused and one with 1 is accepted, while other kinds count at any endurance.
        return pieceType switch
        {
            PuzzlePieceType.Bomb => pieceInfo.BombType == _bombType,
            PuzzlePieceType.BasicPiece => pieceInfo.MatchingPieceType == _matchingPieceType,
            _ => !PuzzlePieceUtility.IsBlockType(pieceType) || pieceInfo.EnduranceValue < 2,
        };
    }

    public void AdvanceProgress() => Num--;

    public bool IsAchieved() => _num == 0;
}
