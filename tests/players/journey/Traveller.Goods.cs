/*
 * Books what the player gains and spends, and holds the game to what its screens announced. A
 * purchase or an opened present leaves a Promise in the single field _promise; the next reward
 * dialog reaches BookReward, which compares the goods, enters them in the Ledger and, except for
 * orders, checks that against the save. The methods for shop, offers, parcels, wheel, almanac and
 * balloon take one step per call and rely on being called again while their window is open. A
 * promise still open at home makes CheckPurse throw.
 */
namespace Brindlecourt.Players;

// Whatever gives or takes: rewards, the shop and the offers, bonuses and events.
internal sealed partial class Traveller
{
    private const int BalloonGamesADay = 5;
    private const int DearestItem = 400;

    /// <summary>
    /// The dialog whose goods are already in the ledger. A tap may not close it at once, and
    /// without this field the next call would book the goods again.
    /// </summary>
    private RewardDialog? _bookedDialog;
    /// <summary>
    /// Set by whatever buys or opens something, taken by the next BookReward. While it is set, Shop
    /// and ConsiderOffer buy nothing more.
    /// </summary>
    private Promise? _promise;

    /// <summary>Once there are bought coins, every item is within reach.</summary>
    private bool CanSpend => Has(Checklist.Bought(Checklist.CoinPack)) && Ledger[Goods.Coin] >= DearestItem;

    private bool HasBoughtAllItems => Goods.Items.All(item => Has(Checklist.Bought(item)));

    private bool WantsBalloon => Today.BalloonGames < BalloonGamesADay && !_doneToday.Contains(Checklist.Balloon) && !Has(Checklist.BalloonGoal);

    /// <summary>
    /// The first two arms go by the dialog alone and have to stay on top, or the window beneath
    /// would claim the reward. A window that starts to give rewards needs an arm here unless it
    /// leaves a promise.
    /// </summary>
    private static string SourceOf(StackableCanvas? giver, RewardDialog dialog) => (giver, dialog) switch
    {
        (_, RewardWithTamblinDialog) => Checklist.ComeBack,
        _ when Says(dialog.Object, "UI_ABTEST_LIFE_BONUS_DIALOG") => Checklist.Welcome,
        (StoryListWindow or RoomClearWindow, _) => Checklist.RoomPresents,
        (LoginBonusWindow, _) => Checklist.MorningTray,
        (DailyBonusWindow, _) => Checklist.Wheel,
        (SeasonEventWindow or SeasonEventClearWindow, _) => Checklist.Bookmark,
        (EventProgressWindow, _) => Checklist.Order,
        (RankingEventWindow or RankingEventInitialGoalWindow, _) => Checklist.Fair,
        (ExtraRankingEventWindow, _) => Checklist.Prize,
        (BalloonEventWindow, _) => Checklist.Balloon,
        _ => throw new PlayerFailure($"A reward comes out of nowhere, after {giver?.GetType().Name ?? "no window"}."),
    };

    /// <summary>
    /// A negative amount is spending, and Ledger.Add throws if that leaves less than nothing. Only
    /// coins enter the diary by source: two items at 100 coins each make -200 under "items".
    /// </summary>
    private void Book(string key, int amount, string source)
    {
        _idleSeconds = 0f;
        _session.Note($"books {amount} {key} ({source})");
        Ledger.Add(key, amount);
        if (key == Goods.Coin)
        {
            Today.Coins[source] = Today.Coins.GetValueOrDefault(source) + amount;
        }
    }

    private void TakeReward(RewardDialog dialog)
    {
        if (dialog != _bookedDialog)
        {
            _bookedDialog = dialog;
            BookReward(dialog);
        }

        Tap(dialog is RewardWithTamblinDialog ? "OkButton" : "Outside", dialog.Object);
    }

