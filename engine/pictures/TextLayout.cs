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
    private (string Text, TextStyle Style, Vector2 Area, string? WholeText) _arranged = ("", default, default, null);

    /// <param name="End">The index behind its last letter.</param>
    /// <param name="Width">Without the spaces at its end.</param>
    /// <param name="LetterSize">The size of its largest letters.</param>
    private readonly record struct Line(int Start, int End, float Width, float LetterSize);

    public ReadOnlySpan<PlacedLetter> Letters => CollectionsMarshal.AsSpan(_placed);

    /// <summary>What the text takes of its area.</summary>
    public Vector2 Size { get; private set; }

    /// <summary>Places the letters. Does nothing while nothing changes.</summary>
    /// <param name="wholeText">What the text is the beginning of. Its letters stand where they will stand in the end.</param>
    public void Arrange(string text, in TextStyle style, Vector2 area, string? wholeText = null)
    {
        if (_arranged == (text, style, area, wholeText))
        {
            return;
        }

        _arranged = (text, style, area, wholeText);
        Read(text, style);
        var shown = _letters.Count;
        if (wholeText is not null)
        {
            Read(wholeText, style);
        }

        var scale = BreakToFit(style, area);
        Size = Measure(style) * scale;
        PlaceLetters(style, area, scale, shown);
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
        if (!style.IsWrapped || width <= area.X + Tolerance)
        {
            return scale;
        }

        if (width * scale <= area.X + Tolerance && !(style.IsProse && Fits(style, area, 1f, TextUnit.Phrase, isWhole: true)))
        {
            Break(style, float.PositiveInfinity);
            return scale;
        }

        // Smaller letters read better than a Japanese word cut in two.
        var unit = Fits(style, area, least, TextUnit.Phrase) ? TextUnit.Phrase : TextUnit.Letter;
        var isWhole = Fits(style, area, least, unit, isWhole: true);
        scale = 1f;
        while (!Fits(style, area, scale, unit, isWhole) && scale > least)
        {
            scale = MathF.Max(least, scale * ShrinkStep);
        }

        // Whole clauses are worth one more line.
        var mostLines = _lines.Count + 1;
        var keepsClauses = Fits(style, area, scale, TextUnit.Clause, isWhole: true) && _lines.Count <= mostLines;
        Balance(style, area.X / scale, keepsClauses ? TextUnit.Clause : unit);
        return scale;
    }

    /// <param name="isWhole">Only if no unit is cut.</param>
    private bool Fits(in TextStyle style, Vector2 area, float scale, TextUnit unit, bool isWhole = false)
    {
        var cuts = Break(style, area.X / scale, unit);
        return (cuts == 0 || !isWhole) && Measure(style).Y * scale <= area.Y + Tolerance;
    }

    /// <summary>Makes the lines of a centred text about as long as each other, so that no word is left alone in the last one.</summary>
    private void Balance(in TextStyle style, float width, TextUnit unit)
    {
        var cuts = Break(style, width, unit);
        if (style.Alignment != TextAlignment.Center)
        {
            return;
        }

        var lines = _lines.Count;
        var tooNarrow = 0f;
        while (width - tooNarrow > style.Size / 4f)
        {
            var middle = (width + tooNarrow) / 2f;
            var isWorse = Break(style, middle, unit) > cuts || _lines.Count > lines;
            (tooNarrow, width) = isWorse ? (middle, width) : (tooNarrow, middle);
        }

        Break(style, width, unit);
    }

    /// <summary>Answers how often a word, or a unit that was to be kept, had to be cut.</summary>
    private int Break(in TextStyle style, float width, TextUnit unit = TextUnit.Phrase)
    {
        _lines.Clear();
        var (cuts, start, allowed, wanted, x) = (0, 0, 0, 0, 0f);
        for (var i = 0; i < _letters.Count; i++)
        {
            if (_letters[i].IsLineEnd)
            {
                AddLine(style, start, i);
                (start, x) = (i + 1, 0f);
                continue;
            }

            if (i > start && LineBreaks.IsAllowed(_letters[i - 1], _letters[i]))
            {
                allowed = i;
                wanted = LineBreaks.Ends(unit, _letters[i - 1], _letters[i]) ? i : wanted;
            }

            if (x + _advances[i] - style.LetterSpacing > width + Tolerance && i > start && !_letters[i].IsSpace)
            {
                // What is longer than the line is cut where the line ends.
                cuts += wanted > start ? 0 : 1;
                var end = wanted > start ? wanted : allowed > start ? allowed : i;
                AddLine(style, start, end);
                (start, i, x) = (end, end - 1, 0f);
                continue;
            }

            x += _advances[i];
        }

        AddLine(style, start, _letters.Count);
        return cuts;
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

    private void PlaceLetters(in TextStyle style, Vector2 area, float scale, int count)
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
            for (var j = line.Start; j < Math.Min(line.End, count); j++)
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
