/*
 * Gives sample contents to shop, reward and bonus windows that Sheet has made from templates. Fill
 * finds out what the object carries and shows it with fixed goods, or with those of one basket
 * from the master data. Windows that depend on the player's progress first go through
 * ShowTenthMorning or WithOffersOpen, which write save data and reset the accessors before the
 * window is shown.
 */
using Brindlecourt.Engine;

namespace Brindlecourt.Preview;

/// <summary>Fills the windows that give and sell things, which are empty until somebody shows them.</summary>
internal static class ShopSamples
{
    public static void Fill(SceneObject shown)
    {
        var feast = MasterDataAccessor.IapMasterData.GetInfo("iap_basket_feast")!;
        // The announcement and the store sheet are looked up by their own types, apart from the
        // switch, which only sees what is a StackableCanvas.
        if (shown.Get<Announcement>() is { } announcement)
        {
            announcement.Play(Chance.Range(0, Announcement.Count), onHidden: null);
        }

        shown.Get<StoreSheet>()?.Show(new StoreProduct(feast.ProductId!, feast.TitleKey, feast.Yen, "JPY"), static () => { }, static () => { });
        switch (shown.Get<StackableCanvas>())
        {
            case RewardWithTamblinDialog dialog:
                // Items and amounts are two lists matched by position: 1500 belongs to COIN, 3 to
                // HEART. Both must stay equally long and in the same order.
                dialog.Show(new Receipt(["COIN", "HEART", "INFINITE_HEART"], [1500, 3, 5400]));
                dialog.UpdateText(StringMasterData.Get("UI_REWARD_TITLE"), StringMasterData.Get("UI_DIALOG_SUCCESS_RESTORE"));
                break;
            // Coins are put in front of both lists, so the basket's items and their counts still
            // match by position.
            case RewardDialog dialog: dialog.Show(new Receipt(["COIN", .. feast.ItemIds], [feast.TotalCoin, .. feast.ItemCounts])); break;
            case RewardConfirmDialog dialog: dialog.Show(["STAR", "PROFILE_ICON_JAMB", "INFINITE_SUPPORT_ITEM_LARGE_BOMB"], [2, 1, 1800]); break;
            case RewardContentConfirmDialog dialog:
                dialog.Show(["COIN"], [300]);
                dialog.UpdateBodyText(StringMasterData.Get("UI_SEASON_EVENT_PAID_REWARD_DESC"));
                break;
            case CurrencyBreakdownDialog dialog: dialog.Show(); break;
            case ShopItemCurrencyBreakdownDialog dialog: dialog.Show(feast); break;
            case SingleItemPurchaseWindow single: single.Show(PuzzleSupportItemTypes.SupportItem3); break;
            case PuzzleLifeShortageDialog lives:
                UserDataAccessorManager.StaminaDataAccessor.ConsumePuzzleLife(5);
                lives.View.AdButton.Object.SetActive(true);
                break;
            case ShopWindow shop: WithOffersOpen(shop.Show); break;
            case OfferWindow offer: WithOffersOpen(offer.Show); break;
            case LoginBonusWindow login: ShowTenthMorning(login); break;
            case DailyBonusWindow wheel: wheel.Show(MasterDataAccessor.DailyBonusMasterData.InfoList[0]); break;
            case ProfileEditWindow editor:
                UserDataAccessorManager.ProfileDataAccessor.UpdateUserName("Marigold");
                MasterDataAccessor.ProfileIconMasterData.InfoList.Skip(1).ToList().ForEach(UserDataAccessorManager.ProfileDataAccessor.AddProfileIcon);
                editor.Show();
                break;
            case VideoRewardWindow video: video.Show(MasterDataAccessor.VideoRewardMasterData.Default); break;
        }
    }

    private static void ShowTenthMorning(LoginBonusWindow window)
    {
        var bonus = MasterDataAccessor.LoginBonusMasterData.InfoList[0];
        SaveFileCache.Save(UserDataKey.LOGIN_BONUS_CURRENT_KEY, bonus.BonusId);
        SaveFileCache.Save(UserDataKey.LOGIN_BONUS_RECEIVED_TIME, ServerTime.UnixTimeNow);
        SaveFileCache.Save(UserDataKey.LOGIN_BONUS_CONTINUOUS_COUNT, 3);
        SaveFileCache.Save(UserDataKey.LOGIN_BONUS_TOTAL_COUNT, 9);
        // The accessors are reset after the saves, so that the window is not shown from values
        // they held before. The same order is kept in WithOffersOpen.
        UserDataAccessorManager.ResetAccessors();
        window.Show(bonus);
    }

    /// <summary>Each time during the next special sale, so that a sheet of four shows all their looks.</summary>
    private static void WithOffersOpen(Action show)
    {
        var sales = MasterDataAccessor.SpecialSaleMasterData.InfoList;
        // Takes the first sale in the list that starts strictly after now and sets the clock to
        // its start. That sale no longer qualifies on the next call, which therefore moves on to a
        // later one. When none is left, First throws.
        ServerTime.UpdateServerTime(sales.First(static sale => sale.StartedAt > ServerTime.UnixTimeNow).StartedAt);
        SaveFileCache.Save(UserDataKey.CURRENT_PUZZLE_STAGE_NO, 30);
        // The season is searched by the clock that was just moved, so this must follow the change
        // of time. A season has to be running at that moment.
        SaveFileCache.Save(UserDataKey.SEASON_EVENT_CURRENT_KEY, MasterDataAccessor.SeasonEventMasterData.FindEvent(ServerTime.UnixTimeNow)!.Key);
        UserDataAccessorManager.ResetAccessors();
        foreach (var offer in (ScheduledDataAccessorBase[])[UserDataAccessorManager.SaleDataAccessor, UserDataAccessorManager.BankDataAccessor])
        {
            // Both offers first take in the new time and the saved progress, and only then open
            // their next term.
            offer.UpdateCurrentState();
            offer.OpenNextTerm();
        }

        // The bank gets a multiple of 1050 coins; a draw of 4, for example, gives 4200.
        UserDataAccessorManager.BankDataAccessor.AddCoinToBank(Chance.Range(3, 6) * 1050);

        // The store starts on the next frame.
        SceneObjectUtility.CreateComponentObject<IapManager>(nameof(IapManager));
        // The window is posted and not shown here, because the store made just above is not ready
        // within this call.
        World.Current.Post(show);
    }
}
