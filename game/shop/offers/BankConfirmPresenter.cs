/*
 * Fills the bank window and starts its purchase. Show writes the amounts and the countdown, and
 * keeps the button off until FetchPrice has brought a price. Purchase checks the stored amount
 * once more, notes it for a new order and hands the product to StartPurchase.
 */
namespace Brindlecourt;

/// <summary>Sells what is in the bank, once there is enough in it.</summary>
public sealed class BankConfirmPresenter : OfferPresenter
{
    [FromTemplate] private BankConfirmView _view = null!;

    protected override Seller Priority => Seller.Bank;

    private static BankDataAccessor Bank => UserDataAccessorManager.BankDataAccessor;

    public static IapMasterInfo? GetBankIapInfo() =>
        MasterDataAccessor.IapMasterData.GetInfo(MasterDataAccessor.ConstMasterData.GetConstString("bank_iap_id"));

    public static string GetDescription(bool isFull, int minReceivable) => isFull
        ? StringMasterData.Get("UI_BANK_CONFIRM_DESCRIPTION_FULL")
        : StringMasterData.Format("UI_BANK_CONFIRM_DESCRIPTION_NOT_FULL", minReceivable);

    public override void Show()
    {
        _view.UpdateTitle(StringMasterData.Get("UI_BANK_CONFIRM_TITLE"));
        _view.UpdateCoinAmount(Bank.StoredAmount, BankDataAccessor.MinReceivable, BankDataAccessor.MaxAmount);
        _view.UpdateDesc(GetDescription(Bank.IsFull(), BankDataAccessor.MinReceivable));
        CountDown(Bank.EndedAt, remainSec => _view.UpdateRemainTime(
            remainSec < 1 ? StringMasterData.Get("UI_BANK_CONFIRM_INVALID_BUTTON") : StringMasterData.FormatRemainTime(remainSec)));
        _view.UpdatePrice(StringMasterData.Get("UI_BANK_BUTTON_ACQUIRING"));
        // Switched off before FetchPrice, because its callback is what switches the button on.
        // Without a product in the master data it stays off.
        _view.EnablePurchaseButton(false);
        if (GetBankIapInfo() is { } product)
        {
            FetchPrice(product, price =>
            {
                _view.UpdatePrice(price);
                _view.EnablePurchaseButton(Bank.CanPurchaseCoin());
            });
        }
    }

    protected override void Purchase()
    {
        if (Bank.CanPurchaseCoin() && GetBankIapInfo() is { } product)
        {
            // An open order pays what was in the bank when it was made.
            if (!Store.Current.HasOpenOrder(product.ProductId))
            {
                // Has to come before StartPurchase: BankDataAccessor.AmountToPay prefers this
                // noted amount to what is stored later. With 500 noted and the bank emptied by a
                // new term, the order still pays 500.
                Bank.PreProcessForPurchasing();
            }

            StartPurchase(product);
        }
    }
}
