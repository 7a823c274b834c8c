namespace Brindlecourt;

/// <summary>
/// The crash log of the whole game. What is reported before the start-up has made this object waits, and is written then.
/// </summary>
public sealed class CloudServicesManager : SingletonBehaviour<CloudServicesManager>
{
    // A tool that never makes the object must not collect lines for ever.
    private const int MostWaiting = 200;

    private static readonly Queue<Action<CrashReporter>> _waiting = new();
    private static CrashReporter? _errorReporter;

    public bool IsInitialized { get; private set; }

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
        _errorReporter = new CrashReporter();
        while (_waiting.TryDequeue(out var write))
        {
            write(_errorReporter);
        }

        Log.Written += ReportError;
        IsInitialized = true;
    }

    protected override void OnDestroyed()
    {
        Log.Written -= ReportError;
        _errorReporter = null;
    }

    private static void Write(Action<CrashReporter> write)
    {
        if (_errorReporter is { } reporter)
        {
            write(reporter);
            return;
        }

        _waiting.Enqueue(write);
        if (_waiting.Count > MostWaiting)
        {
            _waiting.Dequeue();
        }
    }

    private static void ReportError(Log.Level level, string text, Exception? exception)
    {
        if (level == Log.Level.Error)
        {
            _errorReporter?.SendLog(exception is null ? text : $"{text}{Environment.NewLine}{exception}");
        }
    }
}
