using R3;

namespace Brindlecourt;

public static class CountUpTextExtensions
{
    /// <summary>Lets a number follow a value. The caller ends it.</summary>
    public static IDisposable SubscribeToCountUpText(this Observable<int> source, CountUpText text, float countDuration) =>
        source.Subscribe(value => text.UpdateValue(value, animate: true, countDuration));
}
