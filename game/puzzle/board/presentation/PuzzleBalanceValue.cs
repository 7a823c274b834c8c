namespace Brindlecourt;

/// <summary>The numbers that balance the puzzle.</summary>
public static class PuzzleBalanceValue
{
    /// <summary>The most goals that a stage can have.</summary>
    public const int GOAL_NUM_MAX = 4;

    /// <summary>The longest count of a time-limit piece.</summary>
    public const int TIME_LIMIT_PIECE_MAX = 99;
}
