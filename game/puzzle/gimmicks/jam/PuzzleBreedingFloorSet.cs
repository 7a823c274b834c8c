/*
 * BreedIfNeeded draws jam cells at random until PuzzleBreedingUtility finds a target that CanBreed
 * accepts. Breed then lays a new floor there or, where jam lies already, seats a spider on the
 * piece. Hits and spreading both pass the floor count to the goal presenter. Init has to come
 * first, since without it no count is reported and spiders already on the board get no drawing
 * order.
 */
using static Brindlecourt.PuzzlePieceType;

namespace Brindlecourt;

/// <summary>The jam on a board. After a turn that left it alone it spreads twice, to cells beside it or over the pieces on it.</summary>
public sealed class PuzzleBreedingFloorSet : PuzzleFloorSet<PuzzleBreedingFloor>
{
    private const int BreedsInTurn = 2;

    /// <summary>
    /// Keyed by cell, so a later spider in the same cell replaces the number stored there.
    /// </summary>
    private readonly Dictionary<PuzzleSlot, int> _breedingFixedPieceLayerNoDict = [];
    private PuzzleGoalPresenter? _goalPresenter;

    protected override string _floorTemplatePath => "Prefab/Puzzle/Gimmick/PuzzleBreedingFloor";

    public void Init(PuzzleStage stage, PuzzleGoalPresenter goalPresenter)
    {
        _goalPresenter = goalPresenter;
        stage.SlotSet.GetSlotList(BreedingFixedPiece, isContainsUnderPiece: true).ForEach(AddBreedingFixedPieceSlot);
    }

    public override void AddFloor(PuzzleBreedingFloor floor)
    {
        base.AddFloor(floor);
        floor.Deleted += OnDelete;
    }

    public override int DecreaseFloorEnduranceValue(Vector2Int position, int damage)
    {
        var remainingDamage = base.DecreaseFloorEnduranceValue(position, damage);
        // Comes after the base call, so that the goal gets the count as the hit left it.
        UpdateBreedingPieceGoalNum();
        return remainingDamage;
    }

    public void BreedIfNeeded(Action callback)
    {
        // The extra callback keeps the set open until all have begun, and ends it when there was no room.
        var callbackSet = new CallbackSet(callback);
        var finishBeginning = callbackSet.GetCallback();
        for (var i = 0; i < BreedsInTurn; i++)
        {
            // Sources are gathered anew in each round, so jam laid in the first can already spread
            // in the second.
            if (GetBreedSlotIfNeeded() is { } targetSlot)
            {
                Breed(targetSlot, callbackSet.GetCallback());
                UpdateBreedingPieceGoalNum();
            }
        }

        finishBeginning();
    }

    private void OnDelete(PuzzleBreedingFloor floor)
    {
        floor.Deleted -= OnDelete;
        _floorList.Remove(floor);
    }

    private void UpdateBreedingPieceGoalNum() => _goalPresenter?.SetBreedingFloorNum(GetFloorNum());

    private PuzzleSlot? GetBreedSlotIfNeeded()
    {
        // Each source is taken out as it is tried, so the loop ends, with null once all have
        // failed.
        var sources = GetBreedingSourceSlotPositionList();
        while (sources.Count > 0)
        {
            if (PuzzleBreedingUtility.GetBreedSlotIfNeeded(Stage, sources.GetAndRemoveAtRandom(), CanBreed) is { } slot)
            {
                return slot;
            }
        }

        return null;
    }

    private List<Vector2Int> GetBreedingSourceSlotPositionList() => GetFloorPositionList().FindAll(
        position => Stage.SlotSet.GetSlot(position) is { } slot && !PuzzleSlotUtility.IsSemiPermanentLock(slot));

    /// <summary>
    /// A cell without a piece is refused even when only a new floor would be laid there.
    /// </summary>
    private bool CanBreed(PuzzleSlot slot) =>
        PuzzleSlotUtility.CanPutPiece(slot) && slot.Piece != null && !PuzzleSlotUtility.IsSemiPermanentLock(slot)
        && PuzzleBreedingUtility.CanCover(slot.Piece.PieceType);

    private void Breed(PuzzleSlot targetSlot, Action callback)
    {
        if (GetFloor(targetSlot.Position) != null)
        {
            // Read before SetPiece puts the spider in its place, or the held piece would be lost.
            var underPiece = targetSlot.Piece;
            var fixedPiece = PuzzlePieceGenerator.Instance.GetPiece<PuzzleBreedingFixedPiece>(BreedingFixedPiece, 1)!;
            targetSlot.SetPiece(fixedPiece, true);
            fixedPiece.SetUnderPiece(underPiece);
            fixedPiece.PlayAppearAnimation(callback);
            // Must follow SetPiece, because the spider is looked up through its cell.
            AddBreedingFixedPieceSlot(targetSlot);
            return;
        }

        var floor = CreateFloor(targetSlot.Position, 1);
        AddFloor(floor);
        floor.PlayBreedAnimation(callback);
    }

    /// <summary>Gives the piece a drawing order that no other one has, as long as there are any left.</summary>
    private void AddBreedingFixedPieceSlot(PuzzleSlot slot)
    {
        int layerNo;
        // Draws again while the number is taken. Once as many cells are stored as there are
        // numbers, a repeat is accepted, as otherwise the loop might never end.
        do
        {
            layerNo = Chance.Range(0, PuzzleBreedingGimmickSet.LAYER_RANGE);
        }
        while (_breedingFixedPieceLayerNoDict.Count < PuzzleBreedingGimmickSet.LAYER_RANGE
            && _breedingFixedPieceLayerNoDict.ContainsValue(layerNo));

        var fixedPiece = PuzzleSlotUtility.GetPiece(slot, BreedingFixedPiece, shouldCheckMatchingBlockType: false);
        (fixedPiece as PuzzleBreedingFixedPiece)?.SetLayerNo(layerNo);
        _breedingFixedPieceLayerNoDict[slot] = layerNo;
    }
}
