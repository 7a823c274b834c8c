namespace Brindlecourt;

/// <summary>A piece that falls onto the entrance goes on below the exit.</summary>
public sealed class PuzzleWarpInfo
{
    private Vector2Int _entrancePosition;
    private Vector2Int _exitPosition;

    public PuzzleWarpInfo()
    {
    }

    public PuzzleWarpInfo(Vector2Int entrancePosition, Vector2Int exitPosition)
    {
        _entrancePosition = entrancePosition;
        _exitPosition = exitPosition;
    }

    public Vector2Int EntrancePosition => _entrancePosition;

    public Vector2Int ExitPosition => _exitPosition;
}
