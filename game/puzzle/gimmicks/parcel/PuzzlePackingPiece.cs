namespace Brindlecourt;

/// <summary>A parcel that matches beside it unwrap. What is in it stays hidden until the last layer goes.</summary>
public class PuzzlePackingPiece : AffectedToAdjacentMatchBlockPiece, IPuzzleGoalPiece
{
    public override void SetUnderPiece(PuzzlePiece? underPiece)
    {
        base.SetUnderPiece(underPiece);
        UnderPiece?.Object.SetActive(false);
    }

    protected override void PlayDamageAnimation(bool shouldPlayParticle, Action callback)
    {
        if (_enduranceValue < 1)
        {
            UnderPiece?.Object.SetActive(true);
        }

        base.PlayDamageAnimation(shouldPlayParticle, callback);
    }
}
