/*
 * Steps R3's work items once per frame: Step moves those waiting into a second list, runs them
 * there, and registers again the ones that want to go on.
 */
using R3;

namespace Brindlecourt.Engine;

/// <summary>Drives R3's per-frame streams from the loop, and its delays from the loop's clock.</summary>
internal sealed class FrameStreams : FrameProvider
{
    private readonly List<IFrameRunnerWorkItem> _items = [];
    private readonly List<IFrameRunnerWorkItem> _stepping = [];

    public override long GetFrameCount() => Time.Frame;

    public override void Register(IFrameRunnerWorkItem callback)
    {
        lock (_items)
        {
            _items.Add(callback);
        }
    }

    public void Install()
    {
        ObservableSystem.DefaultFrameProvider = this;
        ObservableSystem.DefaultTimeProvider = Time.Clock;
        ObservableSystem.RegisterUnhandledExceptionHandler(static exception => Log.Error("A stream's handler failed.", exception));
    }

    public void Step()
    {
        // The lock covers the move alone, so items run outside it, and whatever registers
        // meanwhile waits for the next Step.
        lock (_items)
        {
            _stepping.AddRange(_items);
            _items.Clear();
        }

        foreach (var item in _stepping)
        {
            if (MoveNext(item))
            {
                Register(item);
            }
        }

        _stepping.Clear();
    }

    private static bool MoveNext(IFrameRunnerWorkItem item)
    {
        try
        {
            return item.MoveNext(Time.Frame);
        }
        catch (Exception exception)
        {
            Log.Error("A stream failed.", exception);
            // False drops the failed item for good, while the others of this frame still run.
            return false;
        }
    }
}
