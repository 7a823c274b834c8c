namespace Brindlecourt;

/// <summary>A block of two by two cells that each hit brings closer to releasing falling-quota pieces.</summary>
public sealed class PuzzleFallingQuotaPieceAreaInfo
{
    private Vector2Int _position;
    private int _progress;

    public PuzzleFallingQuotaPieceAreaInfo()
    {
    }

    public PuzzleFallingQuotaPieceAreaInfo(Vector2Int position, int progress)
    {
        _position = position;
        _progress = progress;
    }

    /// <summary>The lower left cell.</summary>
    public Vector2Int Position => _position;

    /// <summary>From 0 to 3, where it opens.</summary>
    public int Progress => _progress;
}
