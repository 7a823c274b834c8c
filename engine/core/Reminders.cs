namespace Brindlecourt.Engine;

/// <summary>Texts that the minimised window shows when their time has come. They end with the program.</summary>
public static class Reminders
{
    private static PriorityQueue<string, double> Pending => RunState.Of<State>().Pending;

    public static void Add(string text, double afterSeconds) => Pending.Enqueue(text, Time.RealNow + afterSeconds);

    public static void Clear() => Pending.Clear();

    /// <summary>The earliest one that is due, once; null when none is.</summary>
    public static string? TakeDue() => Pending.TryPeek(out _, out var dueAt) && dueAt <= Time.RealNow ? Pending.Dequeue() : null;

    private sealed class State
    {
        public PriorityQueue<string, double> Pending { get; } = new();
    }
}
