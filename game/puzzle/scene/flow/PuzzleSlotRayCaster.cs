namespace Brindlecourt;

/// <summary>Finds the cells under the player's finger. It is on while the board may be touched.</summary>
public sealed class PuzzleSlotRayCaster : Behaviour
{
    [FromTemplate] private PuzzleSubItemPresenter? _subItemPresenter;
    private PuzzleSlot? _touchingPuzzleSlot;
    private PuzzleSlot? _beforeSlot;
    private List<Vector2Int> _targetSlotPositionList = [];
    private bool _shouldRay = true;
    private bool _shouldDoubleTap = true;

    /// <summary>Lets only these cells be touched. Of several, none twice in a row.</summary>
    public void SetTargetSlotPositionList(List<Vector2Int> positionList)
    {
        _targetSlotPositionList = positionList;
        _beforeSlot = null;
        _shouldDoubleTap = positionList.Count < 2;
    }

    public void ResetTargetSlotPositionList() => SetTargetSlotPositionList([]);

    protected override void OnUpdate()
    {
        if (!InputUtility.IsClickingOrTouching())
        {
            _shouldRay = true;
            _touchingPuzzleSlot = null;
            return;
        }

        var position = InputUtility.GetClickingOrTouchingPosition();
        if (!_shouldRay || PuzzlePresenter.CurrentState != PuzzlePresenter.State.Playing || Pointer.IsOverCanvas(position))
        {
            return;
        }

        if (Collider.At(Camera.ScreenToWorld(Camera.Main, position))?.Get<PuzzleSlot>() is { } slot && CanTouch(slot))
        {
            Touch(slot);
        }
    }

    private bool CanTouch(PuzzleSlot slot) =>
        slot != _touchingPuzzleSlot
        && (_subItemPresenter?.SelectedType is { } subItemType ? PuzzleSubItemPlayer.CanUseSlot(slot, subItemType) : slot.CanTouch)
        && (_targetSlotPositionList.Count == 0 || _targetSlotPositionList.Contains(slot.Position))
        && (slot != _beforeSlot || _shouldDoubleTap);

    private void Touch(PuzzleSlot slot)
    {
        slot.OnTouch();

        // One press moves one piece.
        _shouldRay = _touchingPuzzleSlot?.Piece == null;
        _touchingPuzzleSlot = slot;
        _beforeSlot = slot;
    }
}
