namespace Brindlecourt.Engine;

/// <summary>An animation on a track of a figure, playing or waiting for its turn. Once it has faded out, the track uses it for another.</summary>
public sealed class FigureEntry
{
    private int _nextCall;

    internal FigureEntry()
    {
    }

    /// <summary>At the end, and at the end of each pass of a loop.</summary>
    public event Action? Completed;

    /// <summary>A word that the animation has for the game, with its text: "se" and the address of a sound.</summary>
    public event Action<string, string>? Called;

    public FigureAnimation Animation { get; private set; } = FigureAnimation.Empty;

    public bool Loops { get; private set; }

    /// <summary>Seconds since it began, over all passes.</summary>
    public double Time { get; private set; }

    /// <summary>Whether it has played once. Never true inside the call that started it.</summary>
    public bool IsComplete { get; private set; }

    /// <summary>The time within the present pass.</summary>
    internal float Phase => (float)(Loops && Animation.Seconds > 0f ? Time % Animation.Seconds : Math.Min(Time, Animation.Seconds));

    internal void Reset(FigureAnimation animation, bool loops)
    {
        (Animation, Loops, Time, IsComplete, _nextCall) = (animation, loops, 0, false, 0);
        (Completed, Called) = (null, null);
    }

    /// <param name="isPlaying">Asked after each call, which may have begun another animation.</param>
    internal void Advance(float seconds, Func<FigureEntry, bool> isPlaying)
    {
        var length = Animation.Seconds;
        var passes = Loops && length > 0f ? (int)((Time + seconds) / length) - (int)(Time / length) : 0;
        Time += seconds;
        for (; passes > 0 && isPlaying(this); passes--)
        {
            Call(length, isPlaying);
            _nextCall = 0;
            Complete();
        }

        Call(Phase, isPlaying);
        if (!IsComplete && Time >= length && isPlaying(this))
        {
            Complete();
        }
    }

    private void Complete()
    {
        IsComplete = true;
        Completed?.Invoke();
    }

    private void Call(float until, Func<FigureEntry, bool> isPlaying)
    {
        while (_nextCall < Animation.Calls.Length && Animation.Calls[_nextCall].Time <= until && isPlaying(this))
        {
            var call = Animation.Calls[_nextCall++];
            Called?.Invoke(call.Name, call.Text);
        }
    }
}
