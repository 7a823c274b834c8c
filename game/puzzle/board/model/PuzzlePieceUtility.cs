using static Brindlecourt.PuzzlePieceType;

namespace Brindlecourt;

/// <summary>What each kind of piece is and can do.</summary>
public static partial class PuzzlePieceUtility
{
    /// <summary>Where the lowest row of a full board stands in the world.</summary>
    private const float LOWEST_ROW_HEIGHT = -4.57f;

    /// <summary>Kinds that no stage may use yet.</summary>
    public static readonly IReadOnlyList<PuzzlePieceType> UNFINISHED_PIECE_TYPE_LIST = [];

    /// <summary>The pieces that lie over another one in the same cell, from the lowest layer to the highest.</summary>
    public static readonly IReadOnlyList<PuzzlePieceType> BLOCK_PIECE_OVERLAP_ORDER_LIST =
    [
        WeakPiece, HardPiece, BreedingPiece, SealedPiece, FixedPiece, WeakFixedPiece, ColorPackingPiece, PackingPiece,
        BreedingFixedPiece,
    ];

    /// <summary>How many hits a new piece of the kind takes.</summary>
    public static readonly Dictionary<PuzzlePieceType, int> ENDURANCE_PIECE_VALUE_DICT = new()
    {
        [BreedingPiece] = 2,
        [SealedPiece] = 3,
        [FixedPiece] = 3,
        [PackingPiece] = 4,
        [ColorPackingPiece] = 4,
        [HardPiece] = 2,
        [WeakPiece] = 3,
        [WeakQuotaPiece] = 3,
        [DurabilityQuotaPiece] = 99,
        [BreedingFixedPiece] = 1,
        [BlastQuotaPiece] = 3,
        [HardObstaclePiece] = 3,
        [WeakFixedPiece] = 3,
        [DurabilityObstaclePiece] = 2,
        [DurabilitySniperPiece] = 3,
    };

    /// <summary>The goal that counts a kind of piece.</summary>
    public static readonly Dictionary<PuzzlePieceType, PuzzleGoalType> GOAL_TYPE_DICT = new()
    {
        [BasicPiece] = PuzzleGoalType.BasicPiece,
        [ObstaclePiece] = PuzzleGoalType.ObstaclePiece,
        [RisingPiece] = PuzzleGoalType.RisingPiece,
        [FallingQuotaPiece] = PuzzleGoalType.FallingQuotaPiece,
        [WeakQuotaPiece] = PuzzleGoalType.WeakQuotaPiece,
        [DurabilityQuotaPiece] = PuzzleGoalType.DurabilityQuotaPiece,
        [Bomb] = PuzzleGoalType.Bomb,
        [OneColorEraser] = PuzzleGoalType.OneColorEraser,
        [BreedingSourcePiece] = PuzzleGoalType.BreedingSourcePiece,
        [SniperPiece] = PuzzleGoalType.SniperPiece,
        [SealedPiece] = PuzzleGoalType.SealedPiece,
        [FixedPiece] = PuzzleGoalType.FixedPiece,
        [PackingPiece] = PuzzleGoalType.PackingPiece,
        [ColorPackingPiece] = PuzzleGoalType.ColorPackingPiece,
        [InclusionPiece] = PuzzleGoalType.InclusionPiece,
        [BlastQuotaPiece] = PuzzleGoalType.BlastQuotaPiece,
        [ColorChangePiece] = PuzzleGoalType.ColorChangePiece,
        [AutoMovePiece] = PuzzleGoalType.AutoMovePiece,
        [HardObstaclePiece] = PuzzleGoalType.HardObstaclePiece,
        [ColorErasePiece] = PuzzleGoalType.ColorErasePiece,
        [WeakFixedPiece] = PuzzleGoalType.WeakFixedPiece,
        [SemiPermanentQuotaPiece] = PuzzleGoalType.SemiPermanentQuotaPiece,
        [DurabilityObstaclePiece] = PuzzleGoalType.DurabilityObstaclePiece,
        [DurabilitySniperPiece] = PuzzleGoalType.DurabilitySniperPiece,
        [SwitchingQuotaPiece] = PuzzleGoalType.SwitchingQuotaPiece,
    };

