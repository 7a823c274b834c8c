using static Brindlecourt.ScheduledDataAccessorBase;
using static Brindlecourt.Tests.TestShop;

namespace Brindlecourt.Tests;

public sealed class OfferTermTests : IDisposable
{
    private readonly TestShop _shop = new();

    public void Dispose() => _shop.Dispose();

    [Fact]
    public void The_bank_takes_coins_up_to_its_cap_and_says_once_a_term_that_it_is_full()
    {
        Bank.AddCoinToBank(4500);
        Bank.AddCoinToBank(-100);
        Assert.Equal(500, Bank.CalcClampedGetCoin(Bank.GetMultipliedCoinAmount(200)));
        Assert.True(Bank.CanAddBankInPuzzleScene());

        Bank.AddCoinToBank(600);
        Assert.Equal((5000, false, true), (Bank.StoredAmount, Bank.CanAddBankInPuzzleScene(), Bank.CanShowMaxNotification()));
        Bank.UpdateShownMaxNotification();
        Assert.False(Bank.CanShowMaxNotification());

        Bank.OpenNextTerm();
        Assert.Equal((0, false), (Bank.StoredAmount, Bank.ShownMaxNoti));
    }

    [Fact]
    public void The_banks_wait_runs_from_the_purchase_and_the_sales_from_the_end_of_its_term()
    {
        Time.Clock.Skip(TimeSpan.FromDays(1));
        Bank.PostProcessForPurchasing();
        Sale.OnPurchaseFinished();

        Time.Clock.Skip(TimeSpan.FromDays(7) - TimeSpan.FromMinutes(1));
        Assert.Equal(ScheduleState.WaitingNextTerm, Bank.GetCurrentState());
        Time.Clock.Skip(TimeSpan.FromMinutes(2));
        Assert.Equal((ScheduleState.GotReadyButNotOpened, ScheduleState.WaitingNextTerm), (Bank.GetCurrentState(), Sale.GetCurrentState()));
        Time.Clock.Skip(TimeSpan.FromDays(1));
        Assert.Equal(ScheduleState.GotReadyButNotOpened, Sale.GetCurrentState());
    }

    [Fact]
    public void The_sales_come_by_themselves_once_a_day_while_they_last()
    {
        var days = new List<(bool, bool)>();
        for (var day = 0; day < 4; day++)
        {
            days.Add((Sale.CanShowDailyNoti(), SpecialSale.CanShowDailyNoti()));
            Sale.UpdateDailyNotiDate();
            SpecialSale.UpdateDailyNotiDate();
            Assert.False(Sale.CanShowDailyNoti() || SpecialSale.CanShowDailyNoti());
            Time.Clock.Skip(TimeSpan.FromDays(1));
        }

        Assert.Equal([(true, true), (true, true), (false, true), (false, false)], days);
    }
}
