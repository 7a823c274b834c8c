namespace Brindlecourt;

/// <summary>The Teacup Tower: it begins and ends without a window, grows with each stage cleared in a row, and falls when one is given up.</summary>
public sealed class ContinuousClearEvent : LiveEvent
{
    private static ContinuousClearEventDataAccessor Tower => UserDataAccessorManager.ContinuousClearEventDataAccessor;

    public override void Register(HomePresenter home)
    {
        var now = ServerTime.UnixTimeNow;
        Tower.FinishAllClosedEvents(now);
        Tower.StartEventIfNeeded(now);
    }

    public override void CreateEventButton(WindowPresenter window, SceneObject root)
    {
        foreach (var eventMaster in Tower.GetStartedEvents(ServerTime.UnixTimeNow))
        {
            var clearCount = Tower.GetClearCount(eventMaster.EventKey);
            var button = Templates.Make<ActiveContinuousClearBonusButton>(ActiveContinuousClearBonusButton.TemplatePath, root);
            button.OnClicked = () => OpenContinuousClearEventWindow(window, eventMaster, clearCount);
            button.Initialize(eventMaster, clearCount);
        }
    }

    public override void CountClear(int startedAt, IEventProgressScoreCalculator play, EventProgressData progress)
    {
        if (!play.CountsForContinuousClear || Tower.GetStartedEvents(startedAt) is not [var eventMaster, ..])
        {
            return;
        }

        var bonusCount = Tower.GetActiveBonuses(startedAt).Count();
        progress.ContinuousClearBonusEventMaster = eventMaster;
        progress.ContinuousClearCountBefore = Tower.GetClearCount(eventMaster.EventKey);
        Tower.IncrementClearCount();
        progress.ContinuousClearCountAfter = Tower.GetClearCount(eventMaster.EventKey);
        progress.ContinuousClearBonusUpgraded = Tower.GetActiveBonuses(startedAt).Count() > bonusCount;
    }

    public override bool AddLoss(PuzzleGiveUpConfirmItemContainer container, Label? title, Label? message, int startedAt, PuzzleScore score)
    {
        if (Tower.GetStartedEvents(startedAt) is not [var eventMaster, ..] || Tower.GetClearCount(eventMaster.EventKey) is not (> 0 and var clearCount))
        {
            return false;
        }

        container.AddContinuousClearItem(eventMaster, clearCount);
        title?.Text = StringMasterData.Format("UI_PUZZLE_RETIRE_CONTINUOUS_BONUS_TITLE", clearCount);
        message?.Text = StringMasterData.Get("UI_PUZZLE_RETIRE_CONTINUOUS_BONUS_BODY");
        return true;
    }

    private static void OpenContinuousClearEventWindow(WindowPresenter opener, ContinuousClearEventMasterInfo eventMaster, int clearCount)
    {
        var window = opener.PushCanvasTemplate<ContinuousClearEventWindow>(ContinuousClearEventWindow.TemplatePath);
        window.OnPlay = window.Close;
        window.Show(eventMaster, clearCount);
    }
}
