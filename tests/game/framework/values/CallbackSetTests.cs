namespace Brindlecourt.Tests;

public class CallbackSetTests
{
    [Fact]
    public void The_last_of_several_callbacks_runs_the_final_one_once()
    {
        var ended = 0;
        var set = new CallbackSet(() => ended++);
        Action[] callbacks = [set.GetCallback(), set.GetCallback(), set.GetCallback()];
        callbacks[2]();
        callbacks[0]();
        Assert.Equal((0, 1), (ended, set.CallbackNum));
        callbacks[1]();
        Assert.Equal((1, 0), (ended, set.CallbackNum));

        // One that is handed out too late still counts, but ends nothing again.
        set.GetCallback()();
        Assert.Equal((1, 0), (ended, set.CallbackNum));
        callbacks[1]();
        Assert.Equal((1, -1), (ended, set.CallbackNum));
    }
}
