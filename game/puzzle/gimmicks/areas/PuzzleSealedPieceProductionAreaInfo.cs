namespace Brindlecourt;

/// <summary>A block of two by two cells that throws seals onto the board at each hit.</summary>
public sealed class PuzzleSealedPieceProductionAreaInfo
{
    private Vector2Int _pos;
    private int _ed;
    private int _ped;

    public PuzzleSealedPieceProductionAreaInfo()
    {
    }

    public PuzzleSealedPieceProductionAreaInfo(Vector2Int position, int enduranceValue, int pieceEnduranceValue)
    {
        _pos = position;
        _ed = enduranceValue;
        _ped = pieceEnduranceValue;
    }

    /// <summary>The lower left cell.</summary>
    public Vector2Int Position => _pos;

    public int EnduranceValue => _ed;

    /// <summary>The endurance of the sealed pieces that it makes.</summary>
    public int PieceEnduranceValue => _ped;
}
