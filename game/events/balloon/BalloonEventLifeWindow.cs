/*
 * Offers to refill the lives for coins while it counts down to the next free one. Show stores the
 * event, on which the price and the countdown depend, and starts a repeating check that closes the
 * window once waiting or paying is pointless. OnRecover checks coins and lives again at the click,
 * since both may have changed since the window opened.
 */
namespace Brindlecourt;

/// <summary>The wait for new biscuits, and the price of baking them at once.</summary>
public sealed class BalloonEventLifeWindow : DialogBoxBase
{
    public const string TemplatePath = "Prefab/BalloonEvent/BalloonEventLifeShortageDialog";

    [FromTemplate] private Label _remainTime = null!;
    [FromTemplate] private Label _buttonTextBefore = null!;
    [FromTemplate] private Label _buttonTextAfter = null!;
    [FromTemplate] private Button _recoverButton = null!;
    [FromTemplate] private Button _closeButton = null!;

    private BalloonEventMasterInfo _eventMaster = null!;

    private static UserBalloonEventDataAccessor Balloon => UserDataAccessorManager.BalloonEventDataAccessor;

    /// <summary>
    /// The price covers the event's full number of lives: 5 lives at a cost of 20 each make 100
    /// coins.
    /// </summary>
    private int Price => _eventMaster.Life * MasterDataAccessor.ConstMasterData.GetConstInt("balloon_event_life_recover_cost", 0);

    public void Show(BalloonEventMasterInfo eventMaster)
    {
        _eventMaster = eventMaster;
        _buttonTextBefore.Text = StringMasterData.Format("UI_BALLOON_EVENT_LIFE_DIALOG_BUTTON", eventMaster.Life);
        _buttonTextAfter.Text = $"{Price}";
        _recoverButton.AddSafeClickEvent(OnRecover);
        _closeButton.AddSafeClickEvent(OnBack);
        StartRoutine(RefreshTimer.Repeat(UpdateRemainTime));
    }

    public override void OnBack() => RemoveFromStack();

    private void UpdateRemainTime()
    {
        if (CanvasStack is not { } stack)
        {
            return;
        }

        var now = ServerTime.UnixTimeNow;
        _remainTime.Text = StringMasterData.FormatRemainTime(Balloon.CalcLifeRemainSecondToRecover(now));
        // Closes when a life is back or the event is over, but only as the top canvas, so that it
        // doesn't vanish from under a shop opened above it.
        if ((Balloon.CalcCurrentLife(now) > 0 || now >= _eventMaster.FinishedAt) && stack.IsTopCanvas(this))
        {
            OnBack();
        }
    }

    private void OnRecover()
    {
        var currency = UserDataAccessorManager.CurrencyDataAccessor;
        if (!currency.CanConsume(CurrencyType.ChargesCoin, Price))
        {
            // The shop opens on top and this window stays below, so the player can return and pay.
            CanvasStack?.PushTemplate(Templates.Load<ShopWindow>(ShopWindow.TemplatePath)).Show();
            return;
        }

        // The wait may have ended since the last look at the clock.
        if (!Balloon.CanPlayPuzzle)
        {
            // Payment and refill share one save, so that neither is written without the other.
            SaveFileCache.SaveTogether(() =>
            {
                currency.Consume(CurrencyType.ChargesCoin, Price);
                Balloon.RecoverLife();
            });
            AnalyticsManager.Instance.SendUseResourceEvent("COIN", Price, AnalyticsManager.RESOURCE_EVENT_TIMING_RECOVER_BALLOON_EVENT_LIFE);
        }

        OnBack();
    }
}
