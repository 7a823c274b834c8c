namespace Brindlecourt.Engine;

/// <summary>A gesture, a face or a way to look: what some parts of a figure do for a while.</summary>
public sealed class FigureAnimation
{
    /// <summary>Lets go of whatever the track did before.</summary>
    public static readonly FigureAnimation Empty = new("", 0f, [], [], []);

    internal FigureAnimation(string name, float seconds, PartMove[] moves, FigureLook[] looks, FigureCall[] calls)
    {
        Name = name;
        Seconds = seconds;
        Moves = moves;
        Looks = looks;
        Calls = calls;
    }

    public string Name { get; }

    public float Seconds { get; }

    internal PartMove[] Moves { get; }

    /// <summary>In the order of their times, as are the calls.</summary>
    internal FigureLook[] Looks { get; }

    internal FigureCall[] Calls { get; }

    public override string ToString() => Name;
}

/// <summary>How one value of a part changes, counted from how it is drawn.</summary>
internal readonly record struct PartMove(int Part, PartValue Value, Curve Course);

/// <summary>Which parts appear or disappear from a moment on, and whether the figure speaks.</summary>
internal sealed record FigureLook(float Time, (int Part, bool IsShown)[] Parts, bool Talks);

/// <summary>A word to the game at a moment, such as the address of a sound.</summary>
internal sealed record FigureCall(float Time, string Name, string Text);

/// <summary>Turns are degrees with the clock, shifts are design pixels, the last two are parts of the drawn size.</summary>
internal enum PartValue
{
    Turn,
    Right,
    Up,
    Wider,
    Higher,
}
