namespace Brindlecourt;

/// <summary>
/// Sends a piece that leaves the board to where it is collected: a goal, a broom or a fence. Its cell is free as soon as it has
/// vanished there; it counts when it arrives.
/// </summary>
public static class PuzzlePieceFlyer
{
    public static void Init(PuzzleStage stage, PuzzleGoalPresenter goalPresenter) => stage.GoalPresenter = goalPresenter;

    /// <summary>Whether somebody collects the top piece of the cell.</summary>
    public static bool ShouldFlyPiece(PuzzleSlot slot) =>
        !PuzzlePieceUtility.IsBlockType(PuzzleSlotUtility.SlotToPieceType(slot))
        && (PuzzleSniperPieceBulletShooter.ShouldShot(slot) || GetTargetOneDirectionEraserPiece(slot) != null || ExistGoal(slot)
            || GetTargetConditionReleaseArea(slot) != null);

    public static bool ExistGoal(PuzzleSlot slot) => slot.Piece != null && ExistGoal(slot.Piece);

    /// <summary>Whether a goal still asks for the piece.</summary>
    public static bool ExistGoal(PuzzlePiece piece) =>
        piece is IPuzzleGoalPiece && PuzzleStage.Of(piece.Object) is { GoalPresenter: { IsAlive: true } goalPresenter } && goalPresenter.ExistGoal(piece);

    /// <summary>Counts the piece when it is called. None when the stage is cleared.</summary>
    public static Action? GetAdvancePieceProgressAction(PuzzleStage stage, PuzzlePieceInfo pieceInfo) =>
        stage.GoalPresenter?.GetAdvancePieceProgressAction(pieceInfo);

    /// <summary>Takes the cell's piece off the board if somebody collects it. Otherwise the caller has to.</summary>
    /// <param name="callback">Runs when the piece has left its cell.</param>
    /// <param name="afterLockAction">Runs when the cell is free.</param>
    public static bool FlyIfNeeded(PuzzleSlot slot, Action? callback, Action<PuzzleSlot>? afterLockAction)
    {
        if (!ShouldFlyPiece(slot))
        {
            return false;
        }

        var stage = PuzzleStage.Of(slot.Object)!;
        if (PuzzleSniperPieceBulletShooter.ShouldShot(slot))
        {
            // It flies nowhere itself, so it counts at once.
            GetAdvancePieceProgressAction(stage, new PuzzlePieceInfo(slot.Piece))?.Invoke();
            PuzzleSniperPieceBulletShooter.Shot(stage, slot, callback, afterLockAction);
        }
        else if (GetTargetOneDirectionEraserPiece(slot) is { } eraserPiece)
        {
            PlayToOneDirectionEraserPiece(stage, slot, eraserPiece, callback, afterLockAction);
        }
        else if (!ExistGoal(slot) && GetTargetConditionReleaseArea(slot) is { } area)
        {
            PlayToConditionReleaseArea(stage, slot, area, callback, afterLockAction);
        }
        else
        {
            PlayToGoalPieceProduction(stage, slot, callback, afterLockAction);
        }

        return true;
    }

    /// <summary>For a piece that is in no cell any more.</summary>
    public static void PlayToGoalPieceProduction(PuzzlePiece piece) =>
        PlayToGoalPieceProduction(piece, new PuzzlePieceInfo(piece));

    /// <param name="pieceInfo">What the piece counts as.</param>
    public static void PlayToGoalPieceProduction(PuzzlePiece piece, PuzzlePieceInfo pieceInfo)
    {
        var stage = PuzzleStage.Of(piece.Object)!;
        var advanceAction = GetAdvancePieceProgressAction(stage, pieceInfo);
        if (PuzzlePieceUtility.ShouldFlyGoal(piece.PieceType))
        {
            GetProduction(stage).Play(piece, GetGoalPosition(pieceInfo), advanceAction);
        }
        else
        {
            advanceAction?.Invoke();
        }
    }

