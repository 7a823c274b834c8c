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
        [.. PuzzlePieceKind.All.Where(static kind => kind.Layer > 0).OrderBy(static kind => kind.Layer).Select(static kind => kind.Type)];

    /// <summary>How many hits a new piece of the kind takes.</summary>
    public static readonly Dictionary<PuzzlePieceType, int> ENDURANCE_PIECE_VALUE_DICT = PuzzlePieceKind.All
        .Where(static kind => kind.MostEndurance != null).ToDictionary(static kind => kind.Type, static kind => kind.MostEndurance!.Value);

    /// <summary>The goal that counts a kind of piece.</summary>
    public static readonly Dictionary<PuzzlePieceType, PuzzleGoalType> GOAL_TYPE_DICT = PuzzlePieceKind.All
        .Where(static kind => kind.Goal != null).ToDictionary(static kind => kind.Type, static kind => kind.Goal!.Value);

    public static bool IsUnfinishedPieceType(PuzzlePieceType pieceType) => UNFINISHED_PIECE_TYPE_LIST.Contains(pieceType);

    /// <summary>Coloured pieces that form lines.</summary>
    public static bool IsMatchingPieceType(PuzzlePieceType pieceType) => PuzzlePieceKind.Of(pieceType).Color == PuzzlePieceColor.Matches;

    /// <summary>Kinds whose description carries a colour.</summary>
    public static bool IsColorPieceType(PuzzlePieceType pieceType) => PuzzlePieceKind.Of(pieceType).Color != PuzzlePieceColor.Colorless;

    /// <summary>Kinds that lie over another piece in the same cell.</summary>
    public static bool IsBlockType(PuzzlePieceType pieceType) => PuzzlePieceKind.Of(pieceType).Layer > 0;

    /// <summary>Blocks under which a piece still matches.</summary>
    public static bool IsMatchingBlockType(PuzzlePieceType pieceType) => PuzzlePieceKind.Of(pieceType).CanMatchUnder;

    public static bool CanFall(PuzzlePieceType pieceType) => PuzzlePieceKind.Of(pieceType).Motion >= PuzzlePieceMotion.Falls;

    /// <summary>Whether the player may swap it.</summary>
    public static bool CanReplace(PuzzlePieceType pieceType) => PuzzlePieceKind.Of(pieceType).Motion == PuzzlePieceMotion.Swaps;

    /// <summary>Kinds that stay when their cell is cleared without hurting them.</summary>
    public static bool IsNotBroken(PuzzlePieceType pieceType) => PuzzlePieceKind.Of(pieceType).IsNotBroken;

    /// <summary>Kinds whose description uses its endurance value.</summary>
    public static bool IsValuePieceType(PuzzlePieceType pieceType) => PuzzlePieceKind.Of(pieceType).HasValue;

    /// <summary>The kind whose description uses its second number.</summary>
    public static bool IsValue2PieceType(PuzzlePieceType pieceType) => pieceType == OneDirectionEraserPiece;

    /// <summary>The kind whose description uses its direction.</summary>
    public static bool ExistDirectionPiece(PuzzlePieceType pieceType) => pieceType == OneDirectionEraserPiece;

    public static bool ExistGoal(PuzzlePieceType pieceType) => GOAL_TYPE_DICT.ContainsKey(pieceType);

    /// <summary>Whether a goal is met by removing pieces.</summary>
    public static bool ExistGoalPiece(PuzzleGoalType goalType) => GoalTypeToPieceType(goalType) != None;

    /// <summary>Whether a removed piece that counts for a goal flies to the goal display.</summary>
    public static bool ShouldFlyGoal(PuzzlePieceType pieceType) => PuzzlePieceKind.Of(pieceType).ShouldFlyGoal;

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
    public static PuzzleParticleType GetDamageParticleType(PuzzlePieceType pieceType, int enduranceValue) =>
        PuzzlePieceKind.Of(pieceType).DamageParticles is { Length: > 0 } particles
            ? particles[Math.Clamp(enduranceValue, 0, particles.Length - 1)]
            : throw new ArgumentException($"{pieceType} has no effect for a hit.", nameof(pieceType));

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
    public static int GetAdditionalOrder(PuzzlePieceType pieceType) => PuzzlePieceKind.Of(pieceType).AdditionalOrder;

    public static void UpdateSortingOrder(PuzzlePiece piece, int additionalOrder) =>
        UpdateSortingOrder(piece.SpriteRenderer, piece.PieceType, additionalOrder);

    public static void UpdateSortingOrder(SpriteRenderer spriteRenderer, PuzzlePieceType pieceType, int additionalOrder) =>
        UpdateSortingOrder(spriteRenderer, GetAdditionalOrder(pieceType) + additionalOrder);

    /// <summary>Draws a picture in the band of the height at which it stands.</summary>
    public static void UpdateSortingOrder(SpriteRenderer spriteRenderer, int additionalOrder) => OrderInLayerUpdater.Update(
        spriteRenderer, (int)GetSortingLayerType(spriteRenderer.Object.Position.Y), additionalOrder);
}
