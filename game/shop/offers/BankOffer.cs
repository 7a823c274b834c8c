/*
 * Ties the bank to the home screen. Register links the button to Open and redraws it whenever the
 * bank's state changes. EnqueueWindows refreshes that state, then queues at most one window, and a
 * term that is ready goes before the notice of a full bank.
 */
using R3;

namespace Brindlecourt;

/// <summary>The Biscuit Tin: it opens by itself for a new term, and when it is full.</summary>
public sealed class BankOffer : HomeOffer
{
    protected override string WindowPath => BankConfirmWindow.TemplatePath;

    private static BankDataAccessor Bank => UserDataAccessorManager.BankDataAccessor;

    public override void Register(HomePresenter home)
    {
        home.GetButton<BankStateButton>().OnClicked = home.Validated(() => Open(home));
        home.Subscriptions.Add(Bank.ObservableState.Subscribe(_ => UpdateButton(home)));
    }

    public override void EnqueueWindows(HomePresenter home)
    {
        Bank.UpdateCurrentState();
        if (Bank.GotReadyToOpen() && CanShop)
        {
            // Passed on uncalled: the term begins inside the queued step, right before Open.
            Enqueue(home, Bank.OpenNextTerm);
        }
        else if (Bank.CanShowMaxNotification())
        {
            Enqueue(home, Bank.UpdateShownMaxNotification);
        }
    }

    protected override void UpdateButton(HomePresenter home)
    {
        var button = home.GetButton<BankStateButton>();
        if (Bank.CanShowButton() && CanShop)
        {
            button.Show(Bank.EndedAt, Bank.StoredAmount, Bank.IsFull());
        }
        else
        {
            button.Hide();
        }
    }
}
