using System.Globalization;

namespace Brindlecourt;

/// <summary>One thing that comes with a continue.</summary>
/// <param name="Text">How many; empty for a single piece.</param>
public sealed record PuzzleContinueBenefitsInfo(PuzzleContinueBenefitsType BenefitsType, string Text = "")
{
    public PuzzleContinueBenefitsInfo(PuzzleContinueBenefitsType benefitsType, int num)
        : this(benefitsType, num.ToString(CultureInfo.InvariantCulture))
    {
    }

    public PuzzleContinueBenefitsInfo(PuzzleBenefitsPieceType pieceType)
        : this(PuzzleContinueBenefitsType.SmallBomb + (int)pieceType)
    {
    }
}
