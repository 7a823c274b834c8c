namespace Brindlecourt;

/// <summary>One thing that the inclusion pieces of a stage may hold, and how often.</summary>
public sealed class PuzzleInclusionPieceContentsInfo
{
    private PuzzleInclusionPieceContentsType _contentsType;
    private float _ratio = 1f;

    public PuzzleInclusionPieceContentsInfo()
    {
    }

    public PuzzleInclusionPieceContentsInfo(PuzzleInclusionPieceContentsType contentsType, float ratio)
    {
        _contentsType = contentsType;
        _ratio = ratio;
    }

    public PuzzleInclusionPieceContentsType ContentsType => _contentsType;

    public float Ratio { get => _ratio; set => _ratio = value; }
}
