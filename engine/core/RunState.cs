namespace Brindlecourt.Engine;

/// <summary>
/// The one home of what static members remember from the program's start to its end. It is emptied with the
/// <see cref="World"/>, so that the next run in the same process, as in a test, inherits nothing but the files.
/// </summary>
public static class RunState
{
    private static readonly List<Action> Endings = [];

    /// <summary>This run's instance, made at its first use. A disposable one is disposed when the run ends.</summary>
    public static T Of<T>()
        where T : class, new() => Slot<T>.Value ?? Make<T>();

    /// <summary>The world calls this as its last deed; so must code that uses run state without a world.</summary>
    public static void End()
    {
        // The latest first, and disposing may ask for more.
        while (Endings is [.., var end])
        {
            Endings.RemoveAt(Endings.Count - 1);
            end();
        }
    }

    private static T Make<T>()
        where T : class, new()
    {
        var state = Slot<T>.Value = new T();
        Endings.Add(() =>
        {
            (state as IDisposable)?.Dispose();
            Slot<T>.Value = null;
        });
        return state;
    }

    private static class Slot<T>
        where T : class
    {
        public static T? Value { get; set; }
    }
}
