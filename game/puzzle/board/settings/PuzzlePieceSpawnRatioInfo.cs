namespace Brindlecourt;

/// <summary>How often a kind of piece falls in.</summary>
public sealed class PuzzlePieceSpawnRatioInfo
{
    private PuzzleSpwanPieceType _pieceType;
    private float _ratio = 1f;

    public PuzzlePieceSpawnRatioInfo()
    {
    }

    public PuzzlePieceSpawnRatioInfo(PuzzleSpwanPieceType pieceType, float ratio)
    {
        _pieceType = pieceType;
        _ratio = ratio;
    }

    public PuzzleSpwanPieceType PieceType => _pieceType;

    public float Ratio => _ratio;
}