    /// <summary>Flies a picture that counts as a piece of that kind, if a goal asks for one.</summary>
    public static void PlayPieceProduction(PuzzleStage stage, PuzzlePieceType pieceType, Vector2 start, Sprite? sprite)
    {
        var pieceInfo = new PuzzlePieceInfo(pieceType);
        if (stage.GoalPresenter is { } goalPresenter && goalPresenter.ExistGoal(pieceInfo))
        {
            GetProduction(stage).Play(pieceType, sprite, start, GetGoalPosition(pieceInfo), GetAdvancePieceProgressAction(stage, pieceInfo));
        }
    }

    /// <summary>Paper planes set out from a place in the world.</summary>
    public static void ShotSniperPieceBullet(PuzzleStage stage, Vector2 position, int bulletNum) =>
        PuzzleSniperPieceBulletShooter.Shot(stage, position, bulletNum);

    /// <summary>Brooms come before goals.</summary>
    private static PuzzleOneDirectionEraserPiece? GetTargetOneDirectionEraserPiece(PuzzleSlot slot) => slot.Piece is PuzzleBasicPiece piece
        ? PuzzleStage.Of(slot.Object)?.OneDirectionEraserPieceSet?.GetTargetPieceIfNeeded(piece.MatchingPieceType)
        : null;

    private static void PlayToOneDirectionEraserPiece(
        PuzzleStage stage, PuzzleSlot slot, PuzzleOneDirectionEraserPiece eraserPiece, Action? callback, Action<PuzzleSlot>? afterLockAction)
    {
        eraserPiece.BeginFlyingTarget();
        var production = PuzzleProductionGenerator.Instance.GetToGoalPieceProduction(stage);
        production.ArrivedParticleType = PuzzleParticleType.ArrivedOneDirectionEraserPieceParticle;
        production.Play(slot, eraserPiece.Object.Position, eraserPiece.ArrivedTarget, Release(stage, afterLockAction), callback);
    }

    /// <summary>Fences come last of all.</summary>
    private static PuzzleConditionReleaseArea? GetTargetConditionReleaseArea(PuzzleSlot slot) => slot.Piece is PuzzleBasicPiece piece
        ? PuzzleStage.Of(slot.Object)?.AreaGimmick.ConditionReleaseAreaSet?.GetArea(piece.MatchingPieceType)
        : null;

    private static void PlayToConditionReleaseArea(
        PuzzleStage stage, PuzzleSlot slot, PuzzleConditionReleaseArea area, Action? callback, Action<PuzzleSlot>? afterLockAction)
    {
        area.IncrementFlyingPieceNum();
        var production = PuzzleProductionGenerator.Instance.GetToGoalPieceProduction(stage);
        production.ArrivedParticleType = PuzzleParticleType.ArrivedConditionReleaseAreParticle;
        production.Play(slot, area.PieceRendererPosition, area.DecrementTargetNum, Release(stage, afterLockAction), callback);
    }

    private static void PlayToGoalPieceProduction(PuzzleStage stage, PuzzleSlot slot, Action? callback, Action<PuzzleSlot>? afterLockAction)
    {
        var pieceInfo = new PuzzlePieceInfo(slot.Piece);
        var advanceAction = GetAdvancePieceProgressAction(stage, pieceInfo);
        if (PuzzlePieceUtility.ShouldFlyGoal(pieceInfo.PieceType))
        {
            GetProduction(stage).Play(slot, GetGoalPosition(pieceInfo), advanceAction, Release(stage, afterLockAction), callback);
            return;
        }

        advanceAction?.Invoke();
        stage.ReleasePiece(slot, afterLockAction, false);
        callback?.Invoke();
    }

    private static Action<PuzzleSlot> Release(PuzzleStage stage, Action<PuzzleSlot>? afterLockAction) => slot =>
    {
        stage.ReleasePiece(slot, afterLockAction, false);
        stage.StartFallingPieceDecision();
    };

    private static ToGoalPieceProduction GetProduction(PuzzleStage stage)
    {
        var production = PuzzleProductionGenerator.Instance.GetToGoalPieceProduction(stage);
        production.ArrivedParticleType = PuzzleParticleType.ArrivedGoalUIParticle;
        return production;
    }

    private static Vector2 GetGoalPosition(PuzzlePieceInfo pieceInfo) => PuzzleProductionGenerator.Instance.GetPieceUIPosition(pieceInfo);
}
