namespace Brindlecourt;

/// <summary>
/// A snapshot of the pieces that can match. Swaps and colours are tried on it, so that the board, a stage that does not exist
/// yet and a planned shuffle are all searched by the same rules.
/// </summary>
public sealed class MatchingPieceInfoSet
{
    private readonly PuzzlePositionDictionary<MatchingPieceInfo> _infoDict = new();
    private Vector2Int _tmpPosition;
    private MatchingPuzzlePieceType _beforeMatchingPieceType;
    private bool _isCreatedTmpInfo;

    /// <summary>Empty, or a copy that shares nothing.</summary>
    public MatchingPieceInfoSet(MatchingPieceInfoSet? infoSet = null)
    {
        if (infoSet != null)
        {
            Copy(infoSet);
        }
    }

    /// <summary>The board as it is now. What is locked or moves neither matches nor carries a line.</summary>
    /// <param name="isIncludeBlockPiece">Whether pieces under blocks that let them match are among it.</param>
    public MatchingPieceInfoSet(PuzzlePositionDictionary<PuzzleSlot> slotDict, bool isIncludeBlockPiece)
    {
        IsIncludeBlockPiece = isIncludeBlockPiece;
        foreach (var slot in slotDict)
        {
            CreateInfoIfNeeded(slot);
        }
    }

    /// <summary>Walked in the order in which the board's cells came in.</summary>
    public PuzzlePositionDictionary<MatchingPieceInfo> InfoDict => _infoDict;

    /// <summary>Whether pieces under blocks are among them.</summary>
    public bool IsIncludeBlockPiece { get; private set; }

    /// <summary>The plain pieces, which a shuffle may move.</summary>
    public List<MatchingPieceInfo> BasicPieceInfoList =>
        [.. _infoDict.Where(info => info.PieceType == PuzzlePieceType.BasicPiece)];

    public void Copy(MatchingPieceInfoSet targetInfoSet)
    {
        _infoDict.Clear();
        foreach (var info in targetInfoSet._infoDict)
        {
            _infoDict[info.Position] = new MatchingPieceInfo(info);
        }

        IsIncludeBlockPiece = targetInfoSet.IsIncludeBlockPiece;
    }

    public MatchingPieceInfo CreateInfo(
        Vector2Int position, PuzzlePieceType pieceType, MatchingPuzzlePieceType matchingPieceType, bool isUnderBlockPiece)
    {
        var info = new MatchingPieceInfo(position, pieceType, matchingPieceType, isUnderBlockPiece);
        _infoDict[position] = info;
        return info;
    }

    public MatchingPieceInfo? GetMatchingPieceInfo(Vector2Int position) => _infoDict[position];

    public List<MatchingPieceInfo> GetMatchingPieceInfoList(List<Vector2Int> matchPositionList) =>
        [.. matchPositionList.Select(GetMatchingPieceInfo).OfType<MatchingPieceInfo>()];

    public List<Vector2Int> GetPositionList() => [.. _infoDict.Select(info => info.Position)];

    public void RemoveMatchingPieceInfo(Vector2Int position) => _infoDict.Remove(position);

    /// <summary>Tries a swap; the same call again takes it back. A piece under a block stays where it is.</summary>
    public void Replace(Vector2Int positionA, Vector2Int positionB)
    {
        var a = _infoDict[positionA];
        var b = _infoDict[positionB];
        if (a is { IsUnderBlockPiece: true } || b is { IsUnderBlockPiece: true })
        {
            return;
        }

        _infoDict.Replace(positionA, positionB);
        if (a != null)
        {
            a.Position = positionB;
        }

        if (b != null)
        {
            b.Position = positionA;
        }
    }

    /// <summary>Tries a colour in one cell until <see cref="ReturnTmp"/>.</summary>
    public void SetTmp(Vector2Int position, PuzzlePieceType pieceType, MatchingPuzzlePieceType matchingPieceType)
    {
        _tmpPosition = position;
        var info = _infoDict[position];
        _isCreatedTmpInfo = info == null;
        info ??= CreateInfo(position, pieceType, matchingPieceType, isUnderBlockPiece: false);
        _beforeMatchingPieceType = info.MatchingPieceType;
        info.MatchingPieceType = matchingPieceType;
    }

    public void ReturnTmp()
    {
        if (_isCreatedTmpInfo)
        {
            _infoDict.Remove(_tmpPosition);
        }
        else
        {
            _infoDict[_tmpPosition]!.MatchingPieceType = _beforeMatchingPieceType;
        }
    }

    private void CreateInfoIfNeeded(PuzzleSlot slot)
    {
        if (slot.CanTouch && PuzzleSlotUtility.GetMatchingPieceIfNeeded(slot) is { } piece)
        {
            var isUnderBlockPiece = piece != slot.Piece;
            if (IsIncludeBlockPiece || !isUnderBlockPiece)
            {
                CreateInfo(slot.Position, piece.PieceType, piece.MatchingPieceType, isUnderBlockPiece);
            }
        }
    }
}
