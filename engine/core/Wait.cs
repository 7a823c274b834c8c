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
    public static Pause Seconds(float seconds) => new Pause(isOnScreenTime: false).Again(seconds);

    /// <summary>Seconds on the screen, whatever the game's speed.</summary>
    public static Pause ScreenSeconds(float seconds) => new Pause(isOnScreenTime: true).Again(seconds);

    public sealed class Pause(bool isOnScreenTime) : IWaitCondition
    {
        private double _end;

        public bool KeepWaiting => Now < _end;

        private double Now => isOnScreenTime ? Time.ScreenNow : Time.Now;

        /// <summary>The same pause from now on, for a loop that runs while the game is at rest and must not allocate.</summary>
        public Pause Again(float seconds)
        {
            _end = Now + seconds;
            return this;
        }
    }
}
