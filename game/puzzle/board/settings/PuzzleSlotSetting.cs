using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>The cells of a stage with what lies in them at the start.</summary>
public sealed class PuzzleSlotSetting
{
    public PuzzleSlotSetting()
        : this(null)
    {
    }

    /// <summary>A full frame of random pieces; with a list, only its cells exist.</summary>
    public PuzzleSlotSetting(IReadOnlyCollection<Vector2Int>? positionList)
    {
        for (var x = 0; x < PuzzleSizeConfig.STAGE_SIZE_X; x++)
        {
            for (var y = 0; y < PuzzleSizeConfig.STAGE_SIZE_Y; y++)
            {
                var position = new Vector2Int(x, y);
                InfoList.Add(positionList?.Contains(position) == false
                    ? new PuzzleSlotInfo(PuzzleSlotType.NotPut, position, PuzzlePieceType.None)
                    : new PuzzleSlotInfo(PuzzleSlotType.Normal, position, PuzzlePieceType.RandomMatchingPiece));
            }
        }
    }

    /// <summary>One cell for each place at most. The board is built in this order.</summary>
    [JsonPropertyName("_infoList")] public List<PuzzleSlotInfo> InfoList { get; init; } = [];

    /// <summary>Where falling-quota pieces leave the board and count.</summary>
    [JsonPropertyName("_fallingQuotaPieceGoalPositionList")]
    public List<Vector2Int> FallingQuotaPieceGoalPositionList { get; init; } = [];

    [JsonPropertyName("_notShufflePositionList")] public List<Vector2Int> NotShufflePositionList { get; init; } = [];

    public PuzzleSlotInfo? GetSlotInfo(Vector2Int position) => InfoList.Find(info => info.Position == position);

    public PuzzleSlotInfo? GetSlotInfoFromRelatedPosition(Vector2Int position) =>
        InfoList.Find(info => info.RelatedPosition == position);

    public bool HasSlotInfo(Vector2Int position) => GetSlotInfo(position) != null;

    /// <summary>Takes the place of whatever the cell was before.</summary>
    public PuzzleSlotInfo AddInfo(PuzzleSlotInfo info)
    {
        RemoveSlotInfoIfneeded(info.Position);
        InfoList.Add(info);
        return info;
    }

    public PuzzleSlotInfo AddNewSlotInfo(Vector2Int position) => GetSlotInfo(position)
        ?? AddInfo(new PuzzleSlotInfo(PuzzleSlotType.Normal, position, PuzzlePieceType.RandomMatchingPiece));

    public void RemoveSlotInfoIfneeded(Vector2Int position)
    {
        if (GetSlotInfo(position) is { } info)
        {
            InfoList.Remove(info);
        }
    }

    /// <summary>Makes ordinary, empty cells of them, for an area to stand on.</summary>
    public void Clear(IEnumerable<Vector2Int> positions)
    {
        foreach (var position in positions.Where(HasSlotInfo))
        {
            AddInfo(new PuzzleSlotInfo(PuzzleSlotType.Normal, position, PuzzlePieceType.None));
        }
    }

    /// <summary>Row by row from the bottom.</summary>
    public void SortSetting()
    {
        PuzzleSlotInfo[] sorted = [.. InfoList.OrderBy(info => info.Position.Y).ThenBy(info => info.Position.X)];
        InfoList.Clear();
        InfoList.AddRange(sorted);
    }

    public void ChangeFallingQuotaPieceGoalPositionState(Vector2Int position) =>
        FallingQuotaPieceGoalPositionList.Toggle(position);

    public void ChangeNotShufflePositionState(Vector2Int position) => NotShufflePositionList.Toggle(position);

    /// <summary>The pieces that match at the start. Pieces whose colour is still open are not among them.</summary>
    /// <param name="isContainNotMatchingBlock">Whether to look for the piece under the blocks that let it match.</param>
    public MatchingPieceInfoSet GetMatchingPieceInfoSet(bool isContainNotMatchingBlock)
    {
        var infoSet = new MatchingPieceInfoSet();
        foreach (var slotInfo in InfoList.Where(PuzzleSlotUtility.CanTouch))
        {
            var stack = slotInfo.PieceInfoSet;
            var top = stack.InfoList.LastOrDefault();
            var piece = isContainNotMatchingBlock ? stack.GetUnderPieceOrPieceInfo(false) : top;
            if (piece != null && PuzzlePieceUtility.IsMatchingPieceType(piece.PieceType))
            {
                infoSet.CreateInfo(slotInfo.Position, piece.PieceType, piece.MatchingPieceType, isUnderBlockPiece: piece != top);
            }
        }

        return infoSet;
    }

    /// <summary>The cells whose colour is decided when the stage starts.</summary>
    /// <param name="isContainNotMatchingBlock">Whether pieces count that no match can reach yet.</param>
    public List<PuzzleSlotInfo> GetRandomMatchingPieceInfos(bool isContainNotMatchingBlock) => InfoList.FindAll(info =>
        info.PieceInfoSet.GetUnderPieceOrPieceInfo(isContainNotMatchingBlock)?.PieceType == PuzzlePieceType.RandomMatchingPiece);

    public List<PuzzlePieceInfo> GetPieceInfoList(PuzzlePieceType pieceType) =>
        [.. InfoList.SelectMany(info => info.PieceInfoSet.InfoList).Where(info => info.PieceType == pieceType)];
}
