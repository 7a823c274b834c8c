namespace Brindlecourt;

/// <summary>One cell of a stage: its kind and what lies in it at the start.</summary>
public sealed class PuzzleSlotInfo
{
    private PuzzleSlotType _slotType;
    private Vector2Int _position;
    private PuzzlePieceInfoSet _pieceInfoSet = new();
    private Vector2Int _relatedPosition = new(-1, -1);
    private int _intValue;

    public PuzzleSlotInfo()
    {
    }

    public PuzzleSlotInfo(PuzzleSlotType slotType, Vector2Int position, PuzzlePieceType pieceType)
    {
        _slotType = slotType;
        _position = position;
        _pieceInfoSet.Init(new PuzzlePieceInfo(pieceType));
    }

    public PuzzleSlotType SlotType { get => _slotType; set => _slotType = value; }

    public Vector2Int Position => _position;

    public PuzzlePieceInfoSet PieceInfoSet => _pieceInfoSet;

    /// <summary>The cell that this one leads to or comes from; (-1, -1) for none.</summary>
    public Vector2Int RelatedPosition { get => _relatedPosition; set => _relatedPosition = value; }

    /// <summary>Progress, endurance or colour of a special cell.</summary>
    public int IntValue { get => _intValue; set => _intValue = value; }
}
