namespace Brindlecourt;

/// <summary>The effects of pieces, which depend on what the piece is.</summary>
public sealed partial class PuzzleProductionGenerator
{
    /// <summary>What makes a piece vanish.</summary>
    public enum VanishType
    {
        Match,
        Bomb,
        OneColorEraser,
    }

    /// <summary>An effect in one of the six colours.</summary>
    public void PlayParticle(PuzzleParticleType particleType, Vector2 position, MatchingPuzzlePieceType matchingPieceType) =>
        (PlayParticle(particleType, position) as MatchingPieceParticlePlayer)?.SetMatchingPieceType(matchingPieceType);

    /// <summary>Between two cells whose pieces change places.</summary>
    public void PlayReplacementParticle(PuzzleSlot slotA, PuzzleSlot slotB) => PlayParticle(
        slotA.Position.X == slotB.Position.X
            ? PuzzleParticleType.PieceHorizontalReplacementParticle
            : PuzzleParticleType.PieceVerticalReplacementParticle,
        (slotA.Object.Position + slotB.Object.Position) / 2f);

    public void PlayVanishPieceParticle(PuzzlePiece piece, VanishType vanishType) => PlayVanishPieceParticle(piece, vanishType switch
    {
        VanishType.Bomb => PuzzleParticleType.VanishPieceWithBombParticle,
        VanishType.OneColorEraser => PuzzleParticleType.VanishWithOneColorEraserParticle,
        _ => PuzzleParticleType.VanishPieceParticle,
    });

    /// <summary>Some kinds vanish in a way of their own, whatever is asked for.</summary>
    public void PlayVanishPieceParticle(PuzzlePiece piece, PuzzleParticleType particleType)
    {
        particleType = piece.PieceType switch
        {
            PuzzlePieceType.TimeLimitPiece => PuzzleParticleType.VanishTimeLimitPieceParticle,
            PuzzlePieceType.InclusionPiece => PuzzleParticleType.VanishInclusionPieceParticle,
            PuzzlePieceType.InterferenceGoalBasicPiece => PuzzleParticleType.VanishInterferenceGoalBasicPieceParticle,
            _ => particleType,
        };
        var particlePlayer = PlayParticle(particleType, piece.Object.Position);
        if (particlePlayer is MatchingPieceParticlePlayer player && piece is MatchingPuzzlePiece matchingPiece)
        {
            player.SetMatchingPieceType(matchingPiece.MatchingPieceType);
            if (piece.PieceType == PuzzlePieceType.RisingPiece)
            {
                (player as CommonPieceParticlePlayer)?.SetPieceType(piece.PieceType);
            }
        }
    }

    /// <summary>For a piece that has been hit. The effect shows what breaks, and how much of it is left.</summary>
    public void PlayDamageParticle(PuzzlePiece piece, int enduranceValue)
    {
        var particleType = PuzzlePieceUtility.GetDamageParticleType(piece.PieceType, enduranceValue);
        switch (PlayParticle(particleType, piece.Object.Position))
        {
            case EnduranceValuePieceParticlePlayer player:
                player.SetEnduranceValue(enduranceValue);
                break;
            case CommonPieceParticlePlayer player when piece is PuzzleColorPackingPiece colorPacking:
                player.SetMatchingPieceType(colorPacking.MatchingPieceType);
                break;
            case CommonPieceParticlePlayer player:
                player.SetPieceType(piece.PieceType);
                break;
        }
    }
}
