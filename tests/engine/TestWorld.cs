namespace Brindlecourt.Tests;

/// <summary>A world without a window in which errors fail the test.</summary>
public sealed class TestWorld : IDisposable
{
    private readonly World _world = new();
    private readonly List<Exception> _errors = [];

    public TestWorld()
    {
        Screen.Resize((int)Screen.DesignWidth, (int)Screen.DesignHeight);
        Log.Written += Collect;
    }

    /// <summary>Set by tests that provoke errors and look at them here.</summary>
    public bool ExpectsErrors { get; set; }

    public IReadOnlyList<Exception> Errors => _errors;

    /// <summary>Steps frames of a sixtieth of a second until the time is over.</summary>
    public void Run(double seconds)
    {
        for (var frames = Math.Round(seconds * 60); frames > 0; frames--)
        {
            Step(1f / 60f);
        }
    }

    public void Step(float seconds = 1f / 60f)
    {
        _world.Step(seconds);
        if (!ExpectsErrors && _errors.Count > 0)
        {
            throw new AggregateException(_errors);
        }
    }

    /// <summary>The player closes the window.</summary>
    public void Quit() => _world.Quit();

    /// <summary>What ten frames and pictures allocate once everything has settled.</summary>
    public long MeasureBytesAtRest()
    {
        Run(seconds: 1);
        _world.Draw();
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 10; i++)
        {
            _world.Step(0.01f);
            _world.Draw();
        }

        return GC.GetAllocatedBytesForCurrentThread() - before;
    }

    public void Dispose()
    {
        _world.Dispose();
        Log.Written -= Collect;
        if (!ExpectsErrors && _errors.Count > 0)
        {
            throw new AggregateException(_errors);
        }
    }

    private void Collect(Log.Level level, string text, Exception? exception)
    {
        if (level == Log.Level.Error)
        {
            _errors.Add(new InvalidOperationException(text, exception));
        }
    }
}
