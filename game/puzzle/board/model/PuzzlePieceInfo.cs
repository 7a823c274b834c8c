namespace Brindlecourt;

/// <summary>A piece in words: what a stage document, the spawner and the goals know of it before and after it exists.</summary>
public sealed class PuzzlePieceInfo
{
    private PuzzlePieceType _pieceType;
    private MatchingPuzzlePieceType _matchingPieceType;
    private PuzzleBombType _bombType;
    private int _enduranceValue;
    private int _intValue2;
    private DirectionType _directionType;

    public PuzzlePieceInfo()
    {
    }

    /// <summary>Keeps only what means something for the kind.</summary>
    public PuzzlePieceInfo(
        PuzzlePieceType pieceType,
        MatchingPuzzlePieceType matchingPieceType,
        PuzzleBombType bombType,
        DirectionType directionType,
        int enduranceValue,
        int intValue2)
    {
        _pieceType = pieceType;
        _matchingPieceType = PuzzlePieceUtility.IsColorPieceType(pieceType) ? matchingPieceType : default;
        _bombType = pieceType == PuzzlePieceType.Bomb ? bombType : default;
        _directionType = PuzzlePieceUtility.ExistDirectionPiece(pieceType) ? directionType : default;
        _enduranceValue = PuzzlePieceUtility.IsValuePieceType(pieceType) ? enduranceValue : default;
        _intValue2 = PuzzlePieceUtility.IsValue2PieceType(pieceType) ? intValue2 : default;
    }

    public PuzzlePieceInfo(PuzzlePieceType pieceType) => _pieceType = pieceType;

    public PuzzlePieceInfo(MatchingPuzzlePieceType matchingPieceType)
        : this(PuzzlePieceType.BasicPiece, matchingPieceType)
    {
    }

    public PuzzlePieceInfo(PuzzlePieceType pieceType, MatchingPuzzlePieceType matchingPieceType)
    {
        _pieceType = pieceType;
        _matchingPieceType = matchingPieceType;
    }

    public PuzzlePieceInfo(PuzzlePieceType pieceType, int enduranceValue)
    {
        _pieceType = pieceType;
        _enduranceValue = enduranceValue;
    }

    public PuzzlePieceInfo(PuzzleBombType bombType)
    {
        _pieceType = PuzzlePieceType.Bomb;
        _bombType = bombType;
    }

    public PuzzlePieceType PieceType => _pieceType;

    public MatchingPuzzlePieceType MatchingPieceType { get => _matchingPieceType; set => _matchingPieceType = value; }

    public PuzzleBombType BombType { get => _bombType; set => _bombType = value; }

    /// <summary>Hits left, or whether a switching piece is open.</summary>
    public int EnduranceValue { get => _enduranceValue; set => _enduranceValue = value; }

    /// <summary>The priority of a one-direction eraser.</summary>
    public int IntValue2 { get => _intValue2; set => _intValue2 = value; }

    public DirectionType DirectionType { get => _directionType; set => _directionType = value; }

    public static PuzzlePieceInfo Clone(PuzzlePieceInfo info) =>
        new(info._pieceType, info._matchingPieceType, info._bombType, info._directionType, info._enduranceValue, info._intValue2);

    /// <summary>The piece that a spawn cell of its own makes; none when it has no kind of its own.</summary>
    public static PuzzlePieceInfo? UniqueSpawnTypeToInfo(PuzzleUniqueSpawnType uniqueSpawnType)
    {
        if (!EnumUtility.ConvertIfNeeded(uniqueSpawnType, out PuzzleSpwanPieceType spawnType))
        {
            return null;
        }

        return PuzzlePieceUtility.IsBasicSpwanPieceType(spawnType)
            ? new PuzzlePieceInfo(PuzzlePieceUtility.SpwanPieceTypeToMatchingPieceType(spawnType))
            : new PuzzlePieceInfo(
                PuzzlePieceUtility.SpwanPieceTypeToPieceType(spawnType),
                PuzzlePieceUtility.SpwanPieceTypeToEnduranceValue(spawnType));
    }

    /// <summary>Makes it a basic piece of that colour.</summary>
    public void SetMatchingPieceType(MatchingPuzzlePieceType matchingPuzzlePieceType)
    {
        _pieceType = PuzzlePieceType.BasicPiece;
        _matchingPieceType = matchingPuzzlePieceType;
    }

    /// <summary>Compares what means something for the kind.</summary>
    public bool IsEqual(PuzzlePieceInfo pieceInfo)
    {
        var a = Clone(this);
        var b = Clone(pieceInfo);
        return a._pieceType == b._pieceType && a._matchingPieceType == b._matchingPieceType && a._bombType == b._bombType
            && a._directionType == b._directionType && a._enduranceValue == b._enduranceValue && a._intValue2 == b._intValue2;
    }
}
