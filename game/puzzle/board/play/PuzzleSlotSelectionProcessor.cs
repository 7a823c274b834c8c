namespace Brindlecourt;

/// <summary>Turns the cells that the player touches into selections, taps and swaps.</summary>
public sealed class PuzzleSlotSelectionProcessor(PuzzleStage stage)
{
    private readonly PuzzleSubItemPlayer _subItemPlayer = new(stage);
    private PuzzleSubItemPresenter? _subItemPresenter;
    private PuzzleSlot? _selectingSlot;

    /// <summary>A neighbour that was tapped after the selection. They swap when the finger lifts.</summary>
    private PuzzleSlot? _selectingAfterReleaseSlot;
    private bool _isReleaseDuringSelection;

    /// <summary>False while a swap is under way.</summary>
    private bool _canSelect = true;

    /// <summary>The selected cell; none when nothing is selected any more.</summary>
    public event Action<PuzzleSlot?>? ChangedSelectingSlot;

    /// <summary>Whether the next swap needs no match.</summary>
    private bool IsSwapping => _subItemPresenter?.SelectedType == PuzzleSubItemType.SwapPieces;

    /// <summary>From now on the player can also use tools. Taking one up or putting it away ends a selection.</summary>
    public void SetSubItemPresenter(PuzzleSubItemPresenter subItemPresenter)
    {
        _subItemPresenter = subItemPresenter;
        _subItemPresenter.ChangedSelect += CancelSelect;
    }

    /// <summary>Once a frame, before anything else happens on the board.</summary>
    public void Update()
    {
        CancelSelectIfNeeded();
        if (_selectingSlot == null || InputUtility.IsClickingOrTouching())
        {
            return;
        }

        if (_selectingAfterReleaseSlot != null)
        {
            OnSelectTwoSlot(_selectingSlot, _selectingAfterReleaseSlot);
        }
        else
        {
            _isReleaseDuringSelection = true;
        }
    }

    /// <summary>The player's finger has come to a cell.</summary>
    public void OnSelect(PuzzleSlot puzzleSlot)
    {
        if (!_canSelect)
        {
            return;
        }

        if (_subItemPresenter?.SelectedType is PuzzleSubItemType.EraseOnePiece or PuzzleSubItemType.EraseCrossPieces)
        {
            Erase(puzzleSlot, _subItemPresenter);
            return;
        }

        if (!PuzzleSlotUtility.CanPutPiece(puzzleSlot) || puzzleSlot.Piece is { CanReplace: false })
        {
            return;
        }

        CancelSelectIfNeeded();
        if (_selectingAfterReleaseSlot != null && _selectingAfterReleaseSlot != puzzleSlot)
        {
            // The finger went down on a neighbour and was dragged on: that neighbour is meant.
            OnSelectTwoSlot(_selectingAfterReleaseSlot, puzzleSlot);
        }
        else if (_selectingSlot == puzzleSlot)
        {
            OnSelectContinuousSlot(puzzleSlot);
        }
        else if (_selectingSlot != null && IsNeighbor(_selectingSlot, puzzleSlot))
        {
            if (_isReleaseDuringSelection)
            {
                _selectingAfterReleaseSlot = puzzleSlot;
            }
            else
            {
                OnSelectTwoSlot(_selectingSlot, puzzleSlot);
            }
        }
        else if (puzzleSlot.Piece != null)
        {
            ChangeSelectingSlot(puzzleSlot);
        }
    }

    public void CancelSelect() => ChangeSelectingSlot(null);

    private static bool IsNeighbor(PuzzleSlot slotA, PuzzleSlot slotB) => DirectionTypeUtility.IsNeighbor(slotA.Position, slotB.Position);

    /// <summary>Between two touches a match may take the piece or its neighbour.</summary>
    private void CancelSelectIfNeeded()
    {
        if (_selectingSlot is { CanTouch: false } or { Piece: null } || _selectingAfterReleaseSlot is { CanTouch: false })
        {
            CancelSelect();
        }
    }

    private void ChangeSelectingSlot(PuzzleSlot? puzzleSlot)
    {
        _selectingSlot = puzzleSlot;
        _selectingAfterReleaseSlot = null;
        _isReleaseDuringSelection = false;
        ChangedSelectingSlot?.Invoke(puzzleSlot);
    }

    /// <summary>A cell that the tool can do nothing to leaves it in the player's hand.</summary>
    private void Erase(PuzzleSlot puzzleSlot, PuzzleSubItemPresenter subItemPresenter)
    {
        var isErased = subItemPresenter.SelectedType == PuzzleSubItemType.EraseOnePiece
            ? _subItemPlayer.EraseOnePieceIfNeeded(puzzleSlot, stage.StartFallingPieceDecision)
            : _subItemPlayer.EraseCrossPiecesIfNeeded(puzzleSlot);
        if (isErased)
        {
            UseSubItem(subItemPresenter);
        }
    }

    private void UseSubItem(PuzzleSubItemPresenter subItemPresenter)
    {
        stage.Score.RecordUsedSubItem(subItemPresenter.SelectedType!.Value);
        subItemPresenter.OnUseSubItem();
    }

    private void OnSelectContinuousSlot(PuzzleSlot selectSlot)
    {
        if (!IsSwapping && PuzzlePieceGimmickPlayer.PlayIfNeeded(stage, selectSlot, isSelectContinuous: true, unlockSlotAction: null))
        {
            stage.OnDoneSlotAction(false);
        }
    }

    private void OnSelectTwoSlot(PuzzleSlot slotA, PuzzleSlot slotB)
    {
        if (IsNeighbor(slotA, slotB))
        {
            SelectTwoSlot(slotA, slotB);
        }

        CancelSelect();
    }

    private void SelectTwoSlot(PuzzleSlot slotA, PuzzleSlot slotB)
    {
        if (stage.Setting.MoatSetting.ExistMoat(slotA.Position, slotB.Position))
        {
            return;
        }

        _canSelect = false;
        if (IsSwapping)
        {
            _subItemPlayer.SwapPieces(slotA, slotB, ActivateSelect);
            UseSubItem(_subItemPresenter!);
            stage.OnDoneSlotAction(true);
            return;
        }

        var result = PuzzleMatchChecker.Check(
            stage.SlotSet.GetMatchingPieceInfoSet(true), new PuzzleSlotInfo(slotA), new PuzzleSlotInfo(slotB));
        stage.SelectTwoSlot(slotA, slotB, result, ActivateSelect);
    }

    private void ActivateSelect() => _canSelect = true;
}
