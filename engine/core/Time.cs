namespace Brindlecourt.Engine;

/// <summary>
/// The three clocks. Game time runs at <see cref="Scale"/> and never jumps; screen time runs with the frames; real time also
/// counts in the background. Whether it does while the machine sleeps depends on the system; the date always goes on.
/// </summary>
public static class Time
{
    /// <summary>A dragged window or a long load moves nothing further than this many seconds.</summary>
    public const float LongestFrame = 0.1f;

    private static float _longestFrame = LongestFrame;

    public static float Scale { get; set; } = 1f;

    public static double Now { get; private set; }

    public static float Delta { get; private set; }

    public static double ScreenNow { get; private set; }

    public static float ScreenDelta { get; private set; }

    public static long Frame { get; private set; }

    /// <summary>The date, real time, and timers that fire on the game's thread, between frames.</summary>
    public static FrameClock Clock { get; private set; } = new(null);

    /// <summary>Seconds of real time since the program started.</summary>
    public static double RealNow => Clock.Elapsed.TotalSeconds;

    internal static void Reset(TimeProvider? source)
    {
        Clock = new FrameClock(source);
        (Scale, Now, Delta, ScreenNow, ScreenDelta, Frame, _longestFrame) = (1f, 0, 0f, 0, 0f, 0, LongestFrame);
    }

    /// <summary>The next frame is a short one, however long the loading took: a fade must not begin half-way.</summary>
    internal static void ForgiveLoading() => _longestFrame = 1f / 60f;

    internal static void Advance(float seconds)
    {
        Frame++;
        ScreenDelta = seconds;
        ScreenNow += seconds;
        Delta = Math.Min(seconds, _longestFrame) * Scale;
        _longestFrame = LongestFrame;
        Now += Delta;
    }
}
