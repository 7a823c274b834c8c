namespace Brindlecourt;

/// <summary>Moves one tray of a belt by one step. Where the belt ends, the tray fades out and comes back in at its start.</summary>
public sealed class PuzzleBeltConveyorMover(PuzzleStage stage, PuzzleBeltConveyorSlot targetSlot)
{
    private Vector2 _startPosition;
    private Vector2 _goalPosition;
    private Vector2 _warpStartPosition;
    private Vector2 _warpGoalPosition;
    private bool _isWarp;

    /// <summary>What lay on the tray at the start. A blast or a plane may take it on the way.</summary>
    private PuzzlePiece? _targetPiece;

    public PuzzleBeltConveyorSlot TargetSlot => targetSlot;

    public void Begin()
    {
        var slotSet = stage.SlotSet;
        var (position, next) = (targetSlot.Position, targetSlot.RelatedPosition);
        _startPosition = slotSet.SlotPositionToWorldPosition(position);
        _goalPosition = slotSet.SlotPositionToWorldPosition(next);
        _isWarp = !DirectionTypeUtility.IsNeighbor(position, next);
        if (_isWarp)
        {
            _warpStartPosition = _startPosition + GetHalfStep(slotSet.GetSlotFromRelatedPosition(position)!);
            _warpGoalPosition = _goalPosition - GetHalfStep(slotSet.GetSlot(next)!);
        }

        _targetPiece = targetSlot.Piece;
        _targetPiece?.StopLandingIfNeeded();
    }

    /// <param name="progress">From 0 to 1, eased.</param>
    public void Update(float progress)
    {
        if (!_isWarp)
        {
            targetSlot.Object.Position = Vector2.Lerp(_startPosition, _goalPosition, progress);
            return;
        }

        var adjustValue = PuzzleAdjustValue.Instance;
        Fade(adjustValue.WarpAlphaAnimationCurve.Evaluate(progress), adjustValue.WarpScaleAnimationCurve.Evaluate(progress));
        targetSlot.Object.Position = progress < 0.5f
            ? Vector2.Lerp(_startPosition, _warpStartPosition, progress * 2f)
            : Vector2.Lerp(_warpGoalPosition, _goalPosition, (progress * 2f) - 1f);
    }

    public void Finish()
    {
        if (_isWarp)
        {
            Fade(1f, 1f);
        }

        targetSlot.Object.Position = _goalPosition;
        targetSlot.Piece?.UpdateSortingOrder(0);
    }

    /// <summary>Half a cell in the direction in which the belt leaves that tray; nothing where it jumps.</summary>
    private static Vector2 GetHalfStep(PuzzleSlot slot) =>
        DirectionTypeUtility.IsNeighbor(slot.Position, slot.RelatedPosition)
            ? new Vector2(slot.RelatedPosition.X - slot.Position.X, slot.RelatedPosition.Y - slot.Position.Y) * PuzzleSizeConfig.SLOT / 2f
            : Vector2.Zero;

    private void Fade(float alpha, float scale)
    {
        targetSlot.Alpha = alpha;
        targetSlot.Object.LocalScale = new Vector2(scale);
        if (_targetPiece == targetSlot.Piece)
        {
            _targetPiece?.FadeStack(alpha);
        }
        else
        {
            // It may have come out from under a block, or have left for another cell.
            _targetPiece?.FadeStack(1f);
            _targetPiece = targetSlot.Piece;
        }
    }
}
