/*
 * Receives each purchase result through the callback registered in Init, and answers whether the
 * goods were given. A success is looked up by product id and sent to the handler for its kind:
 * bank, sale, special sale, gold ticket or plain pack. The handlers grant first and show a dialog
 * second, and the dialog is skipped when there is no presenter. Analytics and the yen total follow
 * only after the goods.
 */
using static Brindlecourt.IapManager;

namespace Brindlecourt;

/// <summary>The last of the purchase callbacks, and the only one that gives the goods or tells the player what went wrong.</summary>
public sealed class IapHandler : SingletonBehaviour<IapHandler>
{
    private const int Priority = 1000;

    /// <summary>
    /// Two results share the text for an invalid purchase. Succeeded has no case, so a success with
    /// an unknown product gets the text for unknown errors.
    /// </summary>
    public static string GetPurchaseErrorMessage(PurchaseResult result) => StringMasterData.Get(result switch
    {
        PurchaseResult.PurchasingUnavailable => "PURCHASE_RESULT_PURCHASE_UNAVAILABLE",
        PurchaseResult.ExistingPurchasePending => "PURCHASE_RESULT_EXISTING_PURCHASE",
        PurchaseResult.ProductUnavailable => "PURCHASE_RESULT_PRODUCT_UNAVAILABLE",
        PurchaseResult.SignatureInvalid => "PURCHASE_RESULT_INVALID_SIGNATURE",
        PurchaseResult.UserCancelled => "PURCHASE_RESULT_USER_CANCEL",
        PurchaseResult.PaymentDeclined => "PURCHASE_RESULT_PAYMENT_DECLINED",
        PurchaseResult.DuplicateTransaction or PurchaseResult.VerificationFailed => "PURCHASE_RESULT_INVALID",
        PurchaseResult.ConnectionError => "PURCHASE_RESULT_CONNECTION",
        PurchaseResult.UnderMaintenance => "PURCHASE_RESULT_MAINTENANCE",
        PurchaseResult.PendingPurchase => "PURCHASE_RESULT_PENDING_PURCHASE",
        _ => "PURCHASE_RESULT_UNKNOWN",
    });

    public override void Init() => IapManager.Instance.RegisterPurchaseCallback(Priority, OnPurchaseResult);

    private static PurchaseItemGivenResult OnPurchaseResult(PurchaseResult result, string productId)
    {
        // A scene that is being left shows nothing any more. One that is being uncovered does.
        var presenter = SceneNavigator.Instance is { IsLeaving: true } ? null : World.Find<ScenePresenter>();
        // A success alone is not enough: without a master entry there is nothing to grant, so it
        // ends as a failure too.
        if (result != PurchaseResult.Succeeded || MasterDataAccessor.IapMasterData.ByProductId(productId) is not { } iapMaster)
        {
            OpenErrorDialog(presenter, GetPurchaseErrorMessage(result));
            return PurchaseItemGivenResult.Failure;
        }

        // Runs even when the presenter is null, since a paid purchase must be granted whether or
        // not a scene can show it.
        HandlePurchase(presenter, iapMaster);
        AnalyticsManager.Instance.SendReceiveResourceEvent(iapMaster);
        UserDataAccessorManager.ProfileDataAccessor.AddPurchasedYen(iapMaster.Yen);
        return PurchaseItemGivenResult.Success;
    }

    private static void OpenErrorDialog(ScenePresenter? scenePresenter, string errorMessage)
    {
        // A result whose text is empty opens no dialog; the caller still gets Failure.
        if (errorMessage.Length > 0)
        {
            scenePresenter?.OpenDialogOk(errorMessage, onOk: null);
        }
    }

