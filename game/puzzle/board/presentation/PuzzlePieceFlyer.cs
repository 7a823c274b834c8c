namespace Brindlecourt;

/// <summary>
/// Sends a piece that leaves the board to whoever collects it. Its cell is free as soon as it has vanished there; it counts when
/// it arrives.
/// </summary>
public static class PuzzlePieceFlyer
{
    private static RunValues ThisRun => RunState.Of<RunValues>();

    public static void Init(PuzzleStage stage, PuzzleGoalPresenter goalPresenter) => (ThisRun.Stage, ThisRun.GoalPresenter) = (stage, goalPresenter);

    /// <summary>Whether somebody collects the top piece of the cell.</summary>
    public static bool ShouldFlyPiece(PuzzleSlot slot) =>
        !PuzzlePieceUtility.IsBlockType(PuzzleSlotUtility.SlotToPieceType(slot))
        && (PuzzleSniperPieceBulletShooter.ShouldShot(slot) || GetTargetOneDirectionEraserPiece(slot) != null || ExistGoal(slot)
            || GetTargetConditionReleaseArea(slot) != null);

    public static bool ExistGoal(PuzzleSlot slot) => slot.Piece != null && ExistGoal(slot.Piece);

    /// <summary>Whether a goal still asks for the piece.</summary>
    public static bool ExistGoal(PuzzlePiece piece) =>
        piece is IPuzzleGoalPiece && ThisRun.GoalPresenter is { IsAlive: true } goalPresenter && goalPresenter.ExistGoal(piece);

    /// <summary>Counts the piece when it is called. None when the stage is cleared.</summary>
    public static Action? GetAdvancePieceProgressAction(PuzzlePieceInfo pieceInfo) =>
        ThisRun.GoalPresenter?.GetAdvancePieceProgressAction(pieceInfo);

    /// <summary>Takes the cell's piece off the board if somebody collects it. Otherwise the caller has to.</summary>
    /// <param name="callback">Runs when the piece has left its cell.</param>
    /// <param name="afterLockAction">Runs when the cell is free.</param>
    public static bool FlyIfNeeded(PuzzleSlot slot, Action? callback, Action<PuzzleSlot>? afterLockAction)
    {
        if (!ShouldFlyPiece(slot))
        {
            return false;
        }

        if (PuzzleSniperPieceBulletShooter.ShouldShot(slot))
        {
            // It flies nowhere itself, so it counts at once.
            GetAdvancePieceProgressAction(new PuzzlePieceInfo(slot.Piece))?.Invoke();
            PuzzleSniperPieceBulletShooter.Shot(ThisRun.Stage, slot, callback, afterLockAction);
        }
        else if (GetTargetOneDirectionEraserPiece(slot) is { } eraserPiece)
        {
            PlayToOneDirectionEraserPiece(slot, eraserPiece, callback, afterLockAction);
        }
        else if (!ExistGoal(slot) && GetTargetConditionReleaseArea(slot) is { } area)
        {
            PlayToConditionReleaseArea(slot, area, callback, afterLockAction);
        }
        else
        {
            PlayToGoalPieceProduction(slot, callback, afterLockAction);
        }

        return true;
    }

    /// <summary>For a piece that is in no cell any more.</summary>
    public static void PlayToGoalPieceProduction(PuzzlePiece piece) =>
        PlayToGoalPieceProduction(piece, new PuzzlePieceInfo(piece));

    /// <param name="pieceInfo">What the piece counts as.</param>
    public static void PlayToGoalPieceProduction(PuzzlePiece piece, PuzzlePieceInfo pieceInfo)
    {
        var advanceAction = GetAdvancePieceProgressAction(pieceInfo);
        if (PuzzlePieceUtility.ShouldFlyGoal(piece.PieceType))
        {
            GetProduction().Play(piece, GetGoalPosition(pieceInfo), advanceAction);
        }
        else
        {
            advanceAction?.Invoke();
        }
    }

