using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>The caps of a stage. A special kind without a cap never falls in.</summary>
public sealed class PuzzlePieceMaxPopNumSetting
{
    /// <summary>The six colours, which have no cap.</summary>
    public static readonly IReadOnlyList<PuzzleSpwanPieceType> IGNORE_PIECE_TYPE_LIST =
        [.. Enum.GetValues<PuzzleSpwanPieceType>().Where(PuzzlePieceUtility.IsBasicSpwanPieceType)];

    [JsonPropertyName("_infoList")] public List<PuzzlePieceMaxPopNumInfo> InfoList { get; init; } = [];

    /// <summary>Pieces that keep coming when the goals need no more of them.</summary>
    [JsonPropertyName("_alwaysPopPieceTypeList")] public List<PuzzlePieceType> AlwaysPopPieceTypeList { get; init; } = [];
    [JsonPropertyName("_risingPieceMaxNum")] public int RisingPieceMaxNum { get; set; }
    [JsonPropertyName("_autoMovePieceMaxNum")] public int AutoMovePieceMaxNum { get; set; }

    public PuzzlePieceMaxPopNumInfo? GetInfo(PuzzleSpwanPieceType pieceType) =>
        InfoList.Find(info => info.PieceType == pieceType);

    /// <summary>The variants of a piece share one cap.</summary>
    public int GetPieceMaxPopNum(PuzzleSpwanPieceType pieceType)
    {
        PuzzlePieceUtility.ConvertSameSpwanTypeIfNeeded(ref pieceType);
        return PuzzlePieceUtility.IsBasicSpwanPieceType(pieceType) ? int.MaxValue : GetInfo(pieceType)?.MaxPopNum ?? 0;
    }

    /// <summary>Whether no more pieces come than the goals still need.</summary>
    public bool ShouldConsiderGoalNum(PuzzlePieceType pieceType) =>
        PuzzlePieceUtility.ExistGoal(pieceType)
        && pieceType != PuzzlePieceType.ObstaclePiece
        && !AlwaysPopPieceTypeList.Contains(pieceType);

    public void SetPieceMaxPopNum(PuzzleSpwanPieceType pieceType, int num)
    {
        if (!PuzzlePieceUtility.IsBasicSpwanPieceType(pieceType))
        {
            InfoList.RemoveAll(info => info.PieceType == pieceType);
            InfoList.Add(new PuzzlePieceMaxPopNumInfo { PieceType = pieceType, MaxPopNum = num });
        }
    }

    public void ChangeAlwaysPopPieceType(PuzzlePieceType pieceType) => AlwaysPopPieceTypeList.Toggle(pieceType);
}
