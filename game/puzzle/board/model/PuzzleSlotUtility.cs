using static Brindlecourt.PuzzleSlotType;

namespace Brindlecourt;

/// <summary>Small questions about one cell.</summary>
public static partial class PuzzleSlotUtility
{
    /// <summary>Whether cells of the kind hold pieces.</summary>
    public static bool CanPutPiece(PuzzleSlotType slotType) =>
        slotType is Normal or BeltConveyor or DamageReleaseSlot or TransparentCoverSlot or ColorChangeSlot;

    public static bool CanPutPiece(PuzzleSlotInfo slotInfo) => CanPutPiece(slotInfo.SlotType);

    /// <summary>Whether the cell holds pieces as it is now.</summary>
    public static bool CanPutPiece(PuzzleSlot slot) => slot switch
    {
        PuzzleDamageReleaseSlot drawer => drawer.IsReleased,
        PuzzleDamageReleasePassThroughSlot trellis => !trellis.IsNotRelease,
        _ => CanPutPiece(slot.SlotType),
    };

    /// <summary>Whether pieces fall through cells of the kind.</summary>
    public static bool CanPassPiece(PuzzleSlotType slotType) =>
        CanPutPiece(slotType) || slotType is PassThrough or DamageReleasePassThroughSlot;

    /// <summary>Whether the player can touch the cell when the stage starts; false for none.</summary>
    public static bool CanTouch(PuzzleSlotInfo? slotInfo) =>
        slotInfo != null && CanPutPiece(slotInfo)
        && (slotInfo.SlotType != DamageReleaseSlot || slotInfo.IntValue == PuzzleDamageReleaseSlot.PROGRESS_MAX);

    /// <summary>Whether the cell is locked for as long as one action plays.</summary>
    public static bool IsTemporaryLock(PuzzleSlot slot) => slot.IsLocked && !IsSemiPermanentLock(slot);

    /// <summary>Whether an area or the cell itself keeps it locked for many turns.</summary>
    public static bool IsSemiPermanentLock(PuzzleSlot slot) =>
        slot.IsLocked && slot.CurrentLockType >= PuzzleSlotLockType.DamageReleaseSlot;

    /// <summary>The kind of the top piece; None for an empty cell and for no cell.</summary>
    public static PuzzlePieceType SlotToPieceType(PuzzleSlot? slot) => slot?.Piece?.PieceType ?? PuzzlePieceType.None;

    /// <summary>The colour of the top piece. Ask first whether its kind has one.</summary>
    public static MatchingPuzzlePieceType SlotToMatchingPieceType(PuzzleSlot slot) =>
        (slot.Piece as MatchingPuzzlePiece)?.MatchingPieceType ?? MatchingPuzzlePieceType.Red;

    /// <summary>The size of the bomb in the cell. Ask first whether there is one.</summary>
    public static PuzzleBombType SlotToBombType(PuzzleSlot slot) =>
        (slot.Piece as PuzzleBomb)?.BombType ?? PuzzleBombType.Small;

    /// <summary>The first piece of a kind from the top down.</summary>
    /// <param name="shouldCheckMatchingBlockType">Whether to look only under blocks that let a piece match.</param>
    public static PuzzlePiece? GetPiece(PuzzleSlot slot, PuzzlePieceType pieceType, bool shouldCheckMatchingBlockType)
    {
        var piece = slot.Piece;
        while (piece != null && piece.PieceType != pieceType)
        {
            piece = !shouldCheckMatchingBlockType || PuzzlePieceUtility.IsMatchingBlockType(piece.PieceType)
                ? (piece as PuzzleBlockPiece)?.UnderPiece
                : null;
        }

        return piece;
    }

    /// <summary>All pieces of the cell from the top down.</summary>
    public static List<PuzzlePiece> GetAllPiece(PuzzleSlot slot)
    {
        var pieces = new List<PuzzlePiece>();
        for (var piece = slot.Piece; piece != null; piece = (piece as PuzzleBlockPiece)?.UnderPiece)
        {
            pieces.Add(piece);
        }

        return pieces;
    }

    /// <summary>The piece that forms lines here, on top or under blocks that let it.</summary>
    public static MatchingPuzzlePiece? GetMatchingPieceIfNeeded(PuzzleSlot slot) =>
        slot.Piece as MatchingPuzzlePiece ?? (slot.Piece as PuzzleBlockPiece)?.GetUnderMatchingPieceIfNeeded();

    public static PuzzlePiece? GetOneColorEraserTargetPieceIfNeeded(PuzzleSlot slot) =>
        slot.Piece is PuzzleBlockPiece block ? block.GetOneColorEraserTargetPieceIfNeeded()
        : slot.Piece is IPuzzleOneColorEraserTarget ? slot.Piece
        : null;

    /// <summary>The top piece, if it takes hits now.</summary>
    public static IReceiveDamagePuzzleObject? GetActiveIReceiveDamageObject(PuzzleSlot slot) =>
        slot.Piece is IReceiveDamagePuzzleObject { ShouldReceiveDamage: true } target ? target : null;

    /// <summary>The unlocked cells with a piece of the colour, on top or under blocks that let it match.</summary>
    public static List<PuzzleSlot> GetMatchingPieceSlotList(PuzzleStage stage, MatchingPuzzlePieceType targetPieceType)
    {
        var slots = new List<PuzzleSlot>();
        stage.SlotSet.ExecuteActionInAllSlot(slot =>
        {
            if (slot is { IsLocked: false } && GetMatchingPieceIfNeeded(slot)?.MatchingPieceType == targetPieceType)
            {
                slots.Add(slot);
            }
        });
        return slots;
    }
}
