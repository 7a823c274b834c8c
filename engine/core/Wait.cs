namespace Brindlecourt.Engine;

/// <summary>Something a routine waits for. It is asked once a frame, from the next frame on.</summary>
public interface IWaitCondition
{
    bool KeepWaiting { get; }
}

/// <summary>The usual things to wait for; <c>yield return null</c> waits for the next frame.</summary>
public static class Wait
{
    /// <summary>Seconds of game time.</summary>
    public static IWaitCondition Seconds(float seconds)
    {
        var end = Time.Now + seconds;
        return While(() => Time.Now < end);
    }

    /// <summary>Seconds on the screen, whatever the game's speed.</summary>
    public static IWaitCondition ScreenSeconds(float seconds)
    {
        var end = Time.ScreenNow + seconds;
        return While(() => Time.ScreenNow < end);
    }

    public static IWaitCondition While(Func<bool> condition) => new Condition(condition, awaited: false);

    public static IWaitCondition Until(Func<bool> condition) => new Condition(condition, awaited: true);

    private sealed class Condition(Func<bool> condition, bool awaited) : IWaitCondition
    {
        public bool KeepWaiting => condition() != awaited;
    }
}
