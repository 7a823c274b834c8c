/*
 * Puts the bank, sale and special sale windows in the greeting queue and keeps their buttons in
 * step with the offers. Each Init method queues at most one window and subscribes its button to
 * the accessor's changes. A queued entry first records that the offer was shown, then opens it
 * through OpenOffer, which refreshes the button on closing. The ShowButtonIfEnable family decides
 * from the state at the time of the call whether a button is shown or hidden.
 */
using R3;

namespace Brindlecourt;

// The bank, the sale and the special sale. A term begins only when its window opens, so that none runs out unseen.
public sealed partial class MyRoomPresenter
{
    private static BankDataAccessor Bank => UserDataAccessorManager.BankDataAccessor;

    private static SaleDataAccessor Sale => UserDataAccessorManager.SaleDataAccessor;

    private static SpecialSaleDataAccessor SpecialSale => UserDataAccessorManager.SpecialSaleDataAccessor;

    private void InitBankView()
    {
        // Must come first, because the questions below are answered from the state it updates.
        Bank.UpdateCurrentState();
        if (Bank.GotReadyToOpen() && Profile.IsEnableToShowShop)
        {
            EnqueueOffer(Bank.OpenNextTerm, OpenBankConfirmWindow);
        }
        else if (Bank.CanShowMaxNotification())
        {
            EnqueueOffer(Bank.UpdateShownMaxNotification, OpenBankConfirmWindow);
        }

        _disposables.Add(Bank.ObservableState.Subscribe(_ => ShowBankButtonIfEnable()));
    }

    private void InitSaleView()
    {
        Sale.UpdateCurrentState();
        if (Sale.GotReadyToOpen() && Profile.IsEnableToShowShop)
        {
            // The combined action begins the term and then records today's notice, so the opening
            // counts as the daily notice too. The cast is needed because two method names cannot
            // be added by themselves.
            EnqueueOffer((Action)Sale.OpenNextTerm + Sale.UpdateDailyNotiDate, OpenSaleWindow);
        }
        else if (Sale.CanShowDailyNoti())
        {
            EnqueueOffer(Sale.UpdateDailyNotiDate, OpenSaleWindow);
        }

        _disposables.Add(Sale.ObservableState.Subscribe(_ => ShowSaleButtonIfEnable()));
    }

    private void InitSpecialSaleView()
    {
        _disposables.Add(SpecialSale.LastPurchasedIdObservable.Subscribe(_ => ShowSpecialSaleButtonIfEnable()));
        // No term is opened here. The window is queued only as a daily notice, and its date is
        // recorded when it opens.
        if (SpecialSale.CanShowDailyNoti())
        {
            EnqueueOffer(SpecialSale.UpdateDailyNotiDate, OpenSpecialSaleWindow);
        }
    }

    /// <summary>
    /// The record is written before the window opens, so the window already sees the new state,
    /// such as a term that has just begun. If the entry never runs, nothing is recorded.
    /// </summary>
    private void EnqueueOffer(Action record, Func<OfferWindow> open) => Enqueue(() =>
    {
        record();
        return open();
    });

    private OfferWindow OpenBankConfirmWindow() => OpenOffer(BankConfirmWindow.TemplatePath, ShowBankButtonIfEnable);

    private OfferWindow OpenSaleWindow() => OpenOffer(SaleWindow.TemplatePath, ShowSaleButtonIfEnable);

    private OfferWindow OpenSpecialSaleWindow() => OpenOffer(SpecialSaleWindow.TemplatePath, ShowSpecialSaleButtonIfEnable);

    private OfferWindow OpenOffer(string templatePath, Action refreshButton)
    {
        var window = PushCanvasTemplate<OfferWindow>(templatePath);
        // The offer may have been bought or have ended while its window was open, so the button is
        // judged again on closing.
        window.CloseCallback = refreshButton;
        window.Show();
        return window;
    }

    private void ShowBankButtonIfEnable()
    {
        if (Bank.CanShowButton() && Profile.IsEnableToShowShop)
        {
            _view.BankStateButton.Show(Bank.EndedAt, Bank.StoredAmount, Bank.IsFull());
        }
        else
        {
            _view.BankStateButton.Hide();
        }
    }

    private void ShowSaleButtonIfEnable()
    {
        if (Sale.CanShowButton() && Profile.IsEnableToShowShop)
        {
            _view.SaleButton.Show(Sale.EndedAt);
        }
        else
        {
            _view.SaleButton.Hide();
        }
    }

    private void ShowSpecialSaleButtonIfEnable()
    {
        // One moment serves the test, the image and the text, so they cannot disagree when an
        // offer changes in between.
        var (now, button) = (ServerTime.UnixTimeNow, _view.SpecialSaleButton);
        if (SpecialSale.IsOpening(now))
        {
            button.Show(SpecialSale.FinishedAt);
            button.UpdateImage(SpecialSale.GetSaleButtonId(now));
            button.UpdateSaleText(SpecialSale.GetSaleButtonText(now));
        }
        else
        {
            button.Hide();
        }
    }
}
