namespace Brindlecourt.Tests;

public sealed class UserDataAccessorManagerTests : IDisposable
{
    private readonly TestSave _save = new();

    public void Dispose() => _save.Dispose();

    [Fact]
    public void An_accessor_is_made_once_and_saves_its_new_values_together()
    {
        var wallet = UserDataAccessorManager.CurrencyDataAccessor;
        Assert.Same(wallet, UserDataAccessorManager.CurrencyDataAccessor);
        Assert.Equal("""{"ChargesCoinFree":0,"ChargesCoinPaid":0,"StoryCostStar":0}""", TestSave.Text);
        Assert.Equal(1, _save.Drive.WriteCount);

        UserDataAccessorManager.SaveUserDataJson("""{"ChargesCoinFree":5}""");
        Assert.NotSame(wallet, UserDataAccessorManager.CurrencyDataAccessor);
        Assert.Equal(5, UserDataAccessorManager.CurrencyDataAccessor.FreeCoin);
    }
}
