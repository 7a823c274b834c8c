/*
 * Queues the sale's window on the home screen and keeps its button in step with the saved state,
 * which Register subscribes to.
 */
using R3;

namespace Brindlecourt;

/// <summary>Market Day: it opens by itself on each day of its term.</summary>
public sealed class SaleOffer : HomeOffer
{
    protected override string WindowPath => SaleWindow.TemplatePath;

    private static SaleDataAccessor Sale => UserDataAccessorManager.SaleDataAccessor;

    public override void Register(HomePresenter home)
    {
        home.GetButton<SaleButton>().OnClicked = home.Validated(() => Open(home));
        home.Subscriptions.Add(Sale.ObservableState.Subscribe(_ => UpdateButton(home)));
    }

    public override void EnqueueWindows(HomePresenter home)
    {
        // GotReadyToOpen reads only the saved state, which time alone does not change, so it is
        // refreshed first.
        Sale.UpdateCurrentState();
        if (Sale.GotReadyToOpen() && CanShop)
        {
            // Both run in this order before Open. Without the date, CanShowDailyNoti would bring
            // the window again today.
            Enqueue(home, (Action)Sale.OpenNextTerm + Sale.UpdateDailyNotiDate);
        }
        else if (Sale.CanShowDailyNoti())
        {
            Enqueue(home, Sale.UpdateDailyNotiDate);
        }
    }

    protected override void UpdateButton(HomePresenter home) =>
        home.GetButton<SaleButton>().ShowUntil(Sale.CanShowButton() && CanShop ? Sale.EndedAt : null);
}
