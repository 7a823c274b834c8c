namespace Brindlecourt;

/// <summary>Lets shine on the darkened board what the goals still ask for, and the candle that has gone out.</summary>
public sealed class PuzzleGoalLights : Behaviour
{
    public const string TemplatePath = "Prefab/Puzzle/PuzzleGoalLights";

    /// <summary>Floors and areas that hold, or make, what the goal asks for.</summary>
    private static readonly (PuzzleEtcGimmickType Gimmick, PuzzleGoalType Goal)[] GoalGimmicks =
    [
        (PuzzleEtcGimmickType.HiddenObject, PuzzleGoalType.HiddenObject),
        (PuzzleEtcGimmickType.HiddenObjectArea, PuzzleGoalType.HiddenObject),
        (PuzzleEtcGimmickType.BreedingFloor, PuzzleGoalType.BreedingFloor),
        (PuzzleEtcGimmickType.ConnectionArea, PuzzleGoalType.ConnectionArea),
        (PuzzleEtcGimmickType.FallingQuotaPieceArea, PuzzleGoalType.FallingQuotaPiece),
        (PuzzleEtcGimmickType.SealedPieceProductionArea, PuzzleGoalType.SealedPiece),
        (PuzzleEtcGimmickType.TransparentCoverProductionArea, PuzzleGoalType.TransparentCoverSlot),
    ];

    /// <summary>Cuts the cells out of the window's shade.</summary>
    [FromTemplate] private SpriteMask _mask = null!;

    public void Show(PuzzleStage stage) => PuzzleStageMaskCreator.Create(_mask, stage, FindCells(stage));

    /// <summary>The cells with something that would bring a goal nearer. Where lost things lie is not told: all cloths may hide one.</summary>
    public static List<Vector2Int> FindCells(PuzzleStage stage)
    {
        var goals = stage.GoalPresenter!;
        var cells = new HashSet<Vector2Int>();
        stage.SlotSet.ExecuteActionInAllSlot(slot =>
        {
            if (slot != null && (IsWanted(slot, goals) || PuzzleSlotUtility.GetAllPiece(slot).Exists(piece => IsWanted(piece, goals))))
            {
                cells.Add(slot.Position);
            }
        });
        foreach (var (gimmick, _) in GoalGimmicks.Where(pair => goals.GetGoalNum(pair.Goal) > 0))
        {
            cells.UnionWith(PuzzleTutorialUtility.GetEtcGimmickPositions(stage, gimmick));
        }

        return [.. cells];
    }

    private static bool IsWanted(PuzzleSlot slot, PuzzleGoalPresenter goals) => slot switch
    {
        PuzzleDamageReleasePassThroughSlot { IsNotRelease: true } => goals.GetGoalNum(PuzzleGoalType.DamageReleasePassThroughSlot) > 0,
        PuzzleTransparentCoverSlot { IsReleased: false } => goals.GetGoalNum(PuzzleGoalType.TransparentCoverSlot) > 0,
        _ => false,
    };

    private static bool IsWanted(PuzzlePiece piece, PuzzleGoalPresenter goals) =>
        piece.Object.IsActive && piece switch
        {
            PuzzleTimeLimitPiece { TimeLimit: < 1 } => true,
            PuzzleBreedingPiece or PuzzleBreedingSourcePiece when goals.GetGoalNum(PuzzleGoalType.BreedingPiece) > 0 => true,

            // Whatever hits it still takes.
            _ => goals.ExistGoal(new PuzzlePieceInfo(piece) { EnduranceValue = 0 }),
        };
}
