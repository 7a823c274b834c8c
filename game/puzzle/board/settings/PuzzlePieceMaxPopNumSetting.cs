namespace Brindlecourt;

/// <summary>The caps of a stage. A special kind without a cap never falls in.</summary>
public sealed class PuzzlePieceMaxPopNumSetting
{
    /// <summary>The six colours, which have no cap.</summary>
    public static readonly IReadOnlyList<PuzzleSpwanPieceType> IGNORE_PIECE_TYPE_LIST =
        [.. Enum.GetValues<PuzzleSpwanPieceType>().Where(PuzzlePieceUtility.IsBasicSpwanPieceType)];

    private List<PuzzlePieceMaxPopNumInfo> _infoList = [];
    private List<PuzzlePieceType> _alwaysPopPieceTypeList = [];
    private int _risingPieceMaxNum;
    private int _autoMovePieceMaxNum;

    public List<PuzzlePieceMaxPopNumInfo> InfoList => _infoList;

    /// <summary>Pieces that keep coming when the goals need no more of them.</summary>
    public List<PuzzlePieceType> AlwaysPopPieceTypeList => _alwaysPopPieceTypeList;

    public int RisingPieceMaxNum { get => _risingPieceMaxNum; set => _risingPieceMaxNum = value; }

    public int AutoMovePieceMaxNum { get => _autoMovePieceMaxNum; set => _autoMovePieceMaxNum = value; }

    public PuzzlePieceMaxPopNumInfo? GetInfo(PuzzleSpwanPieceType pieceType) => _infoList.Find(info => info.PieceType == pieceType);

    /// <summary>The variants of a piece share one cap.</summary>
    public int GetPieceMaxPopNum(PuzzleSpwanPieceType pieceType)
    {
        PuzzlePieceUtility.ConvertSameSpwanTypeIfNeeded(ref pieceType);
        return PuzzlePieceUtility.IsBasicSpwanPieceType(pieceType) ? int.MaxValue : GetInfo(pieceType)?.MaxPopNum ?? 0;
    }

    /// <summary>Whether no more pieces come than the goals still need.</summary>
    public bool ShouldConsiderGoalNum(PuzzlePieceType pieceType) =>
        pieceType != PuzzlePieceType.ObstaclePiece && !_alwaysPopPieceTypeList.Contains(pieceType) && PuzzlePieceUtility.ExistGoal(pieceType);

    public void SetPieceMaxPopNum(PuzzleSpwanPieceType pieceType, int num)
    {
        if (!PuzzlePieceUtility.IsBasicSpwanPieceType(pieceType))
        {
            _infoList.RemoveAll(info => info.PieceType == pieceType);
            _infoList.Add(new PuzzlePieceMaxPopNumInfo(pieceType, num));
        }
    }

    public void ChangeAlwaysPopPieceType(PuzzlePieceType pieceType) => _alwaysPopPieceTypeList.Toggle(pieceType);
}
