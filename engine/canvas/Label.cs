using System.Numerics;

namespace Brindlecourt.Engine;

/// <summary>
/// A text, laid out in its <see cref="Area"/>. Without one, as in the world, it stands in one piece around the object's place.
/// </summary>
public sealed class Label : Visual, ISizedByContent
{
    // From the middle of a letter down to its base line, as a part of its size.
    private const float BaseLineDrop = 0.36f;

    // On a laptop's screen, half as many pixels are left.
    private const float LeastReadableSize = 22f;

    private static readonly Color WornOutline = Color.Parse("#4A4458");

    [FromTemplate] private string _text = "";
    [FromTemplate] private LabelStyle _style = LabelStyle.Body;
    [FromTemplate] private float _size;
    [FromTemplate] private float _leastSize;
    [FromTemplate] private TextAlignment _alignment = TextAlignment.Center;
    [FromTemplate] private TextPlace _place = TextPlace.Middle;
    [FromTemplate] private Color? _outlineColor;
    [FromTemplate] private float _letterSpacing;
    [FromTemplate] private float _lineSpacing = 1f;
    [FromTemplate] private bool _isWrapped = true;
    [FromTemplate] private bool _isRich = true;

    private readonly TextLayout _layout = new();
    private readonly TextPainter _textPainter = new();
    private (string Text, TextStyle Style, float Width, Vector2 Size) _measured = ("", default, default, default);

    // Until somebody chooses a colour, that of the style counts.
    public Label() => base.Color = default;

    public string Text
    {
        get => _text;
        set => _text = value;
    }

    /// <summary>For a text that is typed out: all of it, so that no word begins in one line and then jumps to the next.</summary>
    public string? WholeText { get; set; }

    public LabelStyle Style
    {
        get => _style;
        set => _style = value;
    }

    public override Color Color
    {
        get => base.Color == default ? _style.Color : base.Color;
        set => base.Color = value;
    }

    /// <summary>In design pixels; 0 for that of the style.</summary>
    public float Size
    {
        get => _size > 0f ? _size : _style.Text.Size;
        set => _size = value;
    }

    /// <summary>
    /// A text that is too long for its place shrinks to this size, and then wraps; prose wraps first. Unless the template says
    /// otherwise it is four fifths of the size, and readable.
    /// </summary>
    public float LeastSize => _leastSize > 0f ? _leastSize : MathF.Min(Size, MathF.Max(Size * 0.8f, LeastReadableSize));

    public TextAlignment Alignment
    {
        get => _alignment;
        set => _alignment = value;
    }

    public TextPlace Place
    {
        get => _place;
        set => _place = value;
    }

    public Color OutlineColor
    {
        get => _outlineColor ?? _style.Outline.Color;
        set => _outlineColor = value;
    }

    /// <summary>Added between letters, in design pixels.</summary>
    public float LetterSpacing
    {
        get => _letterSpacing;
        set => _letterSpacing = value;
    }

    /// <summary>Times the usual distance.</summary>
    public float LineSpacing
    {
        get => _lineSpacing;
        set => _lineSpacing = value;
    }

    /// <summary>Whether tags such as &lt;b&gt; are obeyed. What players have written must not be.</summary>
    public bool IsRich
    {
        get => _isRich;
        set => _isRich = value;
    }

    /// <summary>How far the text stands out of its area even at its least size, in design pixels.</summary>
    public Vector2 Overflow
    {
        get
        {
            if (Object.Area is null)
            {
                return default;
            }

            var area = Arrange(designPixel: 1f);
            return Vector2.Max(default, _layout.Size - area.Size);
        }
    }

    /// <summary>On a grey button its outline is grey as well.</summary>
    internal bool IsWorn { get; set; }

    private TextStyle TextStyle => _style.Text with
    {
        Size = Size,
        LeastSize = LeastSize,
        Alignment = _alignment,
        Place = _place,
        LetterSpacing = _letterSpacing,
        LineSpacing = _lineSpacing,
        IsWrapped = _isWrapped,
        IsRich = _isRich,
    };

    public Vector2 GetContentSize(float width = float.PositiveInfinity)
    {
        var style = TextStyle;
        if (_measured.Text != _text || _measured.Width != width || _measured.Style != style)
        {
            _measured = (_text, style, width, _layout.Measure(_text, style, _isWrapped ? width : float.PositiveInfinity));
        }

        return _measured.Size;
    }

    /// <summary>The middle of a caret behind so much of the text, for a label on a canvas.</summary>
    internal Vector2 PlaceBehind(int textLength)
    {
        var area = Arrange(designPixel: 1f);
        var letters = _layout.Letters;
        var count = 0;
        foreach (var letter in _text.AsSpan(0, textLength).EnumerateRunes())
        {
            count += letter.Value is '\n' or '\r' ? 0 : 1;
        }

        var isLineStart = textLength == 0 || _text[textLength - 1] == '\n';
        Vector2 place;
        if (!isLineStart)
        {
            var before = letters[count - 1];
            place = before.Place + new Vector2(before.Font.GetAdvance(before.Letter) * before.Size, 0f);
        }
        else if (count < letters.Length)
        {
            place = letters[count].Place;
        }
        else
        {
            // A line without letters is as high as the others.
            var lineHeight = Font.Get(_style.Text.Weight).LineHeight * Size;
            var baseLine = count > 0
                ? letters[^1].Place.Y + lineHeight
                : ((area.Height - lineHeight) * (int)_place / 2f) + (lineHeight / 2f) + (BaseLineDrop * Size);
            place = new Vector2(area.Width * (int)_alignment / 2f, baseLine);
        }

        return new Vector2(area.X + place.X, area.Y + area.Height - place.Y + (BaseLineDrop * Size));
    }

    protected internal override void Draw(Painter painter)
    {
        var area = Arrange(painter.DesignPixel);
        _textPainter.Draw(painter, _layout, area, Color, _style.Outline with { Color = IsWorn ? WornOutline : OutlineColor });
    }

    private Rect Arrange(float designPixel)
    {
        var (area, style) = (default(Rect), TextStyle);
        if (Object.Area is { } own)
        {
            area = own.Rectangle;
        }
        else
        {
            style = style with { IsWrapped = false, LeastSize = 0f };
        }

        _layout.Arrange(_text, style, area.Size / designPixel, WholeText);
        return area;
    }
}
