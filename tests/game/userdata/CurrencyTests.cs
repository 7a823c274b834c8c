using R3;

namespace Brindlecourt.Tests;

public sealed class CurrencyTests : IDisposable
{
    private readonly TestSave _save = new();

    public void Dispose() => _save.Dispose();

    [Theory]
    [InlineData(999_999_998, 5, 999_999_999)]
    [InlineData(999_999_999, int.MaxValue, 999_999_999)]
    [InlineData(10, -3, 7)]
    [InlineData(2, -3, 0)]
    [InlineData(10, int.MinValue, 0)]
    public void An_amount_stays_between_nothing_and_its_limit(int held, int added, int expected)
    {
        var adding = new Currency("Adding", held);
        adding.Add(added);
        Assert.Equal(expected, adding.Get());

        var consuming = new Currency("Consuming", held);
        consuming.Consume(added == int.MinValue ? int.MaxValue : -added);
        Assert.Equal(expected, consuming.Get());
    }

    [Theory]
    [InlineData(100, 30, 50, 80, 0)]
    [InlineData(100, 30, 20, 100, 10)]
    [InlineData(10, 0, 50, 0, 0)]
    public void Bought_coins_go_first(int free, int paid, int spent, int freeLeft, int paidLeft)
    {
        var wallet = UserDataAccessorManager.CurrencyDataAccessor;
        var totals = new List<int>();
        wallet.AddChargesCoin(free, paid);
        using var subscription = wallet.ChargesCoinObservable.Subscribe(totals.Add);
        var writes = _save.Drive.WriteCount;
        wallet.Consume(CurrencyType.ChargesCoin, spent);

        Assert.Equal(writes + 1, _save.Drive.WriteCount);
        Assert.Equal((freeLeft, paidLeft), (wallet.FreeCoin, wallet.PaidCoin));
        Assert.Equal([free + paid, freeLeft + paidLeft], totals);
    }

    [Fact]
    public void Coins_and_stars_are_apart()
    {
        var wallet = UserDataAccessorManager.CurrencyDataAccessor;
        wallet.Add(CurrencyType.ChargesCoin, 100);
        wallet.Add(CurrencyType.StoryCostStar, 2);
        Assert.Equal((100, 0), (wallet.FreeCoin, wallet.PaidCoin));
        Assert.True(wallet.CanConsume(CurrencyType.StoryCostStar, 2));
        Assert.False(wallet.CanConsume(CurrencyType.StoryCostStar, 3));
        Assert.Equal(0, wallet.GetValue((CurrencyType)2));
    }

    [Fact]
    public void Items_have_no_limit_but_never_run_over()
    {
        TestSave.Put(SaveFile.FilePath, """{"SupportItemPossessionNumSupportItem1":-1,"InfiniteSupportItemSupportItem3":5}""");
        _save.Restart();
        var items = UserDataAccessorManager.ItemPossessionNumDataAccessor;
        Assert.Equal(0, items.GetSupportItemNum(PuzzleSupportItemTypes.SupportItem1));
        items.AddSupportItem(PuzzleSupportItemTypes.SupportItem1, 1);
        Assert.Equal(1, items.GetSupportItemNum(PuzzleSupportItemTypes.SupportItem1));

        items.ConsumeSubItem(PuzzleSubItemType.SwapPieces, 3);
        Assert.Equal(0, items.GetSubItemNum(PuzzleSubItemType.SwapPieces));
        items.AddSubItem(PuzzleSubItemType.EraseOnePiece, int.MaxValue);
        Assert.Equal(int.MaxValue, items.GetSubItemNum(PuzzleSubItemType.EraseOnePiece));

        items.AddInfiniteSupportItem(PuzzleSupportItemTypes.SupportItem3, 3600);
        Assert.Equal(3600, items.CalcRemainInfiniteSupportItem(PuzzleSupportItemTypes.SupportItem3));
        Assert.False(items.IsInfiniteSupportItemEnabled(PuzzleSupportItemTypes.SupportItem2));
    }
}
