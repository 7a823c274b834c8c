/*
 * Puts the special sale on the home screen. Its days come from a table, so there is no term to
 * begin here, and the window is queued only for the daily notice.
 */
using R3;

namespace Brindlecourt;

/// <summary>Attic Finds: each opens by itself on each of its days, until it is bought.</summary>
public sealed class SpecialSaleOffer : HomeOffer
{
    protected override string WindowPath => SpecialSaleWindow.TemplatePath;

    private static SpecialSaleDataAccessor SpecialSale => UserDataAccessorManager.SpecialSaleDataAccessor;

    public override void Register(HomePresenter home)
    {
        home.GetButton<SpecialSaleButton>().OnClicked = home.Validated(() => Open(home));
        // A purchase changes this id, after which IsOpening is false for that sale and the button
        // hides.
        home.Subscriptions.Add(SpecialSale.LastPurchasedIdObservable.Subscribe(_ => UpdateButton(home)));
    }

    public override void EnqueueWindows(HomePresenter home)
    {
        if (SpecialSale.CanShowDailyNoti())
        {
            // The date is noted when the queued step runs, so a step that never runs leaves
            // today's window due.
            Enqueue(home, SpecialSale.UpdateDailyNotiDate);
        }
    }

    protected override void UpdateButton(HomePresenter home)
    {
        // One reading of the clock serves the check, the picture and the text.
        var (now, button) = (ServerTime.UnixTimeNow, home.GetButton<SpecialSaleButton>());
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
