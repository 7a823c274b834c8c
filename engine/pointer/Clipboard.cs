namespace Brindlecourt.Engine;

/// <summary>The text that was copied last, here or in another program.</summary>
public static class Clipboard
{
    private static Func<string>? _read;
    private static Action<string>? _write;
    private static string _own = "";

    public static string Text
    {
        get => _read?.Invoke() ?? _own;
        set
        {
            _own = value;
            _write?.Invoke(value);
        }
    }

    /// <summary>Shares it with the system. Without that, only this program knows it.</summary>
    public static void Connect(Func<string> read, Action<string> write) => (_read, _write) = (read, write);
}