    public static bool IsUnfinishedPieceType(PuzzlePieceType pieceType) => UNFINISHED_PIECE_TYPE_LIST.Contains(pieceType);

    /// <summary>Coloured pieces that form lines.</summary>
    public static bool IsMatchingPieceType(PuzzlePieceType pieceType) =>
        pieceType is BasicPiece or RisingPiece or SniperPiece or TimeLimitPiece or InclusionPiece or InterferenceGoalBasicPiece;

    /// <summary>Kinds whose description carries a colour.</summary>
    public static bool IsColorPieceType(PuzzlePieceType pieceType) =>
        IsMatchingPieceType(pieceType) || pieceType is ColorPackingPiece or OneDirectionEraserPiece or AutoMovePiece;

    /// <summary>Kinds that lie over another piece in the same cell.</summary>
    public static bool IsBlockType(PuzzlePieceType pieceType) =>
        IsMatchingBlockType(pieceType)
        || pieceType is WeakPiece or HardPiece or BreedingPiece or ColorPackingPiece or PackingPiece;

    /// <summary>Blocks under which a piece still matches.</summary>
    public static bool IsMatchingBlockType(PuzzlePieceType pieceType) =>
        pieceType is SealedPiece or FixedPiece or BreedingFixedPiece or WeakFixedPiece;

    public static bool CanFall(PuzzlePieceType pieceType) => pieceType is not
        (TogetherDisappearPiece or BreedingPiece or BreedingProductionPiece or FixedPiece or PackingPiece or ColorPackingPiece
        or HardPiece or DurabilityQuotaPiece or BasicProductionPiece or OneDirectionEraserPiece or BreedingFixedPiece
        or BlastQuotaPiece or AutoMovePiece or ColorErasePiece or WeakFixedPiece or SemiPermanentQuotaPiece);

    /// <summary>Whether the player may swap it.</summary>
    public static bool CanReplace(PuzzlePieceType pieceType) =>
        CanFall(pieceType) && !IsBlockType(pieceType) && pieceType != WeakQuotaPiece;

    /// <summary>Kinds that stay when their cell is cleared without hurting them.</summary>
    public static bool IsNotBroken(PuzzlePieceType pieceType) =>
        pieceType is OneColorEraser or BreedingProductionPiece or FallingQuotaPiece or BasicProductionPiece
        or OneDirectionEraserPiece;

    /// <summary>Kinds whose description uses its endurance value.</summary>
    public static bool IsValuePieceType(PuzzlePieceType pieceType) =>
        ENDURANCE_PIECE_VALUE_DICT.ContainsKey(pieceType) || pieceType is OneDirectionEraserPiece or TogetherDisappearPiece
        or IncreaseActionCountPiece or TimeLimitPiece or AutoMovePiece or ColorErasePiece or SwitchingQuotaPiece;

    /// <summary>The kind whose description uses its second number.</summary>
    public static bool IsValue2PieceType(PuzzlePieceType pieceType) => pieceType == OneDirectionEraserPiece;

    /// <summary>The kind whose description uses its direction.</summary>
    public static bool ExistDirectionPiece(PuzzlePieceType pieceType) => pieceType == OneDirectionEraserPiece;

    public static bool ExistGoal(PuzzlePieceType pieceType) => GOAL_TYPE_DICT.ContainsKey(pieceType);

    /// <summary>Whether a goal is met by removing pieces.</summary>
    public static bool ExistGoalPiece(PuzzleGoalType goalType) => GoalTypeToPieceType(goalType) != None;

    /// <summary>Whether a removed piece that counts for a goal flies to the goal display.</summary>
    public static bool ShouldFlyGoal(PuzzlePieceType pieceType) =>
        !IsBlockType(pieceType) && pieceType is not
        (Bomb or OneColorEraser or BreedingSourcePiece or SniperPiece or InclusionPiece or DurabilitySniperPiece);

