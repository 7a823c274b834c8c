using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>
/// What lies in one cell, from the bottom up: the piece itself, then the blocks that cover it in a fixed order.
/// </summary>
public sealed class PuzzlePieceInfoSet
{
    [JsonInclude, JsonPropertyName("_infoList")]
    public List<PuzzlePieceInfo> InfoList { get; private set; } = [new(PuzzlePieceType.None)];

    public PuzzlePieceInfo TopPieceInfo => InfoList[^1];

    public PuzzlePieceType TopPieceType => InfoList.Count == 0 ? PuzzlePieceType.None : TopPieceInfo.PieceType;

    public MatchingPuzzlePieceType TopMatchingPieceType => TopPieceInfo.MatchingPieceType;

    public void Init(PuzzlePieceInfo pieceInfo) => InfoList = [PuzzlePieceInfo.Clone(pieceInfo)];

    public PuzzlePieceInfo? GetInfo(PuzzlePieceType pieceType) => InfoList.Find(info => info.PieceType == pieceType);

    /// <summary>
    /// The piece whose colour counts: looks down through blocks, and through those that stop a match only when asked.
    /// </summary>
    public PuzzlePieceInfo? GetUnderPieceOrPieceInfo(bool isContainNotMatchingBlock)
    {
        PuzzlePieceInfo? found = null;
        for (var i = InfoList.Count - 1; i >= 0; i--)
        {
            found = InfoList[i];
            if (!PuzzlePieceUtility.IsBlockType(found.PieceType)
                || (!isContainNotMatchingBlock && !PuzzlePieceUtility.IsMatchingBlockType(found.PieceType)))
            {
                break;
            }
        }

        return found;
    }

    /// <summary>Puts a piece under the blocks, or a block over the piece. The info becomes part of the cell.</summary>
    /// <param name="shouldCheckSame">Whether putting the same piece again makes its colour random.</param>
    public void ChangeInfo(PuzzlePieceInfo pieceInfo, bool shouldCheckSame)
    {
        if (InfoList.Count == 0)
        {
            InfoList.Add(pieceInfo);
            return;
        }

        if (PuzzlePieceUtility.IsBlockType(pieceInfo.PieceType))
        {
            PutBlock(pieceInfo);
        }
        else
        {
            if (shouldCheckSame && InfoList[0].IsEqual(pieceInfo))
            {
                pieceInfo = new PuzzlePieceInfo(PuzzlePieceType.RandomMatchingPiece);
            }

            PutBasePiece(pieceInfo);
        }

        RemoveNotCompatiblePieceIfNeeded(pieceInfo.PieceType);
        RemoveChildPieceIfNeeded(pieceInfo.PieceType);
        if (InfoList.Count == 0)
        {
            InfoList.Add(new PuzzlePieceInfo(PuzzlePieceType.None));
        }
    }

    /// <summary>The same block a second time takes it away.</summary>
    private void PutBlock(PuzzlePieceInfo block)
    {
        var no = InfoList.FindIndex(info => info.PieceType == block.PieceType);
        if (no < 0 && block.PieceType is PuzzlePieceType.PackingPiece or PuzzlePieceType.ColorPackingPiece)
        {
            no = InfoList.FindIndex(info => info.PieceType is PuzzlePieceType.PackingPiece or PuzzlePieceType.ColorPackingPiece);
        }

        if (no < 0)
        {
            InfoList.Add(block);
        }
        else if (InfoList[no].IsEqual(block))
        {
            InfoList.RemoveAt(no);
        }
        else
        {
            InfoList[no] = block;
        }

        SortInfo();
    }

    private void PutBasePiece(PuzzlePieceInfo basePiece)
    {
        if (PuzzlePieceUtility.IsBlockType(InfoList[0].PieceType))
        {
            InfoList.Insert(0, basePiece);
        }
        else
        {
            InfoList[0] = basePiece;
        }
    }

    /// <summary>Leaves a pile that holds one kind twice as it is.</summary>
    private void SortInfo()
    {
        var sorted = InfoList.Take(1).Where(info => !PuzzlePieceUtility.IsBlockType(info.PieceType)).ToList();
        sorted.AddRange(PuzzlePieceUtility.BLOCK_PIECE_OVERLAP_ORDER_LIST.Select(GetInfo).OfType<PuzzlePieceInfo>());
        if (sorted.Count == InfoList.Count)
        {
            InfoList = sorted;
        }
    }

    /// <summary>Of hard, weak and weak quota pieces a cell holds only the latest.</summary>
    private void RemoveNotCompatiblePieceIfNeeded(PuzzlePieceType newPieceType)
    {
        if (IsExclusive(newPieceType))
        {
            InfoList.RemoveAll(info => IsExclusive(info.PieceType) && info.PieceType != newPieceType);
        }

        static bool IsExclusive(PuzzlePieceType pieceType) =>
            pieceType is PuzzlePieceType.HardPiece or PuzzlePieceType.WeakPiece or PuzzlePieceType.WeakQuotaPiece;
    }

    /// <summary>Hard and weak pieces fill their cell; only specials and obstacles can wait under them.</summary>
    private void RemoveChildPieceIfNeeded(PuzzlePieceType newPieceType)
    {
        if (newPieceType is not (PuzzlePieceType.HardPiece or PuzzlePieceType.WeakPiece))
        {
            return;
        }

        var under = InfoList.FindIndex(info => info.PieceType == newPieceType) - 1;
        if (under >= 0 && !CanWait(InfoList[under].PieceType))
        {
            InfoList.RemoveAt(under);
        }

        static bool CanWait(PuzzlePieceType pieceType) =>
            pieceType is PuzzlePieceType.Bomb or PuzzlePieceType.OneColorEraser or PuzzlePieceType.ObstaclePiece;
    }
}
