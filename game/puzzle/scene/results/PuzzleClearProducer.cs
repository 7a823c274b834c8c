namespace Brindlecourt;

/// <summary>The celebration of a cleared stage, from the banner to the way home. Its object is active from the clear on.</summary>
public sealed class PuzzleClearProducer : Behaviour
{
    private PuzzleStage _stage = null!;

    public void Init(PuzzleStage stage) => _stage = stage;

    /// <param name="callback">Leads home.</param>
    public void Begin(PuzzleActionCountPresenter actionCountPresenter, PuzzleScore score, Action callback)
    {
        var handler = PuzzleModeHandlerLocator.Handler!;
        if (handler.CanApplyStarAsClearReward())
        {
            handler.OnFinishStarMoving(1);
        }

        handler.OnFinishCoinMoving(PuzzleHeaderAndFooterController.Instance.ObtainCoin);
        handler.OnFinishAllRewardAnimation();
        handler.SendPuzzleFinishAnalyticsEvent(_stage, PuzzleAnalyticsInfo.FinishedType.Success);
        UserDataAccessorManager.PuzzleDataAccessor.ResetPlayingFlag();
        callback();
    }
}
