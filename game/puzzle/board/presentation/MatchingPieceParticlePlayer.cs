namespace Brindlecourt;

/// <summary>An effect in the colour of the piece that vanishes.</summary>
public class MatchingPieceParticlePlayer : PuzzleReuseParticlePlayer
{
    protected MatchingPuzzlePieceType _matchingPieceType;

    public void SetMatchingPieceType(MatchingPuzzlePieceType matchingPieceType)
    {
        _matchingPieceType = matchingPieceType;
        SetMaterialIfExists(matchingPieceType.ToString());
    }
}
