using System.Collections;

namespace Brindlecourt;

/// <summary>The candles of a board. They burn down when all else has had its turn, so that a last cascade can still save them.</summary>
public sealed class PuzzleTimeLimitPieceSet(PuzzleStage stage, Action callback) : PuzzleTurnEndProcessor(stage, callback)
{
    private IPuzzleFinishObserver? _finishObserver;

    /// <summary>Whether a candle has gone out, which loses the stage.</summary>
    public bool HasExpired => _stage.SlotSet.GetValidTimeLimitPieceSlotList().Exists(static slot => GetPiece(slot).TimeLimit < 1);

    public void SetFinishObserver(IPuzzleFinishObserver finishObserver) => _finishObserver = finishObserver;

    public override bool ExistProcess() => _stage.SlotSet.GetValidTimeLimitPieceSlotList().Count > 0;

    /// <summary>Gives every candle more turns, wherever it lies.</summary>
    public void IncrementTimeLimit(int value)
    {
        foreach (var slot in _stage.SlotSet.GetSlotList(PuzzlePieceType.TimeLimitPiece, isContainsUnderPiece: true))
        {
            GetPiece(slot).IncrementTimeLimit(value);
        }
    }

    protected override void PlayProcess() => _stage.StartRoutine(CountDownAtRest());

    private static PuzzleTimeLimitPiece GetPiece(PuzzleSlot slot) =>
        (PuzzleTimeLimitPiece)PuzzleSlotUtility.GetPiece(slot, PuzzlePieceType.TimeLimitPiece, shouldCheckMatchingBlockType: false)!;

    private IEnumerator CountDownAtRest()
    {
        // Belts, balloons and paint may have left lines and gaps.
        do
        {
            yield return null;
            if (!_stage.IsWorking())
            {
                _stage.MatchIfNeeded();
                _stage.StartFallingPieceDecision();
            }
        }
        while (_stage.IsWorking());

        if (_goalPresenter?.CurrentGoalSetting.IsAchieved() != true)
        {
            CountDown();
        }

        Finish();
    }

    private void CountDown()
    {
        var hasExpired = false;
        foreach (var slot in _stage.SlotSet.GetValidTimeLimitPieceSlotList().Where(static slot => !PuzzleSlotUtility.IsSemiPermanentLock(slot)))
        {
            var piece = GetPiece(slot);
            piece.DecrementTimeLimit();
            if (piece.TimeLimit < 1)
            {
                hasExpired = true;
                slot.Lock(PuzzleSlotLockType.TimeOverLimitPiece);
                piece.PlayExpireAnimation(() => slot.UnlockFrom(PuzzleSlotLockType.TimeOverLimitPiece));
            }
        }

        if (hasExpired)
        {
            _finishObserver?.FailureIfNeeded(isIgnoreActionCount: true);
        }
    }
}
