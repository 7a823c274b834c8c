namespace Brindlecourt;

/// <summary>How many pieces of a kind may be on the board at once.</summary>
public sealed class PuzzlePieceMaxPopNumInfo
{
    private PuzzleSpwanPieceType _pieceType;
    private int _maxPopNum = 1;

    public PuzzlePieceMaxPopNumInfo()
    {
    }

    public PuzzlePieceMaxPopNumInfo(PuzzleSpwanPieceType pieceType, int maxPopNum)
    {
        _pieceType = pieceType;
        _maxPopNum = maxPopNum;
    }

    public PuzzleSpwanPieceType PieceType => _pieceType;

    public int MaxPopNum => _maxPopNum;
}
