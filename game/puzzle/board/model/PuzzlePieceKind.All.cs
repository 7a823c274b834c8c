using static Brindlecourt.PuzzleParticleType;
using static Brindlecourt.PuzzlePieceColor;
using static Brindlecourt.PuzzlePieceMotion;
using static Brindlecourt.PuzzlePieceType;

namespace Brindlecourt;

public sealed partial class PuzzlePieceKind
{
    private const int CellRange = PuzzleBreedingGimmickSet.LAYER_RANGE;

    public static readonly IReadOnlyList<PuzzlePieceKind> All =
    [
        new(None)
        {
            Color = Colorless, Motion = Swaps, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = true, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = null, HasValue = false, Goal = null, ShouldFlyGoal = true,
            LessonStageNoLimit = null, DamageParticles = [],
        },
        new(BasicPiece)
        {
            Color = Matches, Motion = Swaps, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = true, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = null, HasValue = false, Goal = PuzzleGoalType.BasicPiece, ShouldFlyGoal = true,
            LessonStageNoLimit = null, DamageParticles = [],
        },
        new(RandomMatchingPiece)
        {
            Color = Colorless, Motion = Swaps, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = true, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = null, HasValue = false, Goal = null, ShouldFlyGoal = true,
            LessonStageNoLimit = null, DamageParticles = [],
        },
        new(Bomb)
        {
            Color = Colorless, Motion = Swaps, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = true, IsNotBroken = false, CanSwing = true, IsSniperTarget = false,
            MostEndurance = null, HasValue = false, Goal = PuzzleGoalType.Bomb, ShouldFlyGoal = false,
            LessonStageNoLimit = null, DamageParticles = [],
        },
        new(OneColorEraser)
        {
            Color = Colorless, Motion = Swaps, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = true, IsNotBroken = true, CanSwing = true, IsSniperTarget = false,
            MostEndurance = null, HasValue = false, Goal = PuzzleGoalType.OneColorEraser, ShouldFlyGoal = false,
            LessonStageNoLimit = null, DamageParticles = [],
        },
        new(TogetherDisappearPiece)
        {
            Color = Colorless, Motion = Stays, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = false, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = null, HasValue = true, Goal = null, ShouldFlyGoal = true,
            LessonStageNoLimit = int.MaxValue, DamageParticles = [],
        },
        new(BreedingPiece)
        {
            Color = Colorless, Motion = Stays, Layer = 3, CanMatchUnder = false, AdditionalOrder = 1,
            CanBreedOver = false, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = 2, HasValue = true, Goal = null, ShouldFlyGoal = false,
            LessonStageNoLimit = 161, DamageParticles = [VanishBreedingPieceParticle],
        },
        new(BreedingProductionPiece)
        {
            Color = Colorless, Motion = StaysForGood, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = false, IsNotBroken = true, CanSwing = true, IsSniperTarget = false,
            MostEndurance = null, HasValue = false, Goal = null, ShouldFlyGoal = true,
            LessonStageNoLimit = 310, DamageParticles = [],
        },
        new(BreedingSourcePiece)
        {
            Color = Colorless, Motion = Swaps, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = false, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = null, HasValue = false, Goal = PuzzleGoalType.BreedingSourcePiece, ShouldFlyGoal = false,
            LessonStageNoLimit = 341, DamageParticles = [VanishBreedingSourcePieceParticle],
        },
        new(ObstaclePiece)
        {
            Color = Colorless, Motion = Swaps, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = true, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = null, HasValue = false, Goal = PuzzleGoalType.ObstaclePiece, ShouldFlyGoal = true,
            LessonStageNoLimit = 26, DamageParticles = [],
        },
        new(IncreaseActionCountPiece)
        {
            Color = Colorless, Motion = Swaps, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = true, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = null, HasValue = true, Goal = null, ShouldFlyGoal = true,
            LessonStageNoLimit = 81, DamageParticles = [VanishIncreaseActionCountPieceParticle],
        },
        new(RisingPiece)
        {
            Color = Matches, Motion = Swaps, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = true, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = null, HasValue = false, Goal = PuzzleGoalType.RisingPiece, ShouldFlyGoal = true,
            LessonStageNoLimit = 221, DamageParticles = [],
        },
        new(SniperPiece)
        {
            Color = Matches, Motion = Swaps, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = true, IsNotBroken = false, CanSwing = true, IsSniperTarget = false,
            MostEndurance = null, HasValue = false, Goal = PuzzleGoalType.SniperPiece, ShouldFlyGoal = false,
            LessonStageNoLimit = 236, DamageParticles = [VanishSniperPieceParticle],
        },
        new(TimeLimitPiece)
        {
            Color = Matches, Motion = Swaps, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = true, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = null, HasValue = true, Goal = null, ShouldFlyGoal = true,
            LessonStageNoLimit = int.MaxValue, DamageParticles = [VanishTimeLimitPieceParticle],
        },
        new(FallingQuotaPiece)
        {
            Color = Colorless, Motion = Swaps, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = true, IsNotBroken = true, CanSwing = true, IsSniperTarget = false,
            MostEndurance = null, HasValue = false, Goal = PuzzleGoalType.FallingQuotaPiece, ShouldFlyGoal = true,
            LessonStageNoLimit = 11, DamageParticles = [],
        },
        new(SealedPiece)
        {
            Color = Colorless, Motion = Falls, Layer = 4, CanMatchUnder = true, AdditionalOrder = CellRange + 4,
            CanBreedOver = false, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = 3, HasValue = true, Goal = PuzzleGoalType.SealedPiece, ShouldFlyGoal = false,
            LessonStageNoLimit = 41, DamageParticles = [VanishSealedPieceParticle],
        },
        new(FixedPiece)
        {
            Color = Colorless, Motion = Stays, Layer = 5, CanMatchUnder = true, AdditionalOrder = CellRange + 7,
            CanBreedOver = false, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = 3, HasValue = true, Goal = PuzzleGoalType.FixedPiece, ShouldFlyGoal = false,
            LessonStageNoLimit = 9, DamageParticles = [VanishFixedPieceParticle],
        },
        new(PackingPiece)
        {
            Color = Colorless, Motion = Stays, Layer = 8, CanMatchUnder = false, AdditionalOrder = CellRange + 10,
            CanBreedOver = false, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = 4, HasValue = true, Goal = PuzzleGoalType.PackingPiece, ShouldFlyGoal = false,
            LessonStageNoLimit = 10, DamageParticles = [LastVanishPackingPieceParticle, VanishPackingPieceParticle],
        },
        new(ColorPackingPiece)
        {
            Color = Colored, Motion = Stays, Layer = 7, CanMatchUnder = false, AdditionalOrder = CellRange + 10,
            CanBreedOver = false, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = 4, HasValue = true, Goal = PuzzleGoalType.ColorPackingPiece, ShouldFlyGoal = false,
            LessonStageNoLimit = 286, DamageParticles = [LastVanishPackingPieceParticle, VanishPackingPieceParticle],
        },
        new(HardPiece)
        {
            Color = Colorless, Motion = Stays, Layer = 2, CanMatchUnder = false, AdditionalOrder = 1,
            CanBreedOver = false, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = 2, HasValue = true, Goal = null, ShouldFlyGoal = false,
            LessonStageNoLimit = 101, DamageParticles = [VanishHardPieceParticle1, VanishHardPieceParticle2],
        },
        new(WeakPiece)
        {
            Color = Colorless, Motion = Falls, Layer = 1, CanMatchUnder = false, AdditionalOrder = 1,
            CanBreedOver = false, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = 3, HasValue = true, Goal = null, ShouldFlyGoal = false,
            LessonStageNoLimit = null,
            DamageParticles = [VanishWeakPieceParticle1, VanishWeakPieceParticle2, VanishWeakPieceParticle3],
        },
        new(WeakQuotaPiece)
        {
            Color = Colorless, Motion = Falls, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = false, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = 3, HasValue = true, Goal = PuzzleGoalType.WeakQuotaPiece, ShouldFlyGoal = true,
            LessonStageNoLimit = 95,
            DamageParticles = [VanishWeakQuotaPieceParticle1, VanishWeakQuotaPieceParticle2, VanishWeakQuotaPieceParticle3],
        },
        new(DurabilityQuotaPiece)
        {
            Color = Colorless, Motion = Stays, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = false, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = 99, HasValue = true, Goal = PuzzleGoalType.DurabilityQuotaPiece, ShouldFlyGoal = true,
            LessonStageNoLimit = 190, DamageParticles = [VanishDurabilityQuotaPieceParticle],
        },
        new(BasicProductionPiece)
        {
            Color = Colorless, Motion = StaysForGood, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = false, IsNotBroken = true, CanSwing = true, IsSniperTarget = true,
            MostEndurance = null, HasValue = false, Goal = null, ShouldFlyGoal = true,
            LessonStageNoLimit = 51, DamageParticles = [],
        },
        new(InclusionPiece)
        {
            Color = Matches, Motion = Swaps, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = true, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = null, HasValue = false, Goal = PuzzleGoalType.InclusionPiece, ShouldFlyGoal = false,
            LessonStageNoLimit = int.MaxValue, DamageParticles = [VanishInclusionPieceParticle],
        },
        new(OneDirectionEraserPiece)
        {
            Color = Colored, Motion = Stays, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = false, IsNotBroken = true, CanSwing = true, IsSniperTarget = false,
            MostEndurance = null, HasValue = true, Goal = null, ShouldFlyGoal = true,
            LessonStageNoLimit = int.MaxValue, DamageParticles = [],
        },
        new(BreedingFixedPiece)
        {
            Color = Colorless, Motion = Stays, Layer = 9, CanMatchUnder = true, AdditionalOrder = CellRange + 13,
            CanBreedOver = false, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = 1, HasValue = true, Goal = null, ShouldFlyGoal = false,
            LessonStageNoLimit = null, DamageParticles = [VanishBreedingFixedPieceParticle],
        },
        new(BlastQuotaPiece)
        {
            Color = Colorless, Motion = Stays, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = false, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = 3, HasValue = true, Goal = PuzzleGoalType.BlastQuotaPiece, ShouldFlyGoal = true,
            LessonStageNoLimit = int.MaxValue, DamageParticles = [VanishBlastQuotaPieceParticle],
        },
        new(InterferenceGoalBasicPiece)
        {
            Color = Matches, Motion = Swaps, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = true, IsNotBroken = false, CanSwing = false, IsSniperTarget = true,
            MostEndurance = null, HasValue = false, Goal = null, ShouldFlyGoal = true,
            LessonStageNoLimit = int.MaxValue, DamageParticles = [VanishInterferenceGoalBasicPieceParticle],
        },
        new(ColorChangePiece)
        {
            Color = Colorless, Motion = Swaps, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = false, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = null, HasValue = false, Goal = PuzzleGoalType.ColorChangePiece, ShouldFlyGoal = true,
            LessonStageNoLimit = int.MaxValue, DamageParticles = [VanishColorChangePieceParticle],
        },
        new(AutoMovePiece)
        {
            Color = Colored, Motion = Stays, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = true, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = null, HasValue = true, Goal = PuzzleGoalType.AutoMovePiece, ShouldFlyGoal = true,
            LessonStageNoLimit = int.MaxValue, DamageParticles = [VanishAutoMovePieceParticle],
        },
        new(HardObstaclePiece)
        {
            Color = Colorless, Motion = Swaps, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = true, IsNotBroken = false, CanSwing = false, IsSniperTarget = true,
            MostEndurance = 3, HasValue = true, Goal = PuzzleGoalType.HardObstaclePiece, ShouldFlyGoal = true,
            LessonStageNoLimit = int.MaxValue, DamageParticles = [VanishHardObstaclePieceParticle],
        },
        new(ColorErasePiece)
        {
            Color = Colorless, Motion = Stays, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = false, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = null, HasValue = true, Goal = PuzzleGoalType.ColorErasePiece, ShouldFlyGoal = true,
            LessonStageNoLimit = int.MaxValue, DamageParticles = [VanishColorErasePieceParticle],
        },
        new(WeakFixedPiece)
        {
            Color = Colorless, Motion = Stays, Layer = 6, CanMatchUnder = true, AdditionalOrder = CellRange + 7,
            CanBreedOver = false, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = 3, HasValue = true, Goal = PuzzleGoalType.WeakFixedPiece, ShouldFlyGoal = false,
            LessonStageNoLimit = int.MaxValue, DamageParticles = [VanishWeakFixedPieceParticle],
        },
        new(SemiPermanentQuotaPiece)
        {
            Color = Colorless, Motion = StaysForGood, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = false, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = null, HasValue = false, Goal = PuzzleGoalType.SemiPermanentQuotaPiece, ShouldFlyGoal = true,
            LessonStageNoLimit = int.MaxValue, DamageParticles = [],
        },
        new(DurabilityObstaclePiece)
        {
            Color = Colorless, Motion = Swaps, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = true, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = 2, HasValue = true, Goal = PuzzleGoalType.DurabilityObstaclePiece, ShouldFlyGoal = true,
            LessonStageNoLimit = int.MaxValue, DamageParticles = [VanishDurabilityObstaclePieceParticle],
        },
        new(DurabilitySniperPiece)
        {
            Color = Colorless, Motion = Swaps, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = true, IsNotBroken = false, CanSwing = false, IsSniperTarget = true,
            MostEndurance = 3, HasValue = true, Goal = PuzzleGoalType.DurabilitySniperPiece, ShouldFlyGoal = false,
            LessonStageNoLimit = int.MaxValue, DamageParticles = [VanishDurabilitySniperPieceParticle],
        },
        new(SwitchingQuotaPiece)
        {
            Color = Colorless, Motion = Swaps, Layer = 0, CanMatchUnder = false, AdditionalOrder = 0,
            CanBreedOver = false, IsNotBroken = false, CanSwing = true, IsSniperTarget = true,
            MostEndurance = null, HasValue = true, Goal = PuzzleGoalType.SwitchingQuotaPiece, ShouldFlyGoal = true,
            LessonStageNoLimit = int.MaxValue, DamageParticles = [VanishSwitchingQuotaPieceParticle],
        },
    ];

    private static readonly PuzzlePieceKind[] ByType = Array.ConvertAll(Enum.GetValues<PuzzlePieceType>(), static type =>
        All.FirstOrDefault(kind => kind.Type == type) ?? throw new InvalidOperationException($"{type} has no entry in PuzzlePieceKind.All.cs."));

    /// <summary>A stage that is newer than the game may hold a kind that it does not know. It is like none.</summary>
    public static PuzzlePieceKind Of(PuzzlePieceType type) => ByType[Enum.IsDefined(type) ? (int)type : 0];
}
