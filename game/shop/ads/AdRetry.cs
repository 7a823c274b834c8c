using R3;

namespace Brindlecourt;

/// <summary>How long an advertisement that failed is left alone: 2, 4, 8 and at most 64 seconds of real time.</summary>
internal static class AdRetry
{
    private const int MostDoublings = 6;

    public static void After(int failures, Action retry) =>
        Observable.Timer(TimeSpan.FromSeconds(1 << Math.Min(MostDoublings, failures)), Time.Clock).Subscribe(_ => retry());
}
