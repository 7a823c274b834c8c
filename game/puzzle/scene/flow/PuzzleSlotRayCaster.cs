namespace Brindlecourt;

/// <summary>Finds the cells under the player's finger. It is on while the board may be touched.</summary>
public sealed class PuzzleSlotRayCaster : Behaviour
{
    /// <summary>How far the finger moves before it is clear where its piece shall go.</summary>
    private const float ClearDistance = 0.35f * PuzzleSizeConfig.SLOT;

    /// <summary>A way whose smaller part is a larger share of the other one leads to a corner, which means nothing.</summary>
    private const float ClearShare = 0.8f;

    [FromTemplate] private PuzzleSubItemPresenter? _subItemPresenter;
    private PuzzleSlot? _touchingPuzzleSlot;
    private PuzzleSlot? _beforeSlot;

    /// <summary>Where the finger was when it came to its cell.</summary>
    private Vector2 _touchPosition;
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
        var touch = InputUtility.IsClickingOrTouching() ? Pointer.Touches[0] : null;
        if (touch is null or { IsBegun: true })
        {
            _shouldRay = true;
            _touchingPuzzleSlot = null;
        }

        if (touch is { IsBegun: true })
        {
            Cast(touch.PressPosition);
        }

        // The first cast may have set off a bomb and closed the board.
        if (touch is not null && IsEnabled)
        {
            Cast(InputUtility.GetClickingOrTouchingPosition());
        }
    }

    private void Cast(Vector2 position)
    {
        if (!_shouldRay || PuzzlePresenter.CurrentState != PuzzlePresenter.State.Playing || Pointer.IsOverCanvas(position))
        {
            return;
        }

        var finger = Camera.ScreenToWorld(Camera.Main, position);
        if (Collider.At(GetAim(finger))?.Get<PuzzleSlot>() is { } slot && CanTouch(slot))
        {
            _touchPosition = finger;
            Touch(slot);
        }
    }

    /// <summary>
    /// A piece goes to the neighbour that the finger moves towards. The cell below the finger could be the next but one after a quick
    /// flick, or lie across a corner after a slanting one.
    /// </summary>
    private Vector2 GetAim(Vector2 finger)
    {
        if (_touchingPuzzleSlot is not { Piece: not null } touchingSlot)
        {
            return finger;
        }

        var way = finger - _touchPosition;
        var (width, height) = (Math.Abs(way.X), Math.Abs(way.Y));
        if (Math.Max(width, height) < ClearDistance || Math.Min(width, height) > ClearShare * Math.Max(width, height))
        {
            return touchingSlot.Object.Position;
        }

        var direction = width > height ? new Vector2(Math.Sign(way.X), 0f) : new Vector2(0f, Math.Sign(way.Y));
        return touchingSlot.Object.Position + (direction * PuzzleSizeConfig.SLOT);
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
