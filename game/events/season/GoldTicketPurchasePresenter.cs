/*
 * Show fills in the benefits, then offers the ticket and waits for its price, or closes at once if
 * the product is not found or the ticket is already active. A press on the button goes through
 * ConfirmAge to StartPurchase. OnPurchaseFinished leads to the close, whatever the result was.
 */
using System.Collections;

namespace Brindlecourt;

/// <summary>Starts the purchase of a season's gold ticket, also after the season's end, and closes whatever comes of it.</summary>
public sealed class GoldTicketPurchasePresenter : PurchasePresenter
{
    private const float PriceWaitSeconds = 3f;

    [FromTemplate] private GoldTicketPurchaseView _view = null!;

    protected override Seller Priority => Seller.GoldTicket;

    protected override void OnCreate()
    {
        base.OnCreate();
        _view.OnClosed = OnBack;
    }

    public void Show(SeasonEventMasterInfo season)
    {
        _view.UpdateBenefits(MasterDataAccessor.ConstMasterData.GetConstInt("season_event_max_life", 0), season.RequiredBonusScore);
        if (MasterDataAccessor.IapMasterData.GetInfo(season.GoldTicketIapId) is { } iapMaster
            && !UserDataAccessorManager.SeasonEventDataAccessor.IsGoldTicketActivated)
        {
            _view.OnPurchase = () => ConfirmAge(() => StartPurchase(iapMaster));
            StartRoutine(WaitForPrice(iapMaster));
        }
        else
        {
            RemoveFromStack();
        }
    }

    public override void OnBack()
    {
        // The cross comes through here too, so neither it nor the back key closes the window while
        // buttons are held off.
        if (IsEnableToHandleButton)
        {
            RemoveFromStack();
        }
    }

    protected override void OnPurchaseFinished()
    {
        // Without the handler, another press does nothing while the window waits to close.
        _view.OnPurchase = null;
        StartRoutine(CloseWhenGranted());
    }

    private IEnumerator WaitForPrice(IapMasterInfo iapMaster)
    {
        _view.DisablePurchaseAsFetchingPrice();
        string? price;
        // A null price leads to another try after 3 seconds, with no limit on the tries.
        while ((price = FindPrice(iapMaster)) is null)
        {
            yield return Wait.Seconds(PriceWaitSeconds);
        }

        _view.UpdatePrice(price);
    }

    /// <summary>The ticket is granted by a later callback of this frame, and the opener must find it.</summary>
    private IEnumerator CloseWhenGranted()
    {
        // The test comes last, so at least one frame passes even when nothing is connecting.
        do
        {
            yield return null;
        }
        while (ConnectingView.IsConnecting);

        RemoveFromStack();
    }
}