    /// <summary>Locks of a piece that is playing its reaction to a hit.</summary>
    public static bool IsDamageLockType(PuzzleSlotLockType lockType) =>
        lockType is PuzzleSlotLockType.AffectedToAdjacentMatch or PuzzleSlotLockType.DamageBlockPiece;

    public static PuzzleGoalType PieceTypeToGoalType(PuzzlePieceType pieceType) =>
        GOAL_TYPE_DICT.GetValueOrDefault(pieceType, PuzzleGoalType.BasicPiece);

    /// <summary>None for a goal that no piece meets.</summary>
    public static PuzzlePieceType GoalTypeToPieceType(PuzzleGoalType goalType)
    {
        foreach (var (pieceType, itsGoalType) in GOAL_TYPE_DICT)
        {
            if (itsGoalType == goalType)
            {
                return pieceType;
            }
        }

        return None;
    }

    /// <summary>The effect of a hit; asked only for kinds that have one. The endurance is what the hit left.</summary>
    public static PuzzleParticleType GetDamageParticleType(PuzzlePieceType pieceType, int enduranceValue)
    {
        var name = $"Vanish{(pieceType == ColorPackingPiece ? PackingPiece : pieceType)}Particle";
        if (pieceType is HardPiece or WeakPiece or WeakQuotaPiece)
        {
            name += Math.Max(1, enduranceValue + 1);
        }
        else if (pieceType is PackingPiece or ColorPackingPiece && enduranceValue < 1)
        {
            name = "Last" + name;
        }

        return Enum.Parse<PuzzleParticleType>(name);
    }

    /// <summary>Shows how much a piece can still take; nothing when that is more or less than there are looks for.</summary>
    /// <param name="sprites">The look with one hit left first.</param>
    public static void ShowEndurance(SpriteRenderer spriteRenderer, IReadOnlyList<Sprite> sprites, int enduranceValue)
    {
        spriteRenderer.IsEnabled = true;
        spriteRenderer.Object.LocalScale = Vector2.One;
        spriteRenderer.Color = Color.White;
        spriteRenderer.Sprite = enduranceValue >= 1 && enduranceValue <= sprites.Count ? sprites[enduranceValue - 1] : null;
    }

    /// <summary>The band of a piece at that height in the world: the lower a row, the further in front.</summary>
    public static PuzzleSortingLayerType GetSortingLayerType(float worldHeight)
    {
        // Rounded to tenths of a row first, or a piece that stands on a row could count as a hair below it.
        var tenths = (int)MathF.Round((worldHeight - LOWEST_ROW_HEIGHT) * 10f / PuzzleSizeConfig.SLOT);
        return PuzzleSortingLayerType.Piece20 - (tenths / 10);
    }

    /// <summary>Lifts the blocks of a cell over the piece that they cover, each kind over the one below it.</summary>
    public static int GetAdditionalOrder(PuzzlePieceType pieceType) => pieceType switch
    {
        SealedPiece => PuzzleBreedingGimmickSet.LAYER_RANGE + 4,
        FixedPiece or WeakFixedPiece => PuzzleBreedingGimmickSet.LAYER_RANGE + 7,
        PackingPiece or ColorPackingPiece => PuzzleBreedingGimmickSet.LAYER_RANGE + 10,
        BreedingFixedPiece => PuzzleBreedingGimmickSet.LAYER_RANGE + 13,
        WeakPiece or HardPiece or BreedingPiece => 1,
        _ => 0,
    };

    public static void UpdateSortingOrder(PuzzlePiece piece, int additionalOrder) =>
        UpdateSortingOrder(piece.SpriteRenderer, piece.PieceType, additionalOrder);

    public static void UpdateSortingOrder(SpriteRenderer spriteRenderer, PuzzlePieceType pieceType, int additionalOrder) =>
        UpdateSortingOrder(spriteRenderer, GetAdditionalOrder(pieceType) + additionalOrder);

    /// <summary>Draws a picture in the band of the height at which it stands.</summary>
    public static void UpdateSortingOrder(SpriteRenderer spriteRenderer, int additionalOrder) => OrderInLayerUpdater.Update(
        spriteRenderer, (int)GetSortingLayerType(spriteRenderer.Object.Position.Y), additionalOrder);
}
