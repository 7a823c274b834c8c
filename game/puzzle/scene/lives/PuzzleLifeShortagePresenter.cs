/*
 * Runs the dialog for a player who is out of lives: it keeps the life display current and offers a
 * full refill for coins or a single life for a film. OnCreate wires the buttons and subscribes to
 * the life data, and from then on UpdateLife passes fresh values to the view at each signal. A
 * completed purchase or film first grants the lives, then calls OnAfterRecovered, then takes the
 * dialog off the stack.
 */
using R3;

namespace Brindlecourt;

/// <summary>Sells lives, and gives one for a film.</summary>
public sealed class PuzzleLifeShortagePresenter : VideoOfferPresenter
{
    [FromTemplate] private PuzzleLifeShortageView _view = null!;

    private IDisposable? _disposable;

    public Action? OnAfterRecovered { get; set; }

    protected override string Timing => AnalyticsManager.RESOURCE_EVENT_TIMING_RECOVER_LIFE;

    private static StaminaDataAccessor Stamina => UserDataAccessorManager.StaminaDataAccessor;

    private static VideoRewardDataAccessor.ViewHistory ViewHistory => UserDataAccessorManager.VideoRewardDataAccessor.ViewHistoryAtLifeShortage;

    protected override void OnCreate()
    {
        _view.CloseButton.AddSafeClickEvent(OnBack);
        _view.RecoverButton.AddSafeClickEvent(OnRecoverLife);
        _view.AdButton.AddSafeClickEvent(PlayRewardAd);
        _view.RecoverCost = CalcRecoverCost();
        UpdateAdButton();

        // What is followed may hold nothing yet, or be a moment old.
        UpdateLife();
        // The emitted values are ignored. Each source is only a signal, and UpdateLife reads
        // count, infinite mode and countdown anew, so the three are shown in step.
        _disposable = Observable
            .Merge(Stamina.PuzzleLifeObservable, Stamina.PuzzleLifeRemainRecoverSecObservable, Stamina.RemainInfiniteHeartModeSecObservable)
            .Subscribe(_ => UpdateLife());
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // Ends the subscription, which would otherwise go on updating the view of a destroyed
        // dialog.
        _disposable?.Dispose();
    }

    protected override void OnDeclined() => RemoveFromStack();

    protected override void OnWatched()
    {
        // The callback counts the view in the same history that UpdateAdButton asks before it
        // offers a film.
        Gift.Grant(GiftReason.VideoAdForLife, "HEART", 1, static () => ViewHistory.AddCount(ServerTime.UnixTimeNow));
        OnAfterRecovered?.Invoke();
        RemoveFromStack();
    }

    private static int CalcRecoverCost() => MasterDataAccessor.ConstMasterData.GetConstInt("recover_cost_coin", 0);

    private void UpdateAdButton()
    {
        // Both conditions must hold. With a setting of 600, a purchase 599 seconds ago hides the
        // button and one 600 seconds ago no longer does.
        var isOffered = ViewHistory.CanOpenReward(ServerTime.UnixTimeNow, UserDataAccessorManager.PuzzleDataAccessor.CurrentStageNo)
            && UserDataAccessorManager.ProfileDataAccessor.ElapsedSecFromLastPurchase
                >= MasterDataAccessor.ConstMasterData.GetConstInt("video_reward_hide_sec_at_life_shortage_for_paid_user", 0);
        _view.AdButton.Object.SetActive(isOffered);
        if (isOffered)
        {
            AnalyticsManager.Instance.SendRewardAdButtonEvent(Timing);
        }
    }

    /// <summary>
    /// Time left in infinite heart mode counts as full, even with 2 lives in hand.
    /// </summary>
    private void UpdateLife() => _view.UpdateLife(
        Stamina.CalcCurrentPuzzleLife(),
        Stamina.IsPuzzleLifeFull() || Stamina.RemainInfiniteHeartModeSec > 0,
        Stamina.CalcPuzzleLifeRemainNextRecoverSeconds());

    private void OnRecoverLife()
    {
        // A life that has come back meanwhile costs nothing.
        if (Stamina.CanPlayPuzzle())
        {
            RemoveFromStack();
            return;
        }

        var currency = UserDataAccessorManager.CurrencyDataAccessor;
        var cost = CalcRecoverCost();
        if (!currency.CanConsume(CurrencyType.ChargesCoin, cost))
        {
            // This dialog is not removed, so the player can press again after a visit to the shop.
            PushCanvasTemplate<ShopWindow>(ShopWindow.TemplatePath).Show();
            return;
        }

        // Has to be read before the refill, as the analytics get the difference: 0 before and 5
        // after sends 5.
        var before = Stamina.CalcCurrentPuzzleLife();
        SaveFileCache.SaveTogether(() =>
        {
            currency.Consume(CurrencyType.ChargesCoin, cost);
            Stamina.RecoverPuzzleLifeFull();
        });
        AnalyticsManager.Instance.SendResourceEvent("HEART", Stamina.CalcCurrentPuzzleLife() - before, "COIN", cost, Timing);
        OnAfterRecovered?.Invoke();
        RemoveFromStack();
    }
}
