using System.Collections;
using R3;

namespace Brindlecourt;

/// <summary>Keeps what a screen says about the time up to date, four times a second.</summary>
public static class RefreshTimer
{
    private const float IntervalSeconds = 0.25f;

    /// <summary>The first tick comes after one interval. They go on while their listener is hidden.</summary>
    public static Observable<Unit> Ticks => Observable.Interval(TimeSpan.FromSeconds(IntervalSeconds), Time.Clock);

    /// <summary>A routine that calls at once, and then for as long as its owner lives.</summary>
    public static IEnumerator Repeat(Action refresh)
    {
        var pause = Wait.ScreenSeconds(0f);
        while (true)
        {
            refresh();
            yield return pause.Again(IntervalSeconds);
        }
    }
}
