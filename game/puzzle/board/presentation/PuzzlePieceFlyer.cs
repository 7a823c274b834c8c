namespace Brindlecourt;

/// <summary>Sends a piece that leaves the board to whoever collects it.</summary>
public static class PuzzlePieceFlyer
{
    private static PuzzleStage? _stage;
    private static PuzzleGoalPresenter? _goalPresenter;

    public static void Init(PuzzleStage stage, PuzzleGoalPresenter goalPresenter) => (_stage, _goalPresenter) = (stage, goalPresenter);

    /// <summary>Whether somebody collects the top piece of the cell.</summary>
    public static bool ShouldFlyPiece(PuzzleSlot slot) =>
        !PuzzlePieceUtility.IsBlockType(PuzzleSlotUtility.SlotToPieceType(slot)) && ExistGoal(slot);

    public static bool ExistGoal(PuzzleSlot slot) => slot.Piece != null && ExistGoal(slot.Piece);

    /// <summary>Whether a goal still asks for the piece.</summary>
    public static bool ExistGoal(PuzzlePiece piece) =>
        piece is IPuzzleGoalPiece && _goalPresenter is { IsAlive: true } goalPresenter && goalPresenter.ExistGoal(piece);
}
