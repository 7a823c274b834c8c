namespace Brindlecourt;

/// <summary>What a trial changes for the players who are in it.</summary>
[Flags]
public enum ABTestType
{
    None = 0,
    PuzzleDifficultyB = 1,
    PuzzleDifficultyC = 2,
    Present = 4,
    ShowSaleAtPuzzle = 8,

    /// <summary>Lives without end for 30 minutes at the bonus stages.</summary>
    InitialLifeBonus30 = 16,

    /// <summary>The same for 120 minutes.</summary>
    InitialLifeBonus120 = 32,
    PartnerOfferWall = 64,
}
