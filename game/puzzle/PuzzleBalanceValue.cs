namespace Brindlecourt;

/// <summary>The numbers that balance the puzzle.</summary>
public static class PuzzleBalanceValue
{
    /// <summary>The most goals that a stage can have.</summary>
    public const int GOAL_NUM_MAX = 4;

    /// <summary>What the coin counter of a clear starts with.</summary>
    public const int OBTAION_COIN_INITIAL = 50;

    /// <summary>Coins for an eraser that fires after the clear.</summary>
    public const int ONE_COLOR_ERASER_OBTAIN_COIN = 3;

    /// <summary>Turns that a continue adds to every time-limit piece.</summary>
    public const int CONTINUE_INCREASE_TIME_LIMIT_PIECE_COUNT = 5;

    /// <summary>The shortest and the longest count of a time-limit piece.</summary>
    public const int TIME_LIMIT_PIECE_MIN = 1;
    public const int TIME_LIMIT_PIECE_MAX = 99;

    private const int SmallBombPercentOfActionCount = 60;

    /// <summary>Coins for a bomb that explodes after the clear.</summary>
    public static readonly IReadOnlyDictionary<PuzzleBombType, int> BOMB_OBTAIN_COIN_DICT = new Dictionary<PuzzleBombType, int>
    {
        [PuzzleBombType.Small] = 1,
        [PuzzleBombType.Medium] = 2,
        [PuzzleBombType.Large] = 3,
        [PuzzleBombType.Oversized] = 4,
    };

    /// <summary>What each support item puts on the board at the start.</summary>
    public static readonly IReadOnlyDictionary<PuzzleSupportItemTypes, IReadOnlyList<PuzzleBenefitsPieceType>>
        SUPPORT_ITEM_BENEFITS_PIECE_TYPE_DICT = new Dictionary<PuzzleSupportItemTypes, IReadOnlyList<PuzzleBenefitsPieceType>>
        {
            [PuzzleSupportItemTypes.SupportItem1] = [PuzzleBenefitsPieceType.MediumBomb, PuzzleBenefitsPieceType.MediumBomb],
            [PuzzleSupportItemTypes.SupportItem2] = [PuzzleBenefitsPieceType.OneColorEraser],
            [PuzzleSupportItemTypes.SupportItem3] = [PuzzleBenefitsPieceType.LargeBomb, PuzzleBenefitsPieceType.OneColorEraser],
        };

    // One entry for each continue of a play; the last one counts for all further ones.
    private static readonly int[] CONTINUE_COST_LIST = [900, 1200, 2000, 2600, 3300, 3600, 3800];
    private static readonly int[] CONTINUE_INCREASE_ACTION_COUNT_LIST = [5, 5, 5, 5, 5, 15, 50];
    private static readonly PuzzleBenefitsPieceType[][] CONTINUE_BENEFITS_PIECE_TYPE_LIST =
    [
        [],
        [PuzzleBenefitsPieceType.MediumBomb],
        [PuzzleBenefitsPieceType.OneColorEraser, PuzzleBenefitsPieceType.MediumBomb],
        [PuzzleBenefitsPieceType.OneColorEraser, PuzzleBenefitsPieceType.LargeBomb],
        [PuzzleBenefitsPieceType.OneColorEraser, PuzzleBenefitsPieceType.MediumBomb, PuzzleBenefitsPieceType.LargeBomb],
        [PuzzleBenefitsPieceType.OversizedBomb, PuzzleBenefitsPieceType.LargeBomb],
        [PuzzleBenefitsPieceType.OneColorEraser, PuzzleBenefitsPieceType.OversizedBomb, PuzzleBenefitsPieceType.OversizedBomb],
    ];

    /// <summary>The bomb that a move left after the clear turns into.</summary>
    public static PuzzleBombType GetBombTypeFromActionCount() =>
        ProbabilityCalculator.DetectFromPercent(SmallBombPercentOfActionCount) ? PuzzleBombType.Small : PuzzleBombType.Medium;

    /// <param name="continueCount">The continues made in this play before.</param>
    public static int GetContinueCost(int continueCount) => GetOrLast(CONTINUE_COST_LIST, continueCount);

    /// <inheritdoc cref="GetContinueCost"/>
    public static int GetContinueIncreaseActionCount(int continueCount) =>
        GetOrLast(CONTINUE_INCREASE_ACTION_COUNT_LIST, continueCount);

    /// <inheritdoc cref="GetContinueCost"/>
    public static IReadOnlyList<PuzzleBenefitsPieceType> GetContinueBenefitsPieceList(int continueCount) =>
        GetOrLast(CONTINUE_BENEFITS_PIECE_TYPE_LIST, continueCount);

    /// <summary>Empty for a bonus that gives no pieces.</summary>
    public static List<PuzzleBenefitsPieceType> ContinuousClearBonusToBenefitsPieceTypes(
        ContinuousClearBonusType bonusType, int bonusCount) => bonusType switch
    {
        ContinuousClearBonusType.OneColorEraser => CreateBenefitsPieceTypes(PuzzleBenefitsPieceType.OneColorEraser, bonusCount),
        ContinuousClearBonusType.SmallBomb => CreateBenefitsPieceTypes(PuzzleBenefitsPieceType.SmallBomb, bonusCount),
        ContinuousClearBonusType.MediumBomb => CreateBenefitsPieceTypes(PuzzleBenefitsPieceType.MediumBomb, bonusCount),
        ContinuousClearBonusType.LargeBomb => CreateBenefitsPieceTypes(PuzzleBenefitsPieceType.LargeBomb, bonusCount),
        ContinuousClearBonusType.OversizedBomb => CreateBenefitsPieceTypes(PuzzleBenefitsPieceType.OversizedBomb, bonusCount),
        _ => [],
    };

    private static List<PuzzleBenefitsPieceType> CreateBenefitsPieceTypes(PuzzleBenefitsPieceType pieceType, int count) =>
        [.. Enumerable.Repeat(pieceType, Math.Max(0, count))];

    private static T GetOrLast<T>(T[] list, int index) => list[Math.Min(index, list.Length - 1)];
}
