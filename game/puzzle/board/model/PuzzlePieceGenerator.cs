namespace Brindlecourt;

/// <summary>Makes pieces from their descriptions. The caller puts them into cells, and a cell gives its piece back.</summary>
public sealed class PuzzlePieceGenerator : ReuseBehaviourGenerator<PuzzlePieceGenerator>
{
    private const string TEMPLATE_PATH = "Prefab/Puzzle/Piece/Puzzle";

    private readonly Dictionary<PuzzlePieceType, PuzzlePiecePool> _poolDict = [];

    /// <summary>A piece that has no description yet. None for the kinds that only stand for a piece.</summary>
    public PuzzlePiece? GetPiece(PuzzlePieceType pieceType)
    {
        if (pieceType is PuzzlePieceType.None or PuzzlePieceType.RandomMatchingPiece)
        {
            return null;
        }

        if (!_poolDict.TryGetValue(pieceType, out var pool))
        {
            pool = CreatePool<PuzzlePiecePool>($"{pieceType}Pool", TEMPLATE_PATH + pieceType);
            _poolDict.Add(pieceType, pool);
        }

        return pool.Get<PuzzlePiece>();
    }

    public PuzzlePiece? GetPiece(PuzzlePieceInfo? info)
    {
        var piece = info == null ? null : GetPiece(info.PieceType);
        piece?.ApplyInfo(info!);
        return piece;
    }

    /// <summary>The top piece of a whole cell; each block holds what lies under it.</summary>
    public PuzzlePiece? GetPiece(PuzzlePieceInfoSet infoSet)
    {
        PuzzlePiece? topPiece = null;
        PuzzlePiece? previousPiece = null;
        for (var i = infoSet.InfoList.Count - 1; i >= 0; i--)
        {
            var piece = GetPiece(infoSet.InfoList[i]);
            if (topPiece == null)
            {
                topPiece = piece;
            }
            else
            {
                (previousPiece as PuzzleBlockPiece)?.SetUnderPiece(piece);
            }

            previousPiece = piece;
        }

        return topPiece;
    }

    public T? GetPiece<T>(PuzzlePieceType pieceType, int enduranceValue)
        where T : PuzzlePiece => GetPiece(new PuzzlePieceInfo(pieceType, enduranceValue)) as T;

    public PuzzlePiece GetMatchingPiece(MatchingPuzzlePieceType matchingPuzzlePieceType) =>
        GetPiece(new PuzzlePieceInfo(matchingPuzzlePieceType))!;

    public PuzzleBomb GetBomb(PuzzleBombType bombType) => (PuzzleBomb)GetPiece(new PuzzlePieceInfo(bombType))!;

    /// <summary>One for a move that is left after the clear.</summary>
    public PuzzleBomb GetBombFromActionCount() => GetBomb(PuzzleBalanceValue.GetBombTypeFromActionCount());

    public PuzzleOneColorEraser GetOneColorEraser() =>
        (PuzzleOneColorEraser)GetPiece(new PuzzlePieceInfo(PuzzlePieceType.OneColorEraser))!;
}
