/*
 * Holds the fixed table of rules for the kinds of piece: how a kind moves, whether it has a
 * colour, where it lies in a cell's pile, what it can endure and which goal it counts for. When
 * the class is first used, every declared piece type goes once through a single switch, and the
 * results stay in a list in enum order. A lookup then takes the entry by the number of the type,
 * so callers share the same entries. PuzzlePiece asks here, for example, whether a covering block
 * stays put when the piece under it matches.
 */
using static Brindlecourt.PuzzleParticleType;
using static Brindlecourt.PuzzlePieceColor;
using static Brindlecourt.PuzzlePieceMotion;
using static Brindlecourt.PuzzlePieceType;

namespace Brindlecourt;

public sealed partial class PuzzlePieceKind
{
    /// <summary>
    /// Lifts a block's AdditionalOrder by a whole LAYER_RANGE, on top of the small step that sets
    /// such blocks apart. SealedPiece gets CellRange + 4, FixedPiece and WeakFixedPiece + 7, both
    /// packing pieces + 10 and BreedingFixedPiece + 13, while the blocks of layers 1 to 3 have
    /// plain 1 and the entries of layer 0 have 0. Along the layers from 0 to 9 the order thus never
    /// drops: 0, 1, 1, 1, then the range plus 4, 7, 7, 10, 10, 13. Keep that when a block is added,
    /// or one lower in the pile would get the higher order.
    /// </summary>
    private const int CellRange = PuzzleBreedingGimmickSet.LAYER_RANGE;

    /// <summary>
    /// The position in this list has to equal the number of the type, because Of uses that number
    /// as the index. Enum.GetValues sorts by value, so this holds only while the enum runs from 0
    /// without gaps or two names for one number: with the values 0, 1 and 3, the type 3 would sit
    /// at index 2 and All[3] would throw. Index 0 also serves each unknown type. The list is filled
    /// while the class initialises, so an entry that reads another static field of the class may
    /// find it not yet set; constants are fine.
    /// </summary>
    public static readonly IReadOnlyList<PuzzlePieceKind> All = Array.ConvertAll(Enum.GetValues<PuzzlePieceType>(), Describe);

