namespace Brindlecourt.Tests;

public class CallbackSetTests
{
    [Fact]
    public void The_last_of_several_callbacks_runs_the_final_one_once()
    {
        var ended = 0;
        var set = new CallbackSet(() => ended++);
        Action[] callbacks = [set.GetCallback(), set.GetCallback(), set.GetCallback()];
        callbacks[0]();
        callbacks[1]();
        Assert.Equal((0, 1), (ended, set.CallbackNum));
        callbacks[2]();
        callbacks[2]();
        Assert.Equal((1, -1), (ended, set.CallbackNum));
    }
}
