namespace Brindlecourt;

/// <summary>The mice of a board. At the end of one turn a mouse gets ready, at the next it runs to another mat; new ones come too.</summary>
public sealed class PuzzleAutoMovePieceSet(PuzzleStage stage, PuzzlePieceSpawnSetting spawnSetting, Action callback)
    : PuzzleTurnEndProcessor(stage, callback)
{
    private readonly List<PuzzleSlot> _autoMovePieceSlotList = stage.SlotSet.GetSlotList(PuzzleSlotType.AutoMovePieceSlot);

    /// <summary>The mice that run in this turn, with the mats that they run to.</summary>
    private readonly List<(PuzzleAutoMovePiece Piece, PuzzleSlot Slot)> _movingPieceList = [];

    public override bool ExistProcess() => _autoMovePieceSlotList.Count > 0 && (GetPieceSlotList().Count > 0 || GetNewSpawnNum() > 0);

    protected override void PlayProcess()
    {
        // The extra callback keeps the set open until every mouse has begun.
        var callbackSet = new CallbackSet(AppearPieces);
        var finishBeginning = callbackSet.GetCallback();
        var leavers = new List<(PuzzleAutoMovePiece Piece, PuzzleSlot Slot)>();
        foreach (var slot in GetPieceSlotList())
        {
            var piece = (PuzzleAutoMovePiece)slot.Piece!;
            if (piece.ShouldNextMove)
            {
                slot.SetPiece(null, false);
                leavers.Add((piece, slot));
            }
            else
            {
                piece.PlayChangeAnimation();
            }
        }

        _movingPieceList.Clear();
        foreach (var (piece, oldSlot) in leavers)
        {
            var otherSlots = GetFreeSlotList().FindAll(slot => slot != oldSlot);
            var newSlot = otherSlots.Count > 0 ? otherSlots.GetAtRandom() : oldSlot;
            newSlot.SetPiece(piece, false);
            _movingPieceList.Add((piece, newSlot));
            piece.PlayDisappearAnimation(callbackSet.GetCallback());
        }

        finishBeginning();
    }

    private List<PuzzleSlot> GetPieceSlotList() =>
        _autoMovePieceSlotList.FindAll(static slot => slot is { IsLocked: false, Piece: PuzzleAutoMovePiece });

    private List<PuzzleSlot> GetFreeSlotList() => _autoMovePieceSlotList.FindAll(static slot => slot is { IsLocked: false, Piece: null });

    private int GetNewSpawnNum()
    {
        var caps = spawnSetting.MaxPopNumSetting;
        return Math.Min(
            PuzzlePieceSpawnRatioSetting.GetMaxSpawnNum(_stage, _goalPresenter, caps, caps.AutoMovePieceMaxNum, PuzzlePieceType.AutoMovePiece),
            GetFreeSlotList().Count);
    }

    private void AppearPieces()
    {
        for (var rest = GetNewSpawnNum(); rest > 0; rest--)
        {
            var info = spawnSetting.SpawnRatioSetting.GetNewMatchingPieceInfo(PuzzlePieceType.AutoMovePiece, null);
            var piece = (PuzzleAutoMovePiece)PuzzlePieceGenerator.Instance.GetPiece(info)!;
            var slot = GetFreeSlotList().GetAtRandom();
            slot.SetPiece(piece, true);
            _movingPieceList.Add((piece, slot));
        }

        var callbackSet = new CallbackSet(Finish);
        var finishBeginning = callbackSet.GetCallback();

        // A blast or a plane may have caught one on its way.
        foreach (var (piece, slot) in _movingPieceList.Where(static moving => moving.Slot.Piece == moving.Piece).DistinctBy(static moving => moving.Piece))
        {
            slot.SetPiece(piece, true);
            piece.PlayAppearAnimation(callbackSet.GetCallback());
        }

        finishBeginning();
    }
}
