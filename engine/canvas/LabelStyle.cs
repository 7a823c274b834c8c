using System.Reflection;

namespace Brindlecourt.Engine;

/// <summary>The looks that texts can have. A label names one and changes at most a part of it.</summary>
public sealed record LabelStyle(TextStyle Text, Color Color, TextOutline Outline = default)
{
    private const string Ink = "#5A2F4A";

    /// <summary>On a window's ribbon.</summary>
    public static readonly LabelStyle Title = Make(46f, 800, "#FFFFFF", new TextOutline(Color.Parse("#5F0A28"), 4f, 3f));

    /// <summary>On the green button.</summary>
    public static readonly LabelStyle MainButton = Make(48f, 800, "#FFFFFF", new TextOutline(Color.Parse("#0C5232"), 4f, 3f));

    /// <summary>On the yellow button.</summary>
    public static readonly LabelStyle Button = Make(40f, 800, "#FFFFFF", new TextOutline(Color.Parse("#7E360A"), 4f, 3f));

    /// <summary>On the red button.</summary>
    public static readonly LabelStyle DangerButton = Make(40f, 800, "#FFFFFF", new TextOutline(Color.Parse("#720B2C"), 4f, 3f));

    public static readonly LabelStyle Praise = Make(96f, 900, "#FFF3C0", new TextOutline(Color.Parse("#7A1450"), 8f, 6f));

    /// <summary>A number that decides the game.</summary>
    public static readonly LabelStyle Number = Make(60f, 900, "#5A1F4A");

    public static readonly LabelStyle Count = Make(32f, 800, Ink);

    public static readonly LabelStyle Badge = Make(26f, 800, "#FFFFFF");

    public static readonly LabelStyle Heading = Make(30f, 800, "#8A5A6A");

    public static readonly LabelStyle Body = Make(28f, 700, Ink, isProse: true);

    public static readonly LabelStyle Small = Make(23f, 700, Ink);

    /// <summary>Reads a style's name.</summary>
    public static LabelStyle Parse(string name)
    {
        var styles = typeof(LabelStyle).GetFields(BindingFlags.Public | BindingFlags.Static);
        return Array.Find(styles, style => style.Name == name)?.GetValue(null) as LabelStyle
            ?? throw new FormatException($"There is no text style '{name}'. Known are {string.Join(", ", styles.Select(style => style.Name))}.");
    }

    private static LabelStyle Make(float size, int weight, string color, TextOutline outline = default, bool isProse = false) =>
        new(new TextStyle { Size = size, Weight = weight, IsProse = isProse }, Color.Parse(color), outline);
}
