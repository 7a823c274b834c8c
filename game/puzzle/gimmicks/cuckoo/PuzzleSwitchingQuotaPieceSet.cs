using System.Collections;

namespace Brindlecourt;

/// <summary>The cuckoo clocks of a board. When a turn has ended and nothing can hit them any more, all of them flip.</summary>
public sealed class PuzzleSwitchingQuotaPieceSet(PuzzleStage stage, Action callback) : PuzzleTurnEndProcessor(stage, callback)
{
    public override bool ExistProcess() => GetSlotList().Count > 0;

    protected override void PlayProcess() => _stage.StartRoutine(SwitchAtRest());

    private List<PuzzleSlot> GetSlotList() => _stage.SlotSet.GetSlotList(PuzzlePieceType.SwitchingQuotaPiece);

    private IEnumerator SwitchAtRest()
    {
        do
        {
            yield return null;
        }
        while (_stage.IsWorking());

        // The extra callback keeps the set open until every clock has begun, and ends it when the last one has gone meanwhile.
        var callbackSet = new CallbackSet(Finish);
        var finishBeginning = callbackSet.GetCallback();
        foreach (var slot in GetSlotList())
        {
            ((PuzzleSwitchingQuotaPiece)slot.Piece!).PlayChangeAnimation(callbackSet.GetCallback());
        }

        finishBeginning();
    }
}
