namespace Brindlecourt.Tests;

/// <summary>Five lives, one of them back every hour.</summary>
public sealed class StaminaDataObjectTests : IDisposable
{
    private const int Now = 1_800_000_000;
    private const int Hour = 3600;

    private readonly TestSave _save = new();
    private readonly StaminaDataObject _lives = new("Lives", 5, Hour);

    public void Dispose() => _save.Dispose();

    [Fact]
    public void Lives_come_back_one_by_one()
    {
        Assert.Equal((5, 0, 0), Look(Now));
        Assert.True(_lives.Consume(1, Now));
        Assert.Equal((4, Hour, Hour), Look(Now));

        // The way to the next life that is already behind the player stays behind them.
        Assert.True(_lives.Consume(1, Now + 1000));
        Assert.Equal((3, Hour - 1000, (2 * Hour) - 1000), Look(Now + 1000));
        Assert.Equal((4, Hour, Hour), Look(Now + Hour));
        Assert.Equal((5, 0, 0), Look(Now + (2 * Hour)));
        Assert.True(_lives.Consume(5, Now + (200 * Hour)));
        var baseTime = _lives.BaseTime;
        Assert.False(_lives.Consume(1, Now + (200 * Hour)));
        Assert.Equal(baseTime, _lives.BaseTime);
    }

    [Theory]
    [InlineData(1, 3)]
    [InlineData(3, 5)]
    [InlineData(int.MaxValue, 5)]
    public void Lives_given_beyond_the_maximum_are_lost(int given, int lives)
    {
        _lives.Consume(3, Now);
        _lives.Recover(given);
        Assert.Equal(lives, _lives.CalcCurrentStamina(Now));
        Assert.InRange(_lives.BaseTime, 0, Now);
    }

    [Fact]
    public void Another_maximum_counts_at_once()
    {
        _lives.UpdateMax(8);
        Assert.Equal(8, _lives.CalcCurrentStamina(Now));
        _lives.UpdateMax(0);
        Assert.Equal(0, _lives.CalcCurrentStamina(Now));
    }

    [Fact]
    public void A_clock_set_back_leaves_no_less_than_nothing()
    {
        _lives.Consume(1, Now);
        Assert.Equal(0, _lives.CalcCurrentStamina(Now - (100 * Hour)));
    }

    private (int Lives, int ToNext, int ToFull) Look(int now) => (
        _lives.CalcCurrentStamina(now),
        _lives.CalcRemainNextRecoverSeconds(now),
        _lives.CalcRemainFullRecoverSeconds(now));
}