    private void BookReward(RewardDialog dialog)
    {
        var goods = Goods.ShownIn(dialog.Object);
        // The last open window under the same root that is not itself a reward dialog; null when
        // there is none.
        var giver = dialog.CanvasStack!.RootTransform.Children.Select(static child => child.Get<StackableCanvas>())
            .LastOrDefault(static window => window is { CanvasStack: not null } and not RewardDialog);
        // A promise goes first, then the slice of the wheel. Only without either does the window
        // tell the source, and then there are no goods to compare.
        var promise = _promise ?? (giver is DailyBonusWindow wheel ? ReadWheel(wheel.Object) : new Promise(SourceOf(giver, dialog), Goods: null));
        _promise = null;
        // Goods of null make the comparison null, not false, so a present that was not named in
        // advance only has to hold something.
        if (goods.Count == 0 || promise.Goods?.SequenceEqual(goods) == false)
        {
            throw new PlayerFailure($"The {promise.Source} has promised {promise.Goods}, and gives {goods}.");
        }

        // Takes one matching parcel off the list, so two alike in one room may come twice but not
        // three times.
        if (promise.Source == Checklist.RoomPresents && !_notebook.RoomParcels.Remove($"{goods}"))
        {
            throw new PlayerFailure($"The room gives {goods}, which was in none of the parcels on its bar, or has come before.");
        }

        foreach (var (key, amount) in goods)
        {
            Book(key, amount, promise.Source);
        }

        // A stage may reach two goals of an order: both presents are saved at once, and shown one after the other.
        if (giver is not EventProgressWindow)
        {
            Ledger.CompareWithSave();
        }

        Meet(promise.IsBought ? Checklist.Bought(promise.Source) : Checklist.RewardFrom(promise.Source));
        // The diary counts gifts only, and the bookmark's pages were paid for. Endless hearts are
        // booked in seconds: 1800 become 30 minutes.
        if (!promise.IsBought && promise.Source != Checklist.Bookmark)
        {
            Today.ItemsGiven += Goods.Items.Sum(goods.GetValueOrDefault);
            Today.EndlessHeartMinutesGiven += goods.GetValueOrDefault(Goods.EndlessHearts) / 60;
        }
    }

    /// <summary>For a window that closes when it is paid.</summary>
    private bool PayCoins(string button, int price, string ware)
    {
        var window = _window!;
        // A window without a CanvasStack has closed, which is the sign that the price was taken.
        // On false nothing has been booked.
        if (!Tap(button, window.Object) || window.CanvasStack is not null)
        {
            return false;
        }

        Book(Goods.Coin, -price, Goods.Items.Contains(ware) ? "items" : ware);
        Meet(Checklist.Bought(ware));
        return true;
    }

    /// <summary>Declines from the second time on.</summary>
    private void WatchFilmOnce(string thing, string button)
    {
        var window = _window!;
        if (Has(thing))
        {
            Leave();
            return;
        }

        // The film is noted only after the window has given way, so a tap that has no effect is
        // not taken for a film.
        WaitUntil(() => Tap(button, window.Object));
        WaitUntil(() => Sight.TopWindow != window);
        Meet(thing);
    }

    private void BuyItem(SceneObject window)
    {
        // Item, number and price are read first, since the window is gone once it is paid.
        var item = Goods.KeyShownIn(window.Find("Panel/Tray")!);
        var goods = new Goods { [item] = Goods.NumberIn(window, "ItemCount") };
        if (PayCoins("PurchaseButton", Goods.NumberIn(window, "Price"), item))
        {
            _promise = new Promise(item, goods, IsBought: true);
        }
    }

    /// <summary>What the player wants from the shop now. The basket comes last: its items would have to be used up first.</summary>
    private string? FindWare() =>
        !Has(Checklist.Bought(Checklist.CoinPack)) ? Has(Checklist.Stage(6)) ? Checklist.CoinPack : null
        : !Has(Checklist.Bought(Checklist.Basket)) && HasBoughtAllItems ? Checklist.Basket
        : null;

    private void Shop(SceneObject window)
    {
        // FindLast takes the last coin cell for a coin pack, and the last cell of another kind for
        // the basket. Once the promise is set, further calls only step until the reward dialog
        // comes.
        if (FindWare() is not { } ware)
        {
            Leave();
        }
        else if (AllIn<ShopProductCell>(window).FindLast(cell => cell is ShopCoinCell == (ware == Checklist.CoinPack)) is not { } cell)
        {
            throw new PlayerFailure($"The shop has no {ware}.");
        }
        else if (_promise is null && ScrollAndTap(ButtonIn(cell.Object, "BuyButton")!))
        {
            var goods = Goods.ShownIn(cell.Object);
            goods[Goods.Coin] = Goods.NumberIn(cell.Object, "Coin");
            _promise = new Promise(ware, goods, IsBought: true);
        }
        else
        {
            _session.Step();
        }
    }

    private void ConsiderOffer(OfferWindow window)
    {
        var ware = window switch { BankConfirmWindow => Checklist.Bank, SaleWindow => Checklist.Sale, _ => Checklist.SpecialSale };
        if (_promise is not null)
        {
            _session.Step();
        }
        else if (Has(Checklist.Bought(ware)) || !HasBoughtAllItems || Sight.Find("PurchaseButton", window.Object) is not { } button)
        {
            Leave();
        }
        else
        {
            var goods = Goods.ShownIn(window.Object);
            goods[Goods.Coin] = Goods.NumberIn(window.Object, window is SpecialSaleWindow ? "CoinCount" : "CoinAmount");
            _promise = new Promise(ware, goods, IsBought: true);
            Tap(button);
        }
    }

