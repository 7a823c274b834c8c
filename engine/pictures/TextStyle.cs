namespace Brindlecourt.Engine;

/// <summary>How a text is laid out. Lengths are in design pixels.</summary>
public readonly record struct TextStyle()
{
    public int Weight { get; init; } = 800;

    public float Size { get; init; } = 28f;

    /// <summary>A text that is too wide shrinks down to this size before it is broken into lines; 0 keeps it at its size.</summary>
    public float LeastSize { get; init; }

    /// <summary>Sentences keep their size and take another line instead, where the area has room for it.</summary>
    public bool IsProse { get; init; }

    public TextAlignment Alignment { get; init; } = TextAlignment.Center;

    public TextPlace Place { get; init; } = TextPlace.Middle;

    /// <summary>From one line to the next, as a part of the font's own line height.</summary>
    public float LineSpacing { get; init; } = 1f;

    /// <summary>Added between letters.</summary>
    public float LetterSpacing { get; init; }

    /// <summary>Whether lines are broken at the edge of the text's area.</summary>
    public bool IsWrapped { get; init; } = true;

    /// <summary>Whether tags such as &lt;b&gt; are obeyed; otherwise they show as they are written.</summary>
    public bool IsRich { get; init; } = true;
}

public enum TextAlignment
{
    Left,
    Center,
    Right,
}

/// <summary>Where the lines stand in a text's area when they do not fill it.</summary>
public enum TextPlace
{
    Top,
    Middle,
    Bottom,
}
