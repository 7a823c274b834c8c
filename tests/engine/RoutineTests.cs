/*
 * Starts iterator routines on an empty Host behaviour and checks when their parts run by the words
 * they leave in _heard. StartRoutine runs a routine up to its first yield within the call; later
 * parts run while the TestWorld steps. xunit makes a new instance for each test, with its own
 * world, host and list. The last test checks that R3 timers and awaited tasks come back to the
 * thread that steps the world.
 */
using System.Collections;
using R3;

namespace Brindlecourt.Tests;

public sealed class RoutineTests : IDisposable
{
    private readonly TestWorld _world = new();
    private readonly Host _host = new SceneObject("host").AddComponent<Host>();
    private readonly List<string> _heard = [];

    private sealed class Host : Behaviour;

    public void Dispose() => _world.Dispose();

    [Fact]
    public void A_routine_runs_at_once_up_to_its_first_wait_and_then_once_a_frame()
    {
        _host.StartRoutine(Steps());
        Assert.Equal(["begin"], _heard);
        _world.Step();
        Assert.Equal(["begin", "next frame"], _heard);
        // 0.45 s is short of the wait of 0.5 s, so nothing is added; the 0.1 s after it go past
        // the end.
        _world.Run(0.45);
        Assert.Equal(2, _heard.Count);
        _world.Run(0.1);
        Assert.Equal(["begin", "next frame", "half a second later", "nested", "end"], _heard);

        IEnumerator Steps()
        {
            _heard.Add("begin");
            // A wait of zero still gives up the rest of the frame.
            yield return Wait.Seconds(0f);
            _heard.Add("next frame");
            yield return Wait.Seconds(0.5f);
            _heard.Add("half a second later");
            // The outer routine waits until the nested one has ended, so "nested" comes before
            // "end".
            yield return Nested();
            _heard.Add("end");
        }

        IEnumerator Nested()
        {
            _heard.Add("nested");
            yield break;
        }
    }

    [Fact]
    public void Deactivation_ends_a_routine_for_good_and_runs_its_finally()
    {
        var routine = _host.StartRoutine(Steps());
        _host.Object.SetActive(false);
        // Switching the host on again must not revive the routine: its wait of 0.1 s would be long
        // over in the second that follows.
        _host.Object.SetActive(true);
        _world.Run(1);

        Assert.Equal(["tidied"], _heard);
        Assert.False(routine.IsRunning);
        _host.Object.SetActive(false);
        Assert.False(_host.StartRoutine(Steps()).IsRunning);

        IEnumerator Steps()
        {
            try
            {
                yield return Wait.Seconds(0.1f);
                _heard.Add("never");
            }
            finally
            {
                _heard.Add("tidied");
            }
        }
    }

    [Fact]
    public void What_begins_in_the_middle_of_a_frame_goes_on_in_the_next_unless_its_object_is_gone()
    {
        World.Current.Post(() => _host.StartRoutine(Steps()));
        // The posted work runs inside this step, so a routine resumed in the same frame would
        // already have left "never".
        _world.Step();
        Assert.Equal(["begin"], _heard);
        // The routine is due in this frame, but its object is destroyed before its turn comes, so
        // its finally runs instead of the next line.
        World.Current.Post(_host.Object.Destroy);
        _world.Step();
        Assert.Equal(["begin", "tidied"], _heard);

        IEnumerator Steps()
        {
            try
            {
                _heard.Add("begin");
                yield return null;
                _heard.Add("never");
            }
            finally
            {
                _heard.Add("tidied");
            }
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_routine_may_deactivate_its_own_object(bool isInFirstStep)
    {
        _host.StartRoutine(Steps());
        _world.Run(0.2);
        Assert.Equal(["still here", "tidied"], _heard);

        IEnumerator Steps()
        {
            try
            {
                if (!isInFirstStep)
                {
                    yield return null;
                }

                // The routine is ended from within its own code. Its finally has to wait until
                // this part reaches a yield, so "still here" comes before "tidied". In the first
                // step this happens before StartRoutine has returned.
                _host.Object.SetActive(false);
                _heard.Add("still here");
                yield return null;
                _heard.Add("never");
            }
            finally
            {
                _heard.Add("tidied");
            }
        }
    }

    [Fact]
    public async Task Awaited_work_and_streams_come_back_to_the_loop()
    {
        var thread = Environment.CurrentManagedThreadId;
        var frames = 0;
        using var everyFrame = Observable.EveryUpdate().Subscribe(_ => frames++);
        using var later = Observable.Timer(TimeSpan.FromSeconds(0.25)).Subscribe(_ => _heard.Add($"timer {Environment.CurrentManagedThreadId == thread}"));
        var work = Work();
        _world.Run(0.2);
        Assert.Empty(_heard);
        _world.Run(0.1);

        Assert.Equal(["timer True"], _heard);
        // 0.3 s at 60 frames a second.
        Assert.Equal(18, frames);
        // The task finishes in real time, not in world time, so the number of steps is not known.
        // Blocking on it here would hang, as its continuation needs a step to run.
        while (!work.IsCompleted)
        {
            _world.Step();
        }

        Assert.True(await work);

        async Task<bool> Work()
        {
            await Task.Run(static () => { });
            return Environment.CurrentManagedThreadId == thread;
        }
    }
}
