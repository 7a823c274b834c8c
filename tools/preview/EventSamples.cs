/*
 * Gives an event screen the data it needs to be shown on its own. Fill tells the kind of event
 * from the name of the object, and During moves the server clock into that event. Balloon and
 * quota events are then started through their accessors, and whichever of the known components the
 * object has is shown. Objects with other names are left alone.
 */
using Brindlecourt.Engine;

namespace Brindlecourt.Preview;

/// <summary>Fills the screens of the balloon, the order book and the tower with the first event of each, a little way in.</summary>
internal static class EventSamples
{
    private const int SecondsLeft = 400_000;
    private const int Cups = 3;

    public static void Fill(SceneObject shown)
    {
        if (shown.Name.StartsWith("BalloonEvent", StringComparison.Ordinal))
        {
            FillBalloon(shown);
        }
        else if (shown.Name.StartsWith("QuotaEvent", StringComparison.Ordinal))
        {
            FillOrder(shown);
        }
        else if (shown.Name.Contains("ContinuousClear", StringComparison.Ordinal))
        {
            var tower = During(MasterDataAccessor.ContinuousClearEvent.InfoList[0]);
            shown.Get<ContinuousClearEventWindow>()?.Show(tower, Cups);
            shown.Get<ActiveContinuousClearBonusButton>()?.Initialize(tower, Cups);
            shown.Get<ContinuousClearBonusProgressAnimation>()?.Initialize(tower, Cups);
        }
    }

    private static void FillBalloon(SceneObject shown)
    {
        var balloon = During(MasterDataAccessor.BalloonEventMasterData.InfoList[0]);
        var accessor = UserDataAccessorManager.BalloonEventDataAccessor;
        accessor.StartEvent(balloon);
        shown.Get<BalloonEventWindow>()?.Show();
        shown.Get<BalloonEventStartWindow>()?.Show(balloon, enableCloseByTouchOutside: false);
        shown.Get<BalloonEventClearWindow>()?.Show(balloon);
        if (shown.Get<BalloonEventLifeWindow>() is { } lifeWindow)
        {
            // The life window is meant for a player who cannot go on, so puzzles are failed until
            // none can be played.
            while (accessor.CanPlayPuzzle)
            {
                accessor.FailPuzzle();
            }

            lifeWindow.Show(balloon);
        }
    }

    private static void FillOrder(SceneObject shown)
    {
        var countsClears = shown.Name.Contains("ClearCount", StringComparison.Ordinal);
        // The name decides which event is used: with "ClearCount" in it, the first that needs a
        // clear animation, otherwise the first that does not. First throws if there is none.
        var order = During(MasterDataAccessor.QuotaEventMasterData.InfoList.First(info => info.NeedClearAnimation == countsClears));
        var accessor = UserDataAccessorManager.QuotaEventDataAccessor;
        accessor.StartEvent(order);
        // Two fifths of the last goal on the ladder. Multiplying first matters in whole numbers: a
        // goal of 12 gives 24 / 5 = 4, while 2 / 5 alone would be 0.
        accessor.AddScore(QuotaEventUtil.GetLadder(order)[^1].GoalCount * 2 / 5);
        shown.Get<QuotaEventWindow>()?.Show(order);
        shown.Get<QuotaEventStartWindow>()?.Show(order);
        shown.Get<QuotaEventClearWindow>()?.Show(order);
        shown.Get<QuotaEventButton>()?.Initialize(order, accessor.CurrentScore);
        shown.Get<QuotaEventProgressAnimation>()?.Initialize(QuotaEventUtil.CalcProgress(order, accessor.CurrentScore));
    }

    /// <summary>
    /// Sets the server time to 400,000 seconds before the end, about four days and fifteen hours,
    /// and hands the period back so that a lookup can be wrapped in the call. It has to come before
    /// the event is started or shown.
    /// </summary>
    private static T During<T>(T period)
        where T : IMasterDataPeriod
    {
        ServerTime.UpdateServerTime(period.FinishedAt - SecondsLeft);
        return period;
    }
}
