namespace Brindlecourt;

/// <summary>The logic that the sale, the special sale and the bank have in common.</summary>
public abstract class OfferPresenter : PurchasePresenter
{
    public abstract void Show();

    protected override void OnCreate()
    {
        base.OnCreate();
        var view = Get<OfferView>()!;
        view.PurchaseButtonClicked += PurchaseWithConfirm;
        view.CloseButtonClicked += OnBack;
    }

    protected virtual void PurchaseWithConfirm() => ConfirmAge(Purchase);

    /// <summary>The player may have thought about the age question for longer than the offer lasted.</summary>
    protected abstract void Purchase();

    /// <summary>Calls back with the seconds left, now and for as long as the window lives.</summary>
    protected void CountDown(int endsAt, Action<int> showRemainSec) =>
        StartRoutine(RefreshTimer.Repeat(() => showRemainSec(endsAt - ServerTime.UnixTimeNow)));
}