    /// <summary>Flies a picture that counts as a piece of that kind, if a goal asks for one.</summary>
    public static void PlayPieceProduction(PuzzlePieceType pieceType, Vector2 start, Sprite? sprite)
    {
        var pieceInfo = new PuzzlePieceInfo(pieceType);
        if (ThisRun.GoalPresenter?.ExistGoal(pieceInfo) ?? false)
        {
            GetProduction().Play(pieceType, sprite, start, GetGoalPosition(pieceInfo), GetAdvancePieceProgressAction(pieceInfo));
        }
    }

    /// <summary>Paper planes set out from a place in the world.</summary>
    public static void ShotSniperPieceBullet(Vector2 position, int bulletNum) => PuzzleSniperPieceBulletShooter.Shot(ThisRun.Stage, position, bulletNum);

    /// <summary>Brooms come before goals.</summary>
    private static PuzzleOneDirectionEraserPiece? GetTargetOneDirectionEraserPiece(PuzzleSlot slot) => slot.Piece is PuzzleBasicPiece piece
        ? ThisRun.Stage.OneDirectionEraserPieceSet?.GetTargetPieceIfNeeded(piece.MatchingPieceType)
        : null;

    private static void PlayToOneDirectionEraserPiece(
        PuzzleSlot slot, PuzzleOneDirectionEraserPiece eraserPiece, Action? callback, Action<PuzzleSlot>? afterLockAction)
    {
        eraserPiece.BeginFlyingTarget();
        var production = PuzzleProductionGenerator.Instance.GetToGoalPieceProduction();
        production.ArrivedParticleType = PuzzleParticleType.ArrivedOneDirectionEraserPieceParticle;
        production.Play(slot, eraserPiece.Object.Position, eraserPiece.ArrivedTarget, Release(afterLockAction), callback);
    }

    /// <summary>Fences come last of all.</summary>
    private static PuzzleConditionReleaseArea? GetTargetConditionReleaseArea(PuzzleSlot slot) => slot.Piece is PuzzleBasicPiece piece
        ? ThisRun.Stage.AreaGimmick.ConditionReleaseAreaSet?.GetArea(piece.MatchingPieceType)
        : null;

    private static void PlayToConditionReleaseArea(
        PuzzleSlot slot, PuzzleConditionReleaseArea area, Action? callback, Action<PuzzleSlot>? afterLockAction)
    {
        area.IncrementFlyingPieceNum();
        var production = PuzzleProductionGenerator.Instance.GetToGoalPieceProduction();
        production.ArrivedParticleType = PuzzleParticleType.ArrivedConditionReleaseAreParticle;
        production.Play(slot, area.PieceRendererPosition, area.DecrementTargetNum, Release(afterLockAction), callback);
    }

    private static void PlayToGoalPieceProduction(PuzzleSlot slot, Action? callback, Action<PuzzleSlot>? afterLockAction)
    {
        var pieceInfo = new PuzzlePieceInfo(slot.Piece);
        var advanceAction = GetAdvancePieceProgressAction(pieceInfo);
        if (PuzzlePieceUtility.ShouldFlyGoal(pieceInfo.PieceType))
        {
            GetProduction().Play(slot, GetGoalPosition(pieceInfo), advanceAction, Release(afterLockAction), callback);
            return;
        }

        advanceAction?.Invoke();
        ThisRun.Stage.ReleasePiece(slot, afterLockAction, false);
        callback?.Invoke();
    }

    private static Action<PuzzleSlot> Release(Action<PuzzleSlot>? afterLockAction) => slot =>
    {
        ThisRun.Stage.ReleasePiece(slot, afterLockAction, false);
        ThisRun.Stage.StartFallingPieceDecision();
    };

    private static ToGoalPieceProduction GetProduction()
    {
        var production = PuzzleProductionGenerator.Instance.GetToGoalPieceProduction();
        production.ArrivedParticleType = PuzzleParticleType.ArrivedGoalUIParticle;
        return production;
    }

    private static Vector2 GetGoalPosition(PuzzlePieceInfo pieceInfo) => PuzzleProductionGenerator.Instance.GetPieceUIPosition(pieceInfo);

    private sealed class RunValues
    {
        public PuzzleStage Stage { get; set; } = null!;

        public PuzzleGoalPresenter? GoalPresenter { get; set; }
    }
}