    /// <summary>A stage that is newer than the game may hold a kind that it does not know. It is like none.</summary>
    public static PuzzlePieceKind Of(PuzzlePieceType type) => All[Enum.IsDefined(type) ? (int)type : 0];

#pragma warning disable CS8524 // There is no default on purpose: a kind without an entry does not compile.
    /// <summary>
    /// Runs for declared types only, as All passes it nothing else; a value without an arm would
    /// throw and make the class unusable. Bare names come from the static usings, whereas goals are
    /// written with PuzzleGoalType because names such as Bomb exist in both enums. Some values go
    /// together: an entry with MostEndurance also has HasValue, though not the reverse
    /// (TimeLimitPiece), and the layers above 0 are all different. CanMatchUnder works with Motion:
    /// FixedPiece has it and Stays, so the piece below plays MATCH_UNDER_FIXED_PIECE, but
    /// SealedPiece Falls, which gives MATCH_UNDER_BLOCK.
    /// </summary>
    private static PuzzlePieceKind Describe(PuzzlePieceType type) => type switch
    {
        None => new(type)
        {
            Color = Colorless, Motion = Swaps, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = true, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = null, HasValue = false, Goal = null, ShouldFlyGoal = true,
            LessonStageNoLimit = null, DamageParticles = [],
        },
        BasicPiece => new(type)
        {
            Color = Matches, Motion = Swaps, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = true, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = null, HasValue = false, Goal = PuzzleGoalType.BasicPiece, ShouldFlyGoal = true,
            LessonStageNoLimit = null, DamageParticles = [],
        },
        RandomMatchingPiece => new(type)
        {
            Color = Colorless, Motion = Swaps, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = true, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = null, HasValue = false, Goal = null, ShouldFlyGoal = true,
            LessonStageNoLimit = null, DamageParticles = [],
        },
        Bomb => new(type)
        {
            Color = Colorless, Motion = Swaps, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = true, IsNotBroken = false, CanSwing = true, IsSniperTarget = false,
            MostEndurance = null, HasValue = false, Goal = PuzzleGoalType.Bomb, ShouldFlyGoal = false,
            LessonStageNoLimit = null, DamageParticles = [],
        },
        OneColorEraser => new(type)
        {
            Color = Colorless, Motion = Swaps, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = true, IsNotBroken = true, CanSwing = true, IsSniperTarget = false,
            MostEndurance = null, HasValue = false, Goal = PuzzleGoalType.OneColorEraser, ShouldFlyGoal = false,
            LessonStageNoLimit = null, DamageParticles = [],
        },
        TogetherDisappearPiece => new(type)
        {
            Color = Colorless, Motion = Stays, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = false, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = null, HasValue = true, Goal = null, ShouldFlyGoal = true,
            LessonStageNoLimit = int.MaxValue, DamageParticles = [],
        },
        BreedingPiece => new(type)
        {
            Color = Colorless, Motion = Stays, Layer = 3, CanMatchUnder = false, AdditionalOrder = 1,
            CanBreedOver = false, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = 2, HasValue = true, Goal = null, ShouldFlyGoal = false,
            LessonStageNoLimit = 161, DamageParticles = [VanishBreedingPieceParticle],
        },
        BreedingProductionPiece => new(type)
        {
            Color = Colorless, Motion = StaysForGood, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = false, IsNotBroken = true, CanSwing = true, IsSniperTarget = false,
            MostEndurance = null, HasValue = false, Goal = null, ShouldFlyGoal = true,
            LessonStageNoLimit = 310, DamageParticles = [],
        },
        BreedingSourcePiece => new(type)
        {
            Color = Colorless, Motion = Swaps, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = false, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = null, HasValue = false, Goal = PuzzleGoalType.BreedingSourcePiece, ShouldFlyGoal = false,
            LessonStageNoLimit = 341, DamageParticles = [VanishBreedingSourcePieceParticle],
        },
        ObstaclePiece => new(type)
        {
            Color = Colorless, Motion = Swaps, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = true, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = null, HasValue = false, Goal = PuzzleGoalType.ObstaclePiece, ShouldFlyGoal = true,
            LessonStageNoLimit = 26, DamageParticles = [],
        },
        IncreaseActionCountPiece => new(type)
        {
            Color = Colorless, Motion = Swaps, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = true, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = null, HasValue = true, Goal = null, ShouldFlyGoal = true,
            LessonStageNoLimit = 81, DamageParticles = [VanishIncreaseActionCountPieceParticle],
        },
        RisingPiece => new(type)
        {
            Color = Matches, Motion = Swaps, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = true, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = null, HasValue = false, Goal = PuzzleGoalType.RisingPiece, ShouldFlyGoal = true,
            LessonStageNoLimit = 221, DamageParticles = [],
        },
        SniperPiece => new(type)
        {
            Color = Matches, Motion = Swaps, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = true, IsNotBroken = false, CanSwing = true, IsSniperTarget = false,
            MostEndurance = null, HasValue = false, Goal = PuzzleGoalType.SniperPiece, ShouldFlyGoal = false,
            LessonStageNoLimit = 236, DamageParticles = [VanishSniperPieceParticle],
        },
        TimeLimitPiece => new(type)
        {
            Color = Matches, Motion = Swaps, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = true, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = null, HasValue = true, Goal = null, ShouldFlyGoal = true,
            LessonStageNoLimit = int.MaxValue, DamageParticles = [VanishTimeLimitPieceParticle],
        },
        FallingQuotaPiece => new(type)
        {
            Color = Colorless, Motion = Swaps, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = true, IsNotBroken = true, CanSwing = true, IsSniperTarget = false,
            MostEndurance = null, HasValue = false, Goal = PuzzleGoalType.FallingQuotaPiece, ShouldFlyGoal = true,
            LessonStageNoLimit = 11, DamageParticles = [],
        },
        SealedPiece => new(type)
        {
            Color = Colorless, Motion = Falls, Layer = 4, CanMatchUnder = true, AdditionalOrder = CellRange + 4,
            CanBreedOver = false, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = 3, HasValue = true, Goal = PuzzleGoalType.SealedPiece, ShouldFlyGoal = false,
            LessonStageNoLimit = 41, DamageParticles = [VanishSealedPieceParticle],
        },
        FixedPiece => new(type)
        {
            Color = Colorless, Motion = Stays, Layer = 5, CanMatchUnder = true, AdditionalOrder = CellRange + 7,
            CanBreedOver = false, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = 3, HasValue = true, Goal = PuzzleGoalType.FixedPiece, ShouldFlyGoal = false,
            LessonStageNoLimit = 9, DamageParticles = [VanishFixedPieceParticle],
        },
        PackingPiece => new(type)
        {
            Color = Colorless, Motion = Stays, Layer = 8, CanMatchUnder = false, AdditionalOrder = CellRange + 10,
            CanBreedOver = false, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = 4, HasValue = true, Goal = PuzzleGoalType.PackingPiece, ShouldFlyGoal = false,
            LessonStageNoLimit = 10, DamageParticles = [LastVanishPackingPieceParticle, VanishPackingPieceParticle],
        },
        ColorPackingPiece => new(type)
        {
            Color = Colored, Motion = Stays, Layer = 7, CanMatchUnder = false, AdditionalOrder = CellRange + 10,
            CanBreedOver = false, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = 4, HasValue = true, Goal = PuzzleGoalType.ColorPackingPiece, ShouldFlyGoal = false,
            LessonStageNoLimit = 286, DamageParticles = [LastVanishPackingPieceParticle, VanishPackingPieceParticle],
        },
        HardPiece => new(type)
        {
            Color = Colorless, Motion = Stays, Layer = 2, CanMatchUnder = false, AdditionalOrder = 1,
            CanBreedOver = false, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = 2, HasValue = true, Goal = null, ShouldFlyGoal = false,
            LessonStageNoLimit = 101, DamageParticles = [VanishHardPieceParticle1, VanishHardPieceParticle2],
        },
        WeakPiece => new(type)
        {
            Color = Colorless, Motion = Falls, Layer = 1, CanMatchUnder = false, AdditionalOrder = 1,
            CanBreedOver = false, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = 3, HasValue = true, Goal = null, ShouldFlyGoal = false,
            LessonStageNoLimit = null,
            DamageParticles = [VanishWeakPieceParticle1, VanishWeakPieceParticle2, VanishWeakPieceParticle3],
        },
        WeakQuotaPiece => new(type)
        {
            Color = Colorless, Motion = Falls, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = false, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = 3, HasValue = true, Goal = PuzzleGoalType.WeakQuotaPiece, ShouldFlyGoal = true,
            LessonStageNoLimit = 95,
            DamageParticles = [VanishWeakQuotaPieceParticle1, VanishWeakQuotaPieceParticle2, VanishWeakQuotaPieceParticle3],
        },
        DurabilityQuotaPiece => new(type)
        {
            Color = Colorless, Motion = Stays, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = false, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = 99, HasValue = true, Goal = PuzzleGoalType.DurabilityQuotaPiece, ShouldFlyGoal = true,
            LessonStageNoLimit = 190, DamageParticles = [VanishDurabilityQuotaPieceParticle],
        },
        BasicProductionPiece => new(type)
        {
            Color = Colorless, Motion = StaysForGood, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = false, IsNotBroken = true, CanSwing = true, IsSniperTarget = true,
            MostEndurance = null, HasValue = false, Goal = null, ShouldFlyGoal = true,
            LessonStageNoLimit = 51, DamageParticles = [],
        },
        InclusionPiece => new(type)
        {
            Color = Matches, Motion = Swaps, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = true, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = null, HasValue = false, Goal = PuzzleGoalType.InclusionPiece, ShouldFlyGoal = false,
            LessonStageNoLimit = int.MaxValue, DamageParticles = [VanishInclusionPieceParticle],
        },
        OneDirectionEraserPiece => new(type)
        {
            Color = Colored, Motion = Stays, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = false, IsNotBroken = true, CanSwing = true, IsSniperTarget = false,
            MostEndurance = null, HasValue = true, Goal = null, ShouldFlyGoal = true,
            LessonStageNoLimit = int.MaxValue, DamageParticles = [],
        },
        BreedingFixedPiece => new(type)
        {
            Color = Colorless, Motion = Stays, Layer = 9, CanMatchUnder = true, AdditionalOrder = CellRange + 13,
            CanBreedOver = false, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = 1, HasValue = true, Goal = null, ShouldFlyGoal = false,
            LessonStageNoLimit = null, DamageParticles = [VanishBreedingFixedPieceParticle],
        },
        BlastQuotaPiece => new(type)
        {
            Color = Colorless, Motion = Stays, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = false, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = 3, HasValue = true, Goal = PuzzleGoalType.BlastQuotaPiece, ShouldFlyGoal = true,
            LessonStageNoLimit = int.MaxValue, DamageParticles = [VanishBlastQuotaPieceParticle],
        },
        InterferenceGoalBasicPiece => new(type)
        {
            Color = Matches, Motion = Swaps, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = true, IsNotBroken = false, CanSwing = false, IsSniperTarget = true,
            MostEndurance = null, HasValue = false, Goal = null, ShouldFlyGoal = true,
            LessonStageNoLimit = int.MaxValue, DamageParticles = [VanishInterferenceGoalBasicPieceParticle],
        },
        ColorChangePiece => new(type)
        {
            Color = Colorless, Motion = Swaps, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = false, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = null, HasValue = false, Goal = PuzzleGoalType.ColorChangePiece, ShouldFlyGoal = true,
            LessonStageNoLimit = int.MaxValue, DamageParticles = [VanishColorChangePieceParticle],
        },
        AutoMovePiece => new(type)
        {
            Color = Colored, Motion = Stays, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = true, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = null, HasValue = true, Goal = PuzzleGoalType.AutoMovePiece, ShouldFlyGoal = true,
            LessonStageNoLimit = int.MaxValue, DamageParticles = [VanishAutoMovePieceParticle],
        },
        HardObstaclePiece => new(type)
        {
            Color = Colorless, Motion = Swaps, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = true, IsNotBroken = false, CanSwing = false, IsSniperTarget = true,
            MostEndurance = 3, HasValue = true, Goal = PuzzleGoalType.HardObstaclePiece, ShouldFlyGoal = true,
            LessonStageNoLimit = int.MaxValue, DamageParticles = [VanishHardObstaclePieceParticle],
        },
        ColorErasePiece => new(type)
        {
            Color = Colorless, Motion = Stays, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = false, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = null, HasValue = true, Goal = PuzzleGoalType.ColorErasePiece, ShouldFlyGoal = true,
            LessonStageNoLimit = int.MaxValue, DamageParticles = [VanishColorErasePieceParticle],
        },
        WeakFixedPiece => new(type)
        {
            Color = Colorless, Motion = Stays, Layer = 6, CanMatchUnder = true, AdditionalOrder = CellRange + 7,
            CanBreedOver = false, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = 3, HasValue = true, Goal = PuzzleGoalType.WeakFixedPiece, ShouldFlyGoal = false,
            LessonStageNoLimit = int.MaxValue, DamageParticles = [VanishWeakFixedPieceParticle],
        },
        SemiPermanentQuotaPiece => new(type)
        {
            Color = Colorless, Motion = StaysForGood, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = false, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = null, HasValue = false, Goal = PuzzleGoalType.SemiPermanentQuotaPiece, ShouldFlyGoal = true,
            LessonStageNoLimit = int.MaxValue, DamageParticles = [],
        },
        DurabilityObstaclePiece => new(type)
        {
            Color = Colorless, Motion = Swaps, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = true, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = 2, HasValue = true, Goal = PuzzleGoalType.DurabilityObstaclePiece, ShouldFlyGoal = true,
            LessonStageNoLimit = int.MaxValue, DamageParticles = [VanishDurabilityObstaclePieceParticle],
        },
        DurabilitySniperPiece => new(type)
        {
            Color = Colorless, Motion = Swaps, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = true, IsNotBroken = false, CanSwing = false, IsSniperTarget = true,
            MostEndurance = 3, HasValue = true, Goal = PuzzleGoalType.DurabilitySniperPiece, ShouldFlyGoal = false,
            LessonStageNoLimit = int.MaxValue, DamageParticles = [VanishDurabilitySniperPieceParticle],
        },
        SwitchingQuotaPiece => new(type)
        {
            Color = Colorless, Motion = Swaps, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = false, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = null, HasValue = true, Goal = PuzzleGoalType.SwitchingQuotaPiece, ShouldFlyGoal = true,
            LessonStageNoLimit = int.MaxValue, DamageParticles = [VanishSwitchingQuotaPieceParticle],
        },
    };
#pragma warning restore CS8524
}
