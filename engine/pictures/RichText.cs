using System.Globalization;
using System.Text;

namespace Brindlecourt.Engine;

/// <summary>
/// Reads a text with its tags: &lt;color=#RRGGBB&gt;, &lt;size=N&gt; and &lt;b&gt;, each up to its closing tag. What looks
/// like a tag but is none shows as it is written.
/// </summary>
public sealed class RichText
{
    private const int BoldWeight = 900;

    // Never drawn. Behind a '<' it spoils the name of the tag.
    private const char WordJoiner = '\u2060';

    private readonly List<(Tag Tag, TextLetter Before)> _open = [];

    private enum Tag
    {
        None,
        Color,
        Size,
        Bold,
    }

    /// <summary>Lets what a player wrote stand inside a rich text and show as it is written.</summary>
    public static string Escape(string text) => text.Replace("<", "<" + WordJoiner, StringComparison.Ordinal);

    /// <summary>The letters that a rich text shows.</summary>
    public static string WithoutTags(string text)
    {
        var letters = new List<TextLetter>();
        new RichText().Read(text, LabelStyle.Body.Text with { IsRich = true }, letters);
        return string.Concat(letters.Select(static letter => char.ConvertFromUtf32(letter.Letter)));
    }

    internal void Read(string text, in TextStyle style, List<TextLetter> letters)
    {
        letters.Clear();
        _open.Clear();
        var model = new TextLetter(0, Font.Get(style.Weight), style.Size, null);
        for (var i = 0; i < text.Length;)
        {
            if (style.IsRich && text[i] == '<' && ReadTag(text.AsSpan(i + 1), ref model) is > 0 and var length)
            {
                i += length + 1;
                continue;
            }

            Rune.DecodeFromUtf16(text.AsSpan(i), out var letter, out var used);
            i += used;
            if (letter.Value is not ('\r' or WordJoiner))
            {
                letters.Add(model with { Letter = letter.Value });
            }
        }
    }

    /// <summary>Answers the length of the tag with its end, or 0.</summary>
    private int ReadTag(ReadOnlySpan<char> text, ref TextLetter model)
    {
        var end = text.IndexOf('>');
        if (end < 0)
        {
            return 0;
        }

        var isTag = text[0] == '/' ? Close(Find(text[1..end]), ref model) : Open(text[..end], ref model);
        return isTag ? end + 1 : 0;
    }

    private bool Open(ReadOnlySpan<char> text, ref TextLetter model)
    {
        var before = model;
        var equals = text.IndexOf('=');
        var tag = Find(equals < 0 ? text : text[..equals]);
        var value = text[(equals + 1)..];
        switch (tag)
        {
            case Tag.Bold when equals < 0:
                model = model with { Font = Font.Get(BoldWeight) };
                break;
            case Tag.Color when Color.TryParse(value, out var color):
                model = model with { Color = color };
                break;
            case Tag.Size when float.TryParse(value, CultureInfo.InvariantCulture, out var size) && size > 0f:
                model = model with { Size = size };
                break;
            default:
                return false;
        }

        _open.Add((tag, before));
        return true;
    }

    private bool Close(Tag tag, ref TextLetter model)
    {
        var index = _open.Count - 1;
        while (index >= 0 && _open[index].Tag != tag)
        {
            index--;
        }

        if (index < 0)
        {
            return false;
        }

        model = _open[index].Before;
        _open.RemoveRange(index, _open.Count - index);
        return true;
    }

    private static Tag Find(ReadOnlySpan<char> name) => name switch
    {
        "color" => Tag.Color,
        "size" => Tag.Size,
        "b" => Tag.Bold,
        _ => Tag.None,
    };
}
