namespace Brindlecourt.Engine;

/// <summary>What the developers should know. The game passes errors on to its crash log; tests fail on them.</summary>
public static class Log
{
    public enum Level
    {
        Info,
        Warning,
        Error,
    }

    public static event Action<Level, string, Exception?>? Written;

    public static void Info(string text) => Written?.Invoke(Level.Info, text, null);

    public static void Warning(string text) => Written?.Invoke(Level.Warning, text, null);

    public static void Error(string text, Exception? exception = null) => Written?.Invoke(Level.Error, text, exception);
}
