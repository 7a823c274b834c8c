namespace Brindlecourt;

/// <summary>All brooms of a board. It says which of them takes a removed piece, and lets a full one sweep.</summary>
public sealed class PuzzleOneDirectionEraserPieceSet
{
    private readonly PuzzleStage _stage;
    private readonly Dictionary<PuzzleOneDirectionEraserPiece, PuzzleSlot> _targetSlotDict = [];

    private PuzzleOneDirectionEraserPieceSet(PuzzleStage stage, List<PuzzleSlot> slotList)
    {
        _stage = stage;
        foreach (var slot in slotList)
        {
            var piece = (PuzzleOneDirectionEraserPiece)slot.Piece!;
            _targetSlotDict.Add(piece, slot);
            piece.Fulled += OnFulled;
        }
    }

    /// <summary>None when the board has no broom.</summary>
    public static PuzzleOneDirectionEraserPieceSet? CreateIfNeeded(PuzzleStage stage)
    {
        var slotList = stage.SlotSet.GetSlotList(PuzzlePieceType.OneDirectionEraserPiece);
        return slotList.Count > 0 ? new PuzzleOneDirectionEraserPieceSet(stage, slotList) : null;
    }

    /// <summary>None when no broom of the colour has room. Of equal ones the first.</summary>
    public PuzzleOneDirectionEraserPiece? GetTargetPieceIfNeeded(MatchingPuzzlePieceType matchingPieceType) => _targetSlotDict.Keys
        .Where(piece => piece.MatchingPieceType == matchingPieceType && piece.IsRequiredPiece)
        .MaxBy(static piece => piece.Priority);

    private void OnFulled(PuzzleOneDirectionEraserPiece piece)
    {
        piece.Fulled -= OnFulled;
        _targetSlotDict.Remove(piece, out var slot);
        PuzzleProductionGenerator.Instance.GetPuzzleOneDirectionEraserPiecePlayer().Play(_stage, slot!);
    }
}