    /// <summary>
    /// The order of the checks matters: an id found in several tables goes to the first match.
    /// Plain packs are what remains after all of them.
    /// </summary>
    private static void HandlePurchase(ScenePresenter? scenePresenter, IapMasterInfo iapMaster)
    {
        if (IapMasterInfo.IsBank(iapMaster.IapId))
        {
            // Read before the payout, so that the event reports the amount as it stood at the
            // purchase.
            var storedAmount = UserDataAccessorManager.BankDataAccessor.StoredAmount;
            HandleBankPurchase(scenePresenter, iapMaster);
            AnalyticsManager.Instance.SendPurchaseBankEvent(iapMaster, storedAmount);
            // The bank has sent its own event, and returning here keeps it from sending the common
            // one as well.
            return;
        }

        if (MasterDataAccessor.SaleMasterData.ExistsByIapId(iapMaster.IapId))
        {
            HandleSalePurchase(scenePresenter, iapMaster);
        }
        else if (MasterDataAccessor.SpecialSaleMasterData.ExistsByIapId(iapMaster.IapId))
        {
            HandleSpecialSalePurchase(scenePresenter, iapMaster);
        }
        else if (MasterDataAccessor.SeasonEventMasterData.ExistsByIapId(iapMaster.IapId))
        {
            HandleGoldTicketPurchase(scenePresenter);
        }
        else
        {
            HandleCommonPurchase(scenePresenter, iapMaster);
        }

        AnalyticsManager.Instance.SendPurchaseEvent(iapMaster);
    }

    private static void HandleBankPurchase(ScenePresenter? scenePresenter, IapMasterInfo iapMaster)
    {
        var receipt = UserDataAccessorManager.BankDataAccessor.AddCoinToPlayer(iapMaster);
        scenePresenter?.PushCanvas(RewardDialog.For(receipt));
    }

    private static void HandleSalePurchase(ScenePresenter? scenePresenter, IapMasterInfo iapMaster)
    {
        HandleCommonPurchase(scenePresenter, iapMaster);
        // Comes after the rewards, so the sale is marked as finished only once its goods are
        // granted.
        UserDataAccessorManager.SaleDataAccessor.OnPurchaseFinished();
    }

    private static void HandleSpecialSalePurchase(ScenePresenter? scenePresenter, IapMasterInfo iapMaster)
    {
        var specialSale = UserDataAccessorManager.SpecialSaleDataAccessor;
        var sale = specialSale.FindPurchasedSale(iapMaster.IapId);
        // A mismatch with the remembered purchase is only logged; the goods still come from the
        // sale that was found by the product.
        if (sale.SaleId != specialSale.CurrentPurchaseId)
        {
            CloudServicesManager.SendLog("Special Item SaveData is Lost", "PurchasedProductId", specialSale.CurrentPurchaseId);
        }

        var items = SpecialSaleDataAccessor.GetSaleItems(sale);
        // Keys and counts are parallel lists: an index means the same item in both, so entries
        // must be added in pairs.
        var (keys, counts) = (items.ConvertAll(static item => item.ItemId), items.ConvertAll(static item => item.ItemCount));
        if (items.Sum(static item => item.PaidAmount) is > 0 and var paid)
        {
            // The sale's count of coins includes those that are paid for.
            if (keys.IndexOf("COIN") is >= 0 and var coins)
            {
                // Splits the coins without changing their sum: 1000 coins with 300 paid become 700
                // COIN and 300 PAID_COIN. Without a COIN entry nothing is subtracted, and the paid
                // coins are simply added.
                counts[coins] -= paid;
            }

            keys.Add("PAID_COIN");
            counts.Add(paid);
        }

        // The sale is finished in the grant's callback, which ties that record to the payout, as
        // the presents do with their history.
        var receipt = Gift.Grant(GiftReason.Purchase, keys, counts, () => specialSale.OnPurchaseFinished(sale));
        scenePresenter?.PushCanvas(RewardDialog.For(receipt));
    }

    private static void HandleGoldTicketPurchase(ScenePresenter? scenePresenter)
    {
        var season = UserDataAccessorManager.SeasonEventDataAccessor;
        // The ticket takes effect at once only while a season runs. Otherwise it is reserved, and
        // the player is told why nothing changes yet.
        if (season.IsStarted(ServerTime.UnixTimeNow, out _))
        {
            season.ActivateGoldTicket();
        }
        else
        {
            season.ReserveGoldTicket();
            scenePresenter?.OpenDialogOkWithKey("UI_GOLD_TICKET_ALREADY_FINISHED", onOk: null);
        }
    }

    private static void HandleCommonPurchase(ScenePresenter? scenePresenter, IapMasterInfo iapMaster)
    {
        // The rewards come straight from the master entry; ordinary sales use this path too.
        var receipt = RewardUtility.AddRewards(iapMaster);
        scenePresenter?.PushCanvas(RewardDialog.For(receipt));
    }
}
