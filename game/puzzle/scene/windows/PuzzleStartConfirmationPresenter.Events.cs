/*
 * Adds the event buttons to the start confirmation: one for each started continuous clear event,
 * and one for the quota event if it is running and has a reward left. Both kinds are placed under
 * the same root, so moving that root shifts them together. Each button gets its click handlers and
 * is then initialized with the progress read at that moment.
 */
namespace Brindlecourt;

// The towers and the order that a clear would count for, each with the way to its window.
public sealed partial class PuzzleStartConfirmationPresenter
{
    // Before another try the butler stands at the left.
    private const float EventButtonsXInPuzzle = 190f;

    private void CreateEventButtons()
    {
        if (IsInPuzzle)
        {
            _view.ActiveContinuousClearBonusRoot.SetLocalPositionX(EventButtonsXInPuzzle);
        }

        CreateActiveContinuousClearBonus();
        CreateQuotaEventButtons();
    }

    private void CreateActiveContinuousClearBonus()
    {
        var accessor = UserDataAccessorManager.ContinuousClearEventDataAccessor;
        foreach (var eventMaster in accessor.GetStartedEvents(ServerTime.UnixTimeNow))
        {
            var clearCount = accessor.GetClearCount(eventMaster.EventKey);
            var button = Templates.Make<ActiveContinuousClearBonusButton>(
                ActiveContinuousClearBonusButton.TemplatePath, _view.ActiveContinuousClearBonusRoot);
            // The count is captured here, so the window shows the same number as its button. The
            // loop variable is new in each round, so each button opens its own event.
            button.OnClicked = () => OpenContinuousClearEventWindow(eventMaster, clearCount);
            button.Initialize(eventMaster, clearCount);
        }
    }

    private void OpenContinuousClearEventWindow(ContinuousClearEventMasterInfo eventMaster, int clearCount)
    {
        var window = PushCanvasTemplate<ContinuousClearEventWindow>(ContinuousClearEventWindow.TemplatePath);
        // Play in the event window only closes that window.
        window.OnPlay = window.Close;
        window.Show(eventMaster, clearCount);
    }

    private void CreateQuotaEventButtons()
    {
        var accessor = UserDataAccessorManager.QuotaEventDataAccessor;
        // Once no next reward is left the button is not made, even while the event runs.
        if (accessor.IsStarted(ServerTime.UnixTimeNow, out var eventMaster) && accessor.GetNextRewardMaster() is { } reward)
        {
            var button = Templates.Make<QuotaEventButton>(eventMaster.EventButtonTemplatePath, _view.ActiveContinuousClearBonusRoot);
            button.EnableAutoDestroy = true;
            button.OnClicked = () => OpenQuotaEventWindow(eventMaster);
            button.OnRewardClicked = () => PushCanvas(RewardContentConfirmDialog.Create(reward.ItemIds, reward.ItemCounts));
            button.Initialize(eventMaster, accessor.CurrentScore);
        }
    }

    private void OpenQuotaEventWindow(QuotaEventMasterInfo eventMaster)
    {
        // The event may end while the button is on screen, so the time is checked again at the
        // click. The last second still counts: with FinishedAt at 1000 the window opens at 1000,
        // and at 1001 nothing happens.
        if (eventMaster.FinishedAt >= ServerTime.UnixTimeNow)
        {
            PushCanvasTemplate<QuotaEventWindow>(eventMaster.EventWindowTemplatePath).Show(eventMaster);
        }
    }
}
