namespace Brindlecourt.Engine;

/// <summary>The tweens under way, in the order in which they were made.</summary>
internal sealed class TweenList
{
    private readonly List<Tween> _tweens = [];

    public void Add(Tween tween) => _tweens.Add(tween);

    public void Step()
    {
        // Those that are made meanwhile begin with the next frame.
        var count = _tweens.Count;
        for (var i = 0; i < count; i++)
        {
            if (_tweens[i] is { IsRunning: true, IsPart: false } tween)
            {
                Advance(tween);
            }
        }

        _tweens.RemoveAll(static tween => tween.IsPart || !tween.IsRunning);
    }

    private static void Advance(Tween tween)
    {
        try
        {
            tween.Advance();
        }
        catch (Exception exception)
        {
            tween.Stop();
            Log.Error($"{tween} failed.", exception);
        }
    }
}
