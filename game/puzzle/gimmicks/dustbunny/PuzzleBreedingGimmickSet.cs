/*
 * Spreads dust bunnies at the end of a turn. The constructor hooks up the bunnies and bags already
 * on the board. A hit bunny then clears _shouldBreed, and PlayAfterProcess sets it again. While it
 * is set, PlayProcess spreads one bunny from a random source that has room. Breed serves both this
 * and burst bags, and registers the new bunny, which also refreshes the goal count.
 */
using static Brindlecourt.PuzzlePieceType;

namespace Brindlecourt;

/// <summary>The dust bunnies of a board, with their cushions and bags. After a turn that hit none of them there is one more.</summary>
public sealed class PuzzleBreedingGimmickSet : PuzzleTurnEndProcessor
{
    /// <summary>How many drawing orders are kept for breeding pieces, below the other blocks of a cell.</summary>
    public const int LAYER_RANGE = 50;

    private const int BredEnduranceValue = 1;

    private bool _shouldBreed = true;

    public PuzzleBreedingGimmickSet(PuzzleStage stage, Action callback)
        : base(stage, callback)
    {
        stage.SlotSet.GetSlotList(BreedingPiece, isContainsUnderPiece: true).ForEach(AddBreedingPieceSlot);
        foreach (var slot in stage.SlotSet.GetSlotList(BreedingSourcePiece, isContainsUnderPiece: true))
        {
            var bag = (PuzzleBreedingSourcePiece)PuzzleSlotUtility.GetPiece(slot, BreedingSourcePiece, shouldCheckMatchingBlockType: false)!;
            bag.Deleted += OnDisappearBreedingSourcePiece;
        }
    }

    public override bool ExistProcess() => GetBreedingSourceSlotList().Count > 0;

    public override void PlayAfterProcess() => _shouldBreed = true;

    /// <summary>A dust bunny has come into the cell.</summary>
    public void AddBreedingPieceSlot(PuzzleSlot slot)
    {
        var piece = GetBreedingPiece(slot)!;
        // Both handlers are assigned, not added, so registering the same piece again replaces
        // them.
        piece.DamagedAction = () => _shouldBreed = false;
        piece.DeletedAction = _ => UpdateBreedingPieceGoalNum();
        UpdateBreedingPieceGoalNum();
    }

    protected override bool ShouldProcess() => _shouldBreed && ExistProcess();

    protected override void PlayProcess()
    {
        foreach (var source in GetBreedingSourceSlotList().Shuffle())
        {
            if (PuzzleBreedingUtility.GetBreedSlotIfNeeded(_stage, source.Position, CanBreed) is { } target)
            {
                (source.Piece as PuzzleBreedingProductionPiece)?.PlayBreedAnimation();
                Breed(target).PlayBreedAnimation(Finish);
                // Finish now belongs to the animation. Going on would spread a second bunny and
                // finish twice.
                return;
            }
        }

        Finish();
    }

    private static PuzzleBreedingPiece? GetBreedingPiece(PuzzleSlot slot) =>
        PuzzleSlotUtility.GetPiece(slot, BreedingPiece, shouldCheckMatchingBlockType: false) as PuzzleBreedingPiece;

    /// <summary>What is shut in or wrapped up does not spread.</summary>
    private static bool IsBreedingSourceSlot(PuzzleSlot slot) =>
        !PuzzleSlotUtility.IsSemiPermanentLock(slot)
        && !PuzzleSlotUtility.GetAllPiece(slot).Exists(static piece => piece is PuzzlePackingPiece or PuzzleColorChangePiece);

    /// <summary>
    /// An empty cell fails too, since the pattern needs a piece.
    /// </summary>
    private static bool CanBreed(PuzzleSlot slot) =>
        slot is { IsLocked: false, Piece.PieceType: var pieceType and not (RisingPiece or FallingQuotaPiece) }
        && PuzzleSlotUtility.CanPutPiece(slot)
        && PuzzleBreedingUtility.CanCover(pieceType);

    /// <summary>
    /// A bunny hit from 1 down to 0 may still lie in its cell, and is left out here.
    /// </summary>
    private List<PuzzleSlot> GetBreedingPieceSlotList() =>
        _stage.SlotSet.GetSlotList(BreedingPiece, isContainsUnderPiece: true).FindAll(static slot => GetBreedingPiece(slot)!.EnduranceValue > 0);

    private List<PuzzleSlot> GetBreedingSourceSlotList() =>
        [.. GetBreedingPieceSlotList().Concat(_stage.SlotSet.GetSlotList(BreedingProductionPiece)).Where(IsBreedingSourceSlot)];

    /// <summary>Lays a dust bunny over whatever is in the cell.</summary>
    private PuzzleBreedingPiece Breed(PuzzleSlot targetSlot)
    {
        // Read before SetPiece puts the bunny in its place. Registration comes last, as it looks
        // the bunny up through the cell.
        var underPiece = targetSlot.Piece;
        underPiece?.StopLandingIfNeeded();
        var piece = PuzzlePieceGenerator.Instance.GetPiece<PuzzleBreedingPiece>(BreedingPiece, BredEnduranceValue)!;
        targetSlot.SetPiece(piece, true);
        piece.SetUnderPiece(underPiece);
        AddBreedingPieceSlot(targetSlot);
        return piece;
    }

    private void OnDisappearBreedingSourcePiece(PuzzleDamageablePiece bag)
    {
        bag.Deleted -= OnDisappearBreedingSourcePiece;
        if (_stage.SlotSet.GetSlotList(BreedingSourcePiece).Find(slot => slot.Piece == bag) is not { } bagSlot)
        {
            return;
        }

        // Checked before the new bunny is laid, which could itself count as a source. If the only
        // bunny was hit away and then a bag bursts, false becomes true, and the new bunny may
        // spread this turn.
        _shouldBreed |= !ExistProcess();
        // Breed covers whatever the cell holds, so the bag has to be out first.
        _stage.ReleasePiece(bagSlot, null, false);
        Breed(bagSlot).PlayAppearAnimation();
    }

    /// <summary>The goal is what is left on the board, so it can rise.</summary>
    private void UpdateBreedingPieceGoalNum()
    {
        // Bags count in the total as well: 2 bags and 3 bunnies give 5 and 2.
        var bagNum = _stage.CountPieces(BreedingSourcePiece);
        _goalPresenter?.SetBreedingPieceGoalNum(bagNum + GetBreedingPieceSlotList().Count, bagNum);
    }
}
