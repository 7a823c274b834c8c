namespace Brindlecourt.Tests;

public class LoopPlayerTests
{
    [Theory]
    [InlineData(1, 1)]
    [InlineData(7, 7)]
    [InlineData(1000, 100)]
    public void A_step_repeats_until_it_is_done_or_too_often(int needed, int calls)
    {
        var called = 0;
        LoopPlayer.PlayBoolAction(() => ++called < needed, "The stage never settles.");
        Assert.Equal(calls, called);
    }
}
