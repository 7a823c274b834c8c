namespace Brindlecourt;

/// <summary>An effect that many kinds of pieces share. It is told which one vanishes.</summary>
public sealed class CommonPieceParticlePlayer : MatchingPieceParticlePlayer
{
    /// <summary>A rising piece breaks in its colour, which must be set before.</summary>
    public void SetPieceType(PuzzlePieceType pieceType) =>
        SetMaterialIfExists(pieceType == PuzzlePieceType.RisingPiece ? $"{pieceType}{_matchingPieceType}" : pieceType.ToString());
}
