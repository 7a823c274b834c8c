using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>A piece in words: what a stage document, the spawner and the goals know of it before and after it exists.</summary>
public sealed class PuzzlePieceInfo
{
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
        PieceType = pieceType;
        MatchingPieceType = PuzzlePieceUtility.IsColorPieceType(pieceType) ? matchingPieceType : default;
        BombType = pieceType == PuzzlePieceType.Bomb ? bombType : default;
        DirectionType = PuzzlePieceUtility.ExistDirectionPiece(pieceType) ? directionType : default;
        EnduranceValue = PuzzlePieceUtility.IsValuePieceType(pieceType) ? enduranceValue : default;
        IntValue2 = PuzzlePieceUtility.IsValue2PieceType(pieceType) ? intValue2 : default;
    }

    public PuzzlePieceInfo(PuzzlePieceType pieceType) => PieceType = pieceType;

    public PuzzlePieceInfo(MatchingPuzzlePieceType matchingPieceType) => SetMatchingPieceType(matchingPieceType);

    public PuzzlePieceInfo(PuzzlePieceType pieceType, MatchingPuzzlePieceType matchingPieceType)
    {
        PieceType = pieceType;
        MatchingPieceType = matchingPieceType;
    }

    public PuzzlePieceInfo(PuzzlePieceType pieceType, int enduranceValue)
    {
        PieceType = pieceType;
        EnduranceValue = enduranceValue;
    }

    public PuzzlePieceInfo(PuzzleBombType bombType)
    {
        PieceType = PuzzlePieceType.Bomb;
        BombType = bombType;
    }

    /// <summary>Describes a piece of the board; None for no piece.</summary>
    public PuzzlePieceInfo(PuzzlePiece? piece)
    {
        PieceType = piece?.PieceType ?? PuzzlePieceType.None;
        MatchingPieceType = (piece as MatchingPuzzlePiece)?.MatchingPieceType ?? default;
        BombType = (piece as PuzzleBomb)?.BombType ?? default;
        EnduranceValue = (piece as PuzzleBlockPiece)?.EnduranceValue ?? default;
    }

    [JsonInclude, JsonPropertyName("_pieceType")] public PuzzlePieceType PieceType { get; private set; }
    [JsonPropertyName("_matchingPieceType")] public MatchingPuzzlePieceType MatchingPieceType { get; set; }
    [JsonPropertyName("_bombType")] public PuzzleBombType BombType { get; set; }

    /// <summary>Hits left, or whether a switching piece is open.</summary>
    [JsonPropertyName("_enduranceValue")] public int EnduranceValue { get; set; }

    /// <summary>The priority of a one-direction eraser.</summary>
    [JsonPropertyName("_intValue2")] public int IntValue2 { get; set; }
    [JsonPropertyName("_directionType")] public DirectionType DirectionType { get; set; }

    /// <summary>None for a kind without one: an erased crate has no colour, though its description holds one.</summary>
    [JsonIgnore]
    public MatchingPuzzlePieceType? Color => PuzzlePieceUtility.IsColorPieceType(PieceType) ? MatchingPieceType : null;

    public static PuzzlePieceInfo Clone(PuzzlePieceInfo info) =>
        new(info.PieceType, info.MatchingPieceType, info.BombType, info.DirectionType, info.EnduranceValue, info.IntValue2);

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
        PieceType = PuzzlePieceType.BasicPiece;
        MatchingPieceType = matchingPuzzlePieceType;
    }

    /// <summary>Compares what means something for the kind.</summary>
    public bool IsEqual(PuzzlePieceInfo pieceInfo)
    {
        return Values(Clone(this)) == Values(Clone(pieceInfo));

        static (PuzzlePieceType, MatchingPuzzlePieceType, PuzzleBombType, DirectionType, int, int) Values(PuzzlePieceInfo info) =>
            (info.PieceType, info.MatchingPieceType, info.BombType, info.DirectionType, info.EnduranceValue, info.IntValue2);
    }
}
