/*
 * Plays the joint effect of two one-colour erasers as a chain of callbacks. Begin locks the cells
 * and moves both pieces to their midpoint, AppearAllPieceEraser puts one all-piece eraser in their
 * place, Invoke fires the blast through PuzzleBombPlayer, and Finish frees the two cells and lets
 * pieces fall. Two kinds of lock hold the board between these steps: one on the erasers' own
 * cells, one on the cells gathered in _targetSlotList.
 */
namespace Brindlecourt;

/// <summary>Two erasers that were swapped with each other: they meet, become an all-piece eraser, and that clears the board.</summary>
public sealed class PuzzleOneColorEraserDoublePlayer(
    PuzzleStage stage, PuzzleSlot oneColorEraserSlot1, PuzzleSlot oneColorEraserSlot2)
{
    private const float MeetSeconds = 0.25f;

    private readonly PuzzleSlot[] _oneColorEraserSlots = [oneColorEraserSlot1, oneColorEraserSlot2];
    private readonly List<PuzzleSlot> _targetSlotList = [];
    private PuzzleAllPieceEraser? _allPieceEraser;
    private Vector2 _allPieceEraserAppearPosition;

    public bool IsPlaying => _allPieceEraser is { IsAlive: true };

    public void Begin()
    {
        // Must come before the pass over all slots: LockTargetIfNeeded skips locked cells, so the
        // two erasers do not end up among the targets.
        LockOneColorEraserSlots();
        // Halfway between the two cells: x of 100 and 200 gives 150.
        _allPieceEraserAppearPosition = (oneColorEraserSlot1.Object.Position + oneColorEraserSlot2.Object.Position) / 2f;
        stage.Score.RecordUsedAllEraser(_allPieceEraserAppearPosition);
        stage.SlotSet.ExecuteActionInAllSlot(LockTargetIfNeeded);

        PuzzleProductionGenerator.Instance.PlayReplacementParticle(oneColorEraserSlot1, oneColorEraserSlot2);
        var sequence = new Sequence(stage.Object);
        foreach (var slot in _oneColorEraserSlots)
        {
            sequence.Join(slot.Piece!.Object.MoveTo(_allPieceEraserAppearPosition, MeetSeconds).With(Curve.InQuad));
        }

        sequence.OnEnd(AppearAllPieceEraser);
    }

    private void LockOneColorEraserSlots() =>
        Array.ForEach(_oneColorEraserSlots, static slot => slot.Lock(PuzzleSlotLockType.PlayOneColorEraser));

    /// <summary>Keeps the board as it is until the light reaches it.</summary>
    private void LockTargetIfNeeded(PuzzleSlot? slot)
    {
        if (slot is not { IsLocked: false, Piece: { } piece })
        {
            return;
        }

        slot.Lock(PuzzleSlotLockType.OneColorEraserTarget);
        _targetSlotList.Add(slot);
        // Pieces for which IsNotBroken holds are locked like the others, but add nothing to the
        // target count.
        if (!PuzzlePieceUtility.IsNotBroken(piece.PieceType))
        {
            stage.Score.AddOneColorEraserTargetCount(piece.Object.Position, 1);
        }
    }

    private void AppearAllPieceEraser()
    {
        foreach (var slot in _oneColorEraserSlots)
        {
            slot.UnlockFrom(PuzzleSlotLockType.PlayOneColorEraser);
            if (!PuzzlePieceFlyer.FlyIfNeeded(slot, null, null))
            {
                stage.ReleasePiece(slot, null, false);
            }
        }

        // The erasers have left their cells, which are locked again so that they stay reserved
        // until Finish.
        LockOneColorEraserSlots();
        _allPieceEraser = Templates.Make<PuzzleAllPieceEraser>(PuzzleAllPieceEraser.TEMPLATE_PATH, stage.Object);
        _allPieceEraser.Object.Position = _allPieceEraserAppearPosition;
        _allPieceEraser.PlayAppearAnimation(Invoke);
    }

    private void Invoke()
    {
        // Has to precede the blast, which would otherwise meet cells still held by this lock.
        _targetSlotList.ForEach(static slot => slot.UnlockFrom(PuzzleSlotLockType.OneColorEraserTarget));
        PuzzleBombPlayer.PlayPuzzleAllPieceEraser(_allPieceEraserAppearPosition, stage);
        _allPieceEraser!.PlayInvokeAnimation(Finish);
    }

    private void Finish()
    {
        foreach (var slot in _oneColorEraserSlots)
        {
            slot.UnlockFrom(PuzzleSlotLockType.PlayOneColorEraser);
            (slot as IReceiveActionTrigger)?.OnTriggerGimmick();
        }

        _allPieceEraser!.Object.Destroy();
        stage.StartFallingPieceDecision();
    }
}
