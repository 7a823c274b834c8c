using System.Text.Json.Serialization;
using static Brindlecourt.PuzzleInclusionPieceContentsType;

namespace Brindlecourt;

/// <summary>One thing that the inclusion pieces of a stage may hold, and how often.</summary>
public sealed class PuzzleInclusionPieceContentsInfo
{
    [JsonPropertyName("_contentsType")]
    public PuzzleInclusionPieceContentsType ContentsType { get; init; }

    [JsonPropertyName("_ratio")]
    public float Ratio { get; set; } = 1f;

    /// <summary>The parts of the name: "PackingPiece2_BasicPiece" is a parcel of two layers over a plain piece.</summary>
    private string[] Words => ContentsType.ToString().Split('_');

    public bool IsContainsBasicPiece() => Words[^1] == nameof(BasicPiece);

    public bool IsContainsOneColorEraser() => ContentsType == OneColorEraser;

    public PuzzlePieceInfo? GetBombInfoIfNeeded() =>
        ContentsType is >= SmallBomb and <= OversizedBomb ? new PuzzlePieceInfo((PuzzleBombType)(ContentsType - SmallBomb)) : null;

    /// <summary>The crate, the plane or the candle; none for other contents.</summary>
    public PuzzlePieceInfo? GetPieceInfoIfNeeded(PuzzleStageSetting stageSetting)
    {
        var spawnSetting = stageSetting.PieceSpawnSetting;
        return ContentsType switch
        {
            ObstaclePiece => new PuzzlePieceInfo(PuzzlePieceType.ObstaclePiece),
            SniperPiece => spawnSetting.SpawnRatioSetting.GetNewMatchingPieceInfo(PuzzlePieceType.SniperPiece, null),
            TimeLimitPiece => new PuzzlePieceInfo(PuzzlePieceType.TimeLimitPiece, spawnSetting.TimeLimitPieceLimit)
            {
                MatchingPieceType = spawnSetting.SpawnRatioSetting.GetMatchingPieceTypeAtRandom(),
            },
            _ => null,
        };
    }

    /// <summary>0 for contents that take no hits.</summary>
    public int GetEnduranceValue() => Words[0][^1] is var digit && char.IsAsciiDigit(digit) ? digit - '0' : 0;

    /// <summary>The block or the iron pot; none for other contents.</summary>
    /// <param name="matchingPieceType">For a coloured parcel.</param>
    public PuzzlePieceInfo? GetBlockPieceInfoIfNeeded(MatchingPuzzlePieceType matchingPieceType) =>
        GetEnduranceValue() is > 0 and var enduranceValue
            ? new PuzzlePieceInfo(Enum.Parse<PuzzlePieceType>(Words[0][..^1]), matchingPieceType, default, default, enduranceValue, 0)
            : null;
}
