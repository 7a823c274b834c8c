using System.Collections;

namespace Brindlecourt;

/// <summary>
/// A window that sells for money: it learns prices, asks the player's age, and waits for the result behind the connecting
/// indicator. The goods and every word about a failure come from <see cref="IapHandler"/>.
/// </summary>
public abstract class PurchasePresenter : WindowPresenter
{
    private const float TimerSpan = 0.25f;
    private const float ProductInfoTimerDuration = 5f;

    private IapManager? _listenedManager;

    /// <summary>The place of each kind of window among the purchase callbacks.</summary>
    protected enum Seller
    {
        Shop = 1,
        Bank,
        Sale,
        SpecialSale,
        GoldTicket,
    }

    protected abstract Seller Priority { get; }

    /// <summary>Not while it closes, nor while it waits for the store or the server.</summary>
    protected bool IsEnableToHandleButton => CanvasStack is not null && !ConnectingView.IsConnecting;

    public override void OnBack() => RemoveFromStack();

    protected override void OnCreate() => AddPurchaseCallback();

    protected override void OnDestroyed() => _listenedManager?.UnRegisterPurchaseCallback((int)Priority);

    /// <summary>After any result of any product. An offer's window closes.</summary>
    protected virtual void OnPurchaseFinished() => RemoveFromStack();

    /// <summary>None while the store has not started, or does not sell it.</summary>
    protected static string? FindPrice(IapMasterInfo iapMaster) =>
        IapManager.Instance?.AvailableProducts.GetValueOrDefault(iapMaster.ProductId ?? "")?.LocalizedPriceString;

    /// <summary>Calls back at once if the price is known, and never if the store is still silent after five seconds.</summary>
    protected void FetchPrice(IapMasterInfo iapMaster, Action<string> onKnown) => StartRoutine(PollPrice(iapMaster, onKnown));

    /// <summary>A grown-up is asked once. Anybody else is asked each time whether the grown-ups agree.</summary>
    protected void ConfirmAge(Action purchase)
    {
        var profile = UserDataAccessorManager.ProfileDataAccessor;
        if (!IsEnableToHandleButton)
        {
            return;
        }

        if (profile.AgeConfirmed)
        {
            purchase();
            return;
        }

        var question = OpenDialogOkCancelWithKey(
            "UI_CONFIRM_AGE_TITLE",
            "UI_CONFIRM_AGE_BODY",
            "UI_CONFIRM_AGE_BUTTON_OK",
            "UI_CONFIRM_AGE_BUTTON_NO",
            onOk: () =>
            {
                profile.ConfirmAgeForInAppPurchase();
                WhileOpen(purchase)();
            },
            onCancel: WhileOpen(() => OpenDialogOkCancelWithKey("UI_CONFIRM_PERMISSION_FOR_PURCHASE", WhileOpen(purchase), onCancel: null).IgnoreEnter()));
        question.IgnoreEnter();
        InputGuard.Cover(question.Object, InputGuard.DoubleClickSeconds);
    }

    /// <summary>For a dialog's answer, which comes when the dialog is gone: Escape may have closed this window meanwhile.</summary>
    protected Action WhileOpen(Action answer) => () =>
    {
        if (IsEnableToHandleButton)
        {
            answer();
        }
    };

    protected void StartPurchase(IapMasterInfo iapMaster)
    {
        if (IapManager.Instance is not { } iapManager)
        {
            OpenDialogOk(IapHandler.GetPurchaseErrorMessage(IapManager.PurchaseResult.Unknown), onOk: null);
            return;
        }

        // The window may be older than the manager.
        AddPurchaseCallback();
        ConnectingView.Instance.Show();
        iapManager.Purchase(iapMaster.ProductId ?? "");
    }

    private void AddPurchaseCallback()
    {
        _listenedManager = IapManager.Instance;
        _listenedManager?.RegisterPurchaseCallback((int)Priority, (_, _) =>
        {
            ConnectingView.Instance.Hide();
            OnPurchaseFinished();
            return PurchaseItemGivenResult.Ignorable;
        });
    }

    private static IEnumerator PollPrice(IapMasterInfo iapMaster, Action<string> onKnown)
    {
        for (var elapsed = 0f; elapsed <= ProductInfoTimerDuration; elapsed += TimerSpan)
        {
            if (FindPrice(iapMaster) is { } price)
            {
                onKnown(price);
                yield break;
            }

            yield return Wait.Seconds(TimerSpan);
        }
    }
}
