namespace Brindlecourt;

/// <summary>
/// The crash log of the whole game. What is reported before the start-up has made this object waits, and is written then.
/// </summary>
public sealed class CloudServicesManager : SingletonBehaviour<CloudServicesManager>
{
    // A tool that never makes the object must not collect lines for ever.
    private const int MostWaiting = 200;

    public bool IsInitialized { get; private set; }

    private static RunValues ThisRun => RunState.Of<RunValues>();

    /// <summary>Adds a line that may explain a later report.</summary>
    public static void AddLog(string log)
    {
        Log.Info(log);
        Write(reporter => reporter.AddLog(log));
    }

    /// <summary>Reports a failure that the player could go on from.</summary>
    public static void SendLog(string message)
    {
        Log.Warning(message);
        Write(reporter => reporter.SendLog(message));
    }

    /// <inheritdoc cref="SendLog(string)"/>
    public static void SendLog(string message, string key, string value)
    {
        Log.Warning($"{message} ({key}: {value})");
        Write(reporter => reporter.SendLog(message, key, value));
    }

    public override void Init()
    {
        base.Init();
        ThisRun.ErrorReporter = new CrashReporter();
        while (ThisRun.Waiting.TryDequeue(out var write))
        {
            write(ThisRun.ErrorReporter);
        }

        Log.Written += ReportError;
        IsInitialized = true;
    }

    protected override void OnDestroyed()
    {
        Log.Written -= ReportError;
        ThisRun.ErrorReporter = null;
    }

    private static void Write(Action<CrashReporter> write)
    {
        if (ThisRun.ErrorReporter is { } reporter)
        {
            write(reporter);
            return;
        }

        ThisRun.Waiting.Enqueue(write);
        if (ThisRun.Waiting.Count > MostWaiting)
        {
            ThisRun.Waiting.Dequeue();
        }
    }

    private static void ReportError(Log.Level level, string text, Exception? exception)
    {
        if (level == Log.Level.Error)
        {
            ThisRun.ErrorReporter?.SendLog(exception is null ? text : $"{text}{Environment.NewLine}{exception}");
        }
    }

    private sealed class RunValues
    {
        public Queue<Action<CrashReporter>> Waiting { get; } = new();

        public CrashReporter? ErrorReporter { get; set; }
    }
}
