namespace Brindlecourt;

/// <summary>
/// All cells of a board. They are walked in the order in which the stage lists them, column by column.
/// </summary>
public sealed class PuzzleSlotSet : Behaviour
{
    /// <summary>A cell that is locked for longer was forgotten.</summary>
    private const double LongestLockSeconds = 30;

    private readonly PuzzlePositionDictionary<PuzzleSlot> _slotDict = new();
    private readonly PuzzlePositionDictionary<PuzzleSlot> _relatedSlotDict = new();

    public event Action<PuzzleSlot>? SelectedSlot;

    /// <summary>A cell itself has gone.</summary>
    public event Action<PuzzleSlot>? OnRelease;

    /// <summary>A trellis has gone, and its cell holds pieces.</summary>
    public event Action? ReleasedDamageReleasePassThroughSlot;

    /// <summary>The largest column and the largest row.</summary>
    public Vector2Int PositionMax { get; private set; }

    public void AddSlot(PuzzleSlot puzzleSlot)
    {
        Index(puzzleSlot);
        puzzleSlot.Touched += OnSelect;
        puzzleSlot.OnRelease += OnReleaseSlot;
        (puzzleSlot as PuzzleDamageReleasePassThroughSlot)?.Released += _ => ReleasedDamageReleasePassThroughSlot?.Invoke();
        PositionMax = new Vector2Int(
            Math.Max(PositionMax.X, puzzleSlot.Position.X), Math.Max(PositionMax.Y, puzzleSlot.Position.Y));
    }

    /// <summary>Finds all cells again after some have moved.</summary>
    public void UpdateSlotPositions()
    {
        PuzzleSlot[] slots = [.. _slotDict];
        _slotDict.Clear();
        _relatedSlotDict.Clear();
        foreach (var slot in slots)
        {
            Index(slot);
        }
    }

    /// <summary>Goes through the whole rectangle, column by column from the bottom; where there is no cell, with none.</summary>
    public void ExecuteActionInAllSlot(Action<PuzzleSlot?> action, int additionalX = 0, int additionalY = 0)
    {
        for (var x = 0; x <= PositionMax.X + additionalX; x++)
        {
            for (var y = 0; y <= PositionMax.Y + additionalY; y++)
            {
                action(GetSlot(new Vector2Int(x, y)));
            }
        }
    }

    public PuzzleSlot? GetSlot(Vector2Int position) => _slotDict[position];

    public PuzzleSlot? GetSlotFromRelatedPosition(Vector2Int relatedPosition) => _relatedSlotDict[relatedPosition];

    /// <param name="isContainsUnderPiece">Whether to look under blocks as well.</param>
    /// <param name="shouldCheckMatchingBlockType">Whether to look only under blocks that let a piece match.</param>
    public List<PuzzleSlot> GetSlotList(
        PuzzlePieceType pieceType, bool isContainsUnderPiece = false, bool shouldCheckMatchingBlockType = false)
    {
        var slots = new List<PuzzleSlot>();
        foreach (var slot in _slotDict)
        {
            if (PuzzleSlotUtility.SlotToPieceType(slot) == pieceType
                || (isContainsUnderPiece && PuzzleSlotUtility.GetPiece(slot, pieceType, shouldCheckMatchingBlockType) != null))
            {
                slots.Add(slot);
            }
        }

        return slots;
    }

    public List<PuzzleSlot> GetSlotList(PuzzleSlotType slotType) => [.. _slotDict.Where(slot => slot.SlotType == slotType)];

    /// <summary>Cells with a time-limit piece that the player can still match.</summary>
    public List<PuzzleSlot> GetValidTimeLimitPieceSlotList() => GetSlotList(PuzzlePieceType.TimeLimitPiece, true, true);

    /// <summary>What can match on the board now.</summary>
    /// <param name="isIncludeBlockPiece">Whether pieces under blocks that let them match are among it.</param>
    public MatchingPieceInfoSet GetMatchingPieceInfoSet(bool isIncludeBlockPiece) => new(_slotDict, isIncludeBlockPiece);

    public Vector2 SlotPositionToWorldPosition(Vector2Int slotPosition) =>
        Object.ToWorld(new Vector2(slotPosition.X, slotPosition.Y) * PuzzleSizeConfig.SLOT);

    /// <summary>Where the middle of these cells stands in the world.</summary>
    public Vector2 GetCenterPosition(List<Vector2Int> slotPositions) =>
        slotPositions.Aggregate(Vector2.Zero, (sum, position) => sum + SlotPositionToWorldPosition(position)) / slotPositions.Count;

    /// <summary>The nearest cell, whether the board has it or not.</summary>
    public Vector2Int WorldPositionToSlotPosition(Vector2 worldPosition)
    {
        var place = Object.ToLocal(worldPosition) / PuzzleSizeConfig.SLOT;
        return new Vector2Int((int)MathF.Round(place.X), (int)MathF.Round(place.Y));
    }

    /// <summary>Whether anything moves, opens or is locked. The locks of areas last for turns and do not count.</summary>
    public bool IsWorking()
    {
        foreach (var slot in _slotDict)
        {
            if (slot.IsOpening || (!slot.CanTouch && !PuzzleSlotUtility.IsSemiPermanentLock(slot)))
            {
                return true;
            }
        }

        return false;
    }

    protected override void OnUpdate()
    {
        foreach (var slot in _slotDict)
        {
            if (PuzzleSlotUtility.IsTemporaryLock(slot) && Time.Now - slot.LockedAt >= LongestLockSeconds)
            {
                // The player could not go on.
                CloudServicesManager.SendLog("Lock lifted", $"{slot.Position}", $"{slot.CurrentLockType}");
                slot.Unlock();
            }
        }
    }

    private void Index(PuzzleSlot slot)
    {
        _slotDict[slot.Position] = slot;
        _relatedSlotDict[slot.RelatedPosition] = slot;
    }

    private void OnSelect(PuzzleSlot puzzleSlot) => SelectedSlot?.Invoke(puzzleSlot);

    private void OnReleaseSlot(PuzzleSlot puzzleSlot)
    {
        puzzleSlot.OnRelease -= OnReleaseSlot;
        OnRelease?.Invoke(puzzleSlot);
    }
}
