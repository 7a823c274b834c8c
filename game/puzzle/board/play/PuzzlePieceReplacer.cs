namespace Brindlecourt;

/// <summary>Swaps two pieces, or lets them show that they will not be swapped.</summary>
public sealed class PuzzlePieceReplacer(PuzzleStage stage)
{
    private const string SWAP_SE = "SE/SwapPieces";

    /// <summary>How much larger the piece in the player's hand looks than the one that makes room for it.</summary>
    private const float LiftedScale = 1.08f;

    private readonly PuzzleAdjustValue _adjustValue = PuzzleAdjustValue.Instance;

    public bool IsPlaying { get; private set; }

    /// <summary>Whether a swap without a match is played all the same, because it sets off a special piece.</summary>
    public static bool ShouldInvokeWhenReplace(PuzzleSlot puzzleSlotA, PuzzleSlot puzzleSlotB)
    {
        return puzzleSlotA.Piece is PuzzleBomb || puzzleSlotB.Piece is PuzzleBomb
            || IsEraserWithTarget(puzzleSlotA, puzzleSlotB) || IsEraserWithTarget(puzzleSlotB, puzzleSlotA);

        static bool IsEraserWithTarget(PuzzleSlot eraserSlot, PuzzleSlot targetSlot) =>
            eraserSlot.Piece is PuzzleOneColorEraser && PuzzlePieceGimmickPlayer.CanPlayOneColorEraser(targetSlot);
    }

    /// <summary>Lets the cell's piece come to the middle of the cell, together with what the sequence plays last.</summary>
    public static void JoinReplaceTweenIfNeeded(PuzzleSlot puzzleSlot, Sequence sequence, float swapTime, Curve swapAnimationCurve)
    {
        if (puzzleSlot.Piece is { } piece)
        {
            piece.StopLandingIfNeeded();
            sequence.Join(piece.Object.MoveLocalTo(Vector2.Zero, swapTime).With(swapAnimationCurve));
        }
    }

    /// <param name="puzzleSlotA">The cell whose piece the player moves.</param>
    /// <param name="result">What the swap matches.</param>
    /// <param name="shouldPlayGimmick">Whether special pieces go off at the end.</param>
    /// <param name="callback">Runs when the pieces have arrived, before their match is resolved.</param>
    public void Replace(
        PuzzleSlot puzzleSlotA, PuzzleSlot puzzleSlotB, PuzzleMatchResult result, bool shouldPlayGimmick, Action? callback)
    {
        IsPlaying = true;
        var movedPiece = puzzleSlotA.Piece;
        puzzleSlotA.SetPiece(puzzleSlotB.Piece, false);
        puzzleSlotB.SetPiece(movedPiece, false);
        var sequence = BeginSequence(puzzleSlotA, puzzleSlotB, movedPiece, _adjustValue.PieceSwapTime);
        JoinReplaceTweenIfNeeded(puzzleSlotA, sequence, _adjustValue.PieceSwapTime, _adjustValue.PieceSwapAnimationCurve);
        JoinReplaceTweenIfNeeded(puzzleSlotB, sequence, _adjustValue.PieceSwapTime, _adjustValue.PieceSwapAnimationCurve);
        sequence.OnEnd(() =>
        {
            IsPlaying = false;
            callback?.Invoke();
            FinishReplacePiece(puzzleSlotA, puzzleSlotB, result, shouldPlayGimmick);
        });
    }

    /// <summary>Both pieces set out for each other's cell and turn back.</summary>
    public void PlayNotMatchAciton(PuzzleSlot puzzleSlotA, PuzzleSlot puzzleSlotB, Action? callback)
    {
        var stopMoveAction = puzzleSlotA.Piece?.StartMove() + puzzleSlotB.Piece?.StartMove();
        var way = puzzleSlotB.Object.Position - puzzleSlotA.Object.Position;
        var sequence = BeginSequence(puzzleSlotA, puzzleSlotB, puzzleSlotA.Piece, 2 * _adjustValue.PieceSwapTime);
        JoinNotMatchTweenIfNeeded(sequence, puzzleSlotA.Piece, way);
        JoinNotMatchTweenIfNeeded(sequence, puzzleSlotB.Piece, -way);
        sequence.OnEnd(() =>
        {
            stopMoveAction?.Invoke();
            callback?.Invoke();
        });
    }

    /// <summary>What every swap begins and ends with: the sound, the locks, and the player's piece in front.</summary>
    private static Sequence BeginSequence(PuzzleSlot puzzleSlotA, PuzzleSlot puzzleSlotB, PuzzlePiece? movedPiece, float seconds)
    {
        SEManager.Instance?.Play(SWAP_SE);
        PuzzleProductionGenerator.Instance.PlayReplacementParticle(puzzleSlotA, puzzleSlotB);
        PuzzleSlot[] lockedSlots = [.. new[] { puzzleSlotA, puzzleSlotB }.Where(slot => !slot.IsLocked)];
        foreach (var slot in lockedSlots)
        {
            slot.Lock(PuzzleSlotLockType.Replace);
        }

        var sequence = new Sequence(puzzleSlotA.Object.Parent!);
        if (movedPiece != null)
        {
            movedPiece.UpdateSortingOrder(PuzzleSortingLayerType.FrontOfPiece, 0);
            sequence.Join(movedPiece.Object.ScaleTo(LiftedScale, seconds).With(Curve.ThereAndBack));
        }

        sequence.OnEnd(() =>
        {
            movedPiece?.UpdateSortingOrder(0);
            foreach (var slot in lockedSlots)
            {
                slot.UnlockFrom(PuzzleSlotLockType.Replace);
            }
        });
        return sequence;
    }

    private void JoinNotMatchTweenIfNeeded(Sequence sequence, PuzzlePiece? piece, Vector2 to)
    {
        if (piece != null)
        {
            sequence.Join(new Sequence(piece.Object).Append(Move(to)).Append(Move(Vector2.Zero)));
        }

        Tween Move(Vector2 place) =>
            piece.Object.MoveLocalTo(place, _adjustValue.PieceSwapTime).With(_adjustValue.PieceSwapAnimationCurve);
    }

    private void FinishReplacePiece(
        PuzzleSlot puzzleSlotA, PuzzleSlot puzzleSlotB, PuzzleMatchResult result, bool shouldPlayGimmick)
    {
        var hasLeft = PuzzleFallingQuotaPiece.FinishFallIfNeeded(stage, puzzleSlotA)
            | PuzzleFallingQuotaPiece.FinishFallIfNeeded(stage, puzzleSlotB);
        if (shouldPlayGimmick)
        {
            PuzzlePieceGimmickPlayer.PlayIfNeeded(stage, puzzleSlotA, puzzleSlotB);
        }

        if (result.IsMatch)
        {
            stage.OnMatch(result);
        }
        else if (hasLeft)
        {
            stage.StartFallingPieceDecision();
        }
    }
}