    private void OpenParcel(SceneObject window)
    {
        if (ButtonIn(window, "ReceiveButton") is not { } button)
        {
            Look(nameof(PresentWindow));
            return;
        }

        // The cell says the amount in words.
        var cell = button.GetAbove<PresentCell>()!.Object;
        var (key, title) = (Goods.KeyShownIn(cell), Sight.Labels(cell).Find(static label => label.Object.Name == "ItemName")!.Text);
        if (ScrollAndTap(button))
        {
            var amount = RewardUtility.HasTimeLimit(key) ? Goods.SecondsOf(title) : Goods.NumberOf(title);
            _promise = new Promise(Checklist.Parcels, new Goods { [key] = amount });
        }
    }

    private void TurnWheel(SceneObject window)
    {
        // While the wheel is stopping the target is null, so that no second turn is asked for.
        Tap(window.GetBelow<DailyBonusRoulette>()!.IsStopping ? null : Sight.Find("RewardAdButton", window));
    }

    /// <summary>The slice on top is under the pointer. The special one does not say what it holds.</summary>
    private static Promise ReadWheel(SceneObject window)
    {
        var slice = AllIn<DailyBonusItemCell>(window)
            .MaxBy(static slice => slice.Object.GetBelow<DailyBonusItemIcon>(includesInactive: true)!.Object.Position.Y)!;
        // A slice that shows no goods becomes null, which makes BookReward accept whatever it
        // gives.
        return new Promise(Checklist.Wheel, Goods.ShownIn(slice.Object) is { Count: > 0 } goods ? goods : null);
    }

    /// <summary>The bookmark is bought half-way through the house, so that the pages before it have to open all at once.</summary>
    private void ReadAlmanac(SceneObject window)
    {
        // Rewards come first. With none left, the bookmark is bought once stage 95 (190 / 2) is
        // met; if it is too early, already bought or the tap fails, the window is left.
        var button = ButtonIn(window, "ReceiveButton");
        if (Sight.Find("CloseButton", window) is null)
        {
            _session.Step();
        }
        else if (button is not null)
        {
            var icon = button.GetAbove<SeasonEventRewardIcon>()!;
            var goods = Goods.ShownIn(icon.Object);
            if (ScrollAndTap(button))
            {
                // The locked icon tells the two rows apart: pages that need the bookmark are
                // booked as Bookmark, which keeps them out of the gifts.
                _promise = new Promise(icon.LockedIcon is null ? Checklist.Almanac : Checklist.Bookmark, goods.Count > 0 ? goods : null);
            }
        }
        else if (Has(Checklist.Bought(Checklist.GoldTicket)) || !Has(Checklist.Stage(Checklist.Stages / 2)) || !Tap("PurchaseButton", window))
        {
            Leave();
        }
    }

    private void FlyBalloon(SceneObject window)
    {
        if (WantsBalloon && Today.Cleared >= StagesADay)
        {
            Tap("PlayButton", window);
        }
        else
        {
            Leave();
        }
    }

    private void BakeBiscuits(SceneObject window)
    {
        if (!Has(Checklist.Bought(Checklist.Biscuits)) && Goods.NumberIn(window, "ButtonTextAfter") is var price && price <= Ledger[Goods.Coin])
        {
            PayCoins("RecoverButton", price, Checklist.Biscuits);
        }
        else
        {
            // Makes WantsBalloon false for the day; otherwise the evening errand would lead
            // straight back here.
            _doneToday.Add(Checklist.Balloon);
            Leave();
        }
    }

    private void LookAtPrize(SceneObject window)
    {
        if (!Has(nameof(ExtraRankingWinnerWindow)))
        {
            Tap("HistoryButton", window);
            return;
        }

        // Without a current prize the comparison with null is false, and the list is noted, not
        // the end.
        var isOver = UserDataAccessorManager.ExtraRankingDataAccessor.CurrentEventMaster?.FinishedAt <= ServerTime.UnixTimeNow;
        Look(isOver ? Checklist.PrizeEnd : Checklist.PrizeList);
    }

    /// <summary>What the next reward dialog must show.</summary>
    /// <param name="Goods">None where the screen shows only a box.</param>
    private sealed record Promise(string Source, Goods? Goods, bool IsBought = false);
}
