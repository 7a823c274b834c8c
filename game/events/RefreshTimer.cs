using System.Collections;

namespace Brindlecourt;

/// <summary>Keeps what an event's screen says about the time up to date.</summary>
public static class RefreshTimer
{
    public const float IntervalSeconds = 0.25f;

    /// <summary>A routine that calls at once, and then four times a second for as long as its owner lives.</summary>
    public static IEnumerator Repeat(Action refresh)
    {
        while (true)
        {
            refresh();
            yield return Wait.ScreenSeconds(IntervalSeconds);
        }
    }
}
