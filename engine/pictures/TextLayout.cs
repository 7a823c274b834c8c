using System.Numerics;
using System.Runtime.InteropServices;

namespace Brindlecourt.Engine;

/// <summary>A text as letters with places, broken into lines that fit its area. Keep one for each text that is shown.</summary>
public sealed class TextLayout
{
    // Less than anybody sees, more than rounding makes.
    private const float Tolerance = 0.01f;

    private const float ShrinkStep = 0.95f;

    private readonly RichText _richText = new();
    private readonly List<TextLetter> _letters = [];
    private readonly List<float> _advances = [];
    private readonly List<Line> _lines = [];
    private readonly List<PlacedLetter> _placed = [];
    private (string Text, TextStyle Style, Vector2 Area) _arranged = ("", default, default);

    /// <param name="End">The index behind its last letter.</param>
    /// <param name="Width">Without the spaces at its end.</param>
    /// <param name="LetterSize">The size of its largest letters.</param>
    private readonly record struct Line(int Start, int End, float Width, float LetterSize);

    public ReadOnlySpan<PlacedLetter> Letters => CollectionsMarshal.AsSpan(_placed);

    /// <summary>What the text takes of its area.</summary>
    public Vector2 Size { get; private set; }

    /// <summary>Places the letters. Does nothing while nothing changes.</summary>
    public void Arrange(string text, in TextStyle style, Vector2 area)
    {
        if (_arranged == (text, style, area))
        {
            return;
        }

        _arranged = (text, style, area);
        Read(text, style);
        var scale = BreakToFit(style, area);
        Size = Measure(style) * scale;
        PlaceLetters(style, area, scale);
    }

    /// <summary>What a text would like to take at its own size. Leaves the placed letters alone.</summary>
    public Vector2 Measure(string text, in TextStyle style, float width = float.PositiveInfinity)
    {
        Read(text, style);
        Break(style, width);
        return Measure(style);
    }

    private void Read(string text, in TextStyle style)
    {
        _richText.Read(text, style, _letters);
        _advances.Clear();
        for (var i = 0; i < _letters.Count; i++)
        {
            var letter = _letters[i];
            var advance = letter.IsLineEnd ? 0f : letter.Font.GetAdvance(letter.Letter);
            if (i + 1 < _letters.Count && _letters[i + 1].Font == letter.Font)
            {
                advance += letter.Font.GetKerning(letter.Letter, _letters[i + 1].Letter);
            }

            _advances.Add((advance * letter.Size) + style.LetterSpacing);
        }
    }

    /// <summary>Answers how much smaller than asked for the letters have to be.</summary>
    private float BreakToFit(in TextStyle style, Vector2 area)
    {
        var least = style.LeastSize > 0f ? MathF.Min(1f, style.LeastSize / style.Size) : 1f;
        Break(style, float.PositiveInfinity);
        var width = Measure(style).X;
        var scale = width <= area.X ? 1f : MathF.Max(least, area.X / width);
        if (!style.IsWrapped || width * scale <= area.X + Tolerance)
        {
            return scale;
        }

        for (scale = 1f; ; scale = MathF.Max(least, scale * ShrinkStep))
        {
            Break(style, area.X / scale);
            if (scale <= least || Measure(style).Y * scale <= area.Y + Tolerance)
            {
                Balance(style, area.X / scale);
                return scale;
            }
        }
    }

    /// <summary>Makes the lines of a centred text about as long as each other, so that no word is left alone in the last one.</summary>
    /// <remarks>Japanese phrases stay whole where that takes no more lines.</remarks>
    private void Balance(in TextStyle style, float width)
    {
        if (style.Alignment != TextAlignment.Center)
        {
            return;
        }

        var lines = _lines.Count;
        var keepsPhrases = Break(style, width, keepsPhrases: true) && _lines.Count <= lines;
        var tooNarrow = 0f;
        while (width - tooNarrow > style.Size / 4f)
        {
            var middle = (width + tooNarrow) / 2f;
            var isWhole = Break(style, middle, keepsPhrases);
            (tooNarrow, width) = _lines.Count > lines || (keepsPhrases && !isWhole) ? (middle, width) : (tooNarrow, middle);
        }

        Break(style, width, keepsPhrases);
    }

    /// <summary>Answers whether every word, or every phrase, has stayed whole.</summary>
    private bool Break(in TextStyle style, float width, bool keepsPhrases = false)
    {
        _lines.Clear();
        var isWhole = true;
        var (start, breakAt, x) = (0, 0, 0f);
        for (var i = 0; i < _letters.Count; i++)
        {
            if (_letters[i].IsLineEnd)
            {
                AddLine(style, start, i);
                (start, x) = (i + 1, 0f);
                continue;
            }

            if (i > start && (keepsPhrases ? LineBreaks.EndsPhrase(_letters[i - 1], _letters[i]) : LineBreaks.IsAllowed(_letters[i - 1], _letters[i])))
            {
                breakAt = i;
            }

            if (x + _advances[i] - style.LetterSpacing > width + Tolerance && i > start && !_letters[i].IsSpace)
            {
                // A word longer than the line is broken where the line ends.
                isWhole &= breakAt > start;
                var end = breakAt > start ? breakAt : i;
                AddLine(style, start, end);
                (start, i, x) = (end, end - 1, 0f);
                continue;
            }

            x += _advances[i];
        }

        AddLine(style, start, _letters.Count);
        return isWhole;
    }

    private void AddLine(in TextStyle style, int start, int end)
    {
        var (width, x, size) = (0f, 0f, start == end ? style.Size : 0f);
        for (var i = start; i < end; i++)
        {
            x += _advances[i];
            width = _letters[i].IsSpace ? width : x - style.LetterSpacing;
            size = MathF.Max(size, _letters[i].Size);
        }

        _lines.Add(new Line(start, end, width, size));
    }

    private Vector2 Measure(in TextStyle style)
    {
        var (width, height) = (0f, 0f);
        for (var i = 0; i < _lines.Count; i++)
        {
            width = MathF.Max(width, _lines[i].Width);
            height += GetHeight(style, i);
        }

        return new Vector2(width, height);
    }

    /// <summary>From the line before, or from the top, down to the line's lower end.</summary>
    private float GetHeight(in TextStyle style, int line) =>
        Font.Get(style.Weight).LineHeight * _lines[line].LetterSize * (line == 0 ? 1f : style.LineSpacing);

    private void PlaceLetters(in TextStyle style, Vector2 area, float scale)
    {
        _placed.Clear();
        var font = Font.Get(style.Weight);
        var bottom = (area.Y - Size.Y) * Share((int)style.Place);
        for (var i = 0; i < _lines.Count; i++)
        {
            var line = _lines[i];
            bottom += GetHeight(style, i) * scale;
            var baseLine = bottom - ((font.LineHeight - font.Ascent) * line.LetterSize * scale);
            var x = (area.X - (line.Width * scale)) * Share((int)style.Alignment);
            for (var j = line.Start; j < line.End; j++)
            {
                var letter = _letters[j];
                _placed.Add(new PlacedLetter(letter.Letter, letter.Font, letter.Size * scale, new Vector2(x, baseLine), letter.Color));
                x += _advances[j] * scale;
            }
        }
    }

    /// <summary>How much of the free space lies before the text: none, half or all of it.</summary>
    private static float Share(int place) => place / 2f;
}
