namespace Brindlecourt.Engine;

/// <summary>Something a routine waits for. It is asked once a frame, from the next frame on.</summary>
public interface IWaitCondition
{
    bool KeepWaiting { get; }
}

/// <summary>Pauses for routines; <c>yield return null</c> waits for the next frame.</summary>
public static class Wait
{
    /// <summary>Seconds of game time.</summary>
    public static IWaitCondition Seconds(float seconds) => new Pause(Time.Now + seconds, isOnScreenTime: false);

    /// <summary>Seconds on the screen, whatever the game's speed.</summary>
    public static IWaitCondition ScreenSeconds(float seconds) => new Pause(Time.ScreenNow + seconds, isOnScreenTime: true);

    private sealed class Pause(double end, bool isOnScreenTime) : IWaitCondition
    {
        public bool KeepWaiting => (isOnScreenTime ? Time.ScreenNow : Time.Now) < end;
    }
}
