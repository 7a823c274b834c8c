/*
 * Runs the turn end processors as a chain of callbacks. Begin starts the first, and each one's
 * Finish leads back to BeginProcess, which starts the next or ends the chain. PuzzleStage asks
 * ExistProcess when a move is made, waits for rest and for CanBegin, and then calls Begin;
 * IsPlaying keeps the board busy meanwhile.
 */
namespace Brindlecourt;

/// <summary>Lets all that acts at the end of a turn act, one after the other and always in the same order.</summary>
public sealed class PuzzleTurnEndProcessorPlayer
{
    private readonly List<PuzzleTurnEndProcessor> _processorList;
    /// <summary>
    /// Index of the processor to start next, not of the one at work: while the first acts, this is
    /// already 1.
    /// </summary>
    private int _currentProcessorNo;
    private IPuzzleFinishObserver? _finishObserver;
    private Action? _callback;

    public PuzzleTurnEndProcessorPlayer(PuzzleStage stage)
    {
        FloorGimmick = new PuzzleFloorGimmick(stage, BeginProcess);
        WarpSlotPassingNumCounter = new PuzzleWarpSlotPassingNumCounter(stage, BeginProcess);
        BreedingGimmickSet = new PuzzleBreedingGimmickSet(stage, BeginProcess);
        TimeLimitPieceSet = new PuzzleTimeLimitPieceSet(stage, BeginProcess);
        // The order here is the order of acting, so moving an entry changes the board that later
        // ones find.
        _processorList =
        [
            new PuzzleBeltConveyorMovingPlayer(stage, BeginProcess),
            new PuzzleDamageReleaseSlotSet(stage, BeginProcess),
            new PuzzleAutoMovePieceSet(stage, stage.Setting.PieceSpawnSetting, BeginProcess),
            BreedingGimmickSet,
            FloorGimmick,
            new PuzzleRisingPieceSet(stage, stage.Setting.PieceSpawnSetting, BeginProcess),
            new PuzzleColorChangeSlotSet(stage, BeginProcess),
            new PuzzleSwitchingQuotaPieceSet(stage, BeginProcess),
            TimeLimitPieceSet,
            WarpSlotPassingNumCounter,
        ];
    }

    public bool IsPlaying { get; private set; }

    /// <summary>False while explosions still fill the eraser gauge.</summary>
    public bool CanBegin => _finishObserver is not { IsFinishIncreaseOneColorEraserGauge: false };

    public PuzzleBreedingGimmickSet BreedingGimmickSet { get; }

    public PuzzleFloorGimmick FloorGimmick { get; }

    public PuzzleTimeLimitPieceSet TimeLimitPieceSet { get; }

    public PuzzleWarpSlotPassingNumCounter WarpSlotPassingNumCounter { get; }

    public void SetGoalPresenter(PuzzleGoalPresenter goalPresenter) =>
        _processorList.ForEach(processor => processor.SetGoalPresenter(goalPresenter));

    /// <summary>
    /// Before this is called the observer is null, which the pattern in CanBegin does not match, so
    /// turns can end without one.
    /// </summary>
    public void SetFinishObserver(IPuzzleFinishObserver finishObserver)
    {
        _finishObserver = finishObserver;
        TimeLimitPieceSet.SetFinishObserver(finishObserver);
    }

    public bool ExistProcess() => _processorList.Exists(static processor => processor.ExistProcess());

    public T? GetTurnEndProcessor<T>()
        where T : PuzzleTurnEndProcessor => _processorList.OfType<T>().FirstOrDefault();

    /// <summary>
    /// Asks again, since what was there when the move was made may be gone by now. In that case
    /// IsPlaying never becomes true, but the after-processing and the callback still run.
    /// </summary>
    public void Begin(Action callback)
    {
        _callback = callback;
        if (!ExistProcess())
        {
            Finish();
            return;
        }

        IsPlaying = true;
        _currentProcessorNo = 0;
        BeginProcess();
    }

    private void BeginProcess()
    {
        if (_currentProcessorNo < _processorList.Count)
        {
            // The number goes up before Begin, because a processor with nothing to do calls back
            // from within it and would otherwise be started again without end. With ten processors
            // the number reaches 10, and the eleventh call finishes.
            _processorList[_currentProcessorNo++].Begin();
        }
        else
        {
            Finish();
        }
    }

    private void Finish()
    {
        // Cleared first, so that the callback, which lets pieces fall and match again, finds the
        // chain ended.
        IsPlaying = false;
        _processorList.ForEach(static processor => processor.PlayAfterProcess());
        _callback?.Invoke();
    }
}
