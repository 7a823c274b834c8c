using System.Numerics;

namespace Brindlecourt.Engine;

/// <summary>
/// A text, laid out in its <see cref="Area"/>. Without one, as in the world, it stands in one piece around the object's place.
/// </summary>
public sealed class Label : Visual, ISizedByContent
{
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

    /// <summary>Whether tags such as &lt;b&gt; are obeyed. What players have written must not be.</summary>
    public bool IsRich
    {
        get => _isRich;
        set => _isRich = value;
    }

    private TextStyle TextStyle => _style.Text with
    {
        Size = Size,
        LeastSize = _leastSize > 0f ? _leastSize : _style.Text.LeastSize * Size / _style.Text.Size,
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

    protected internal override void Draw(Painter painter)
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

        _layout.Arrange(_text, style, area.Size / painter.DesignPixel);
        _textPainter.Draw(painter, _layout, area, Color, _style.Outline with { Color = OutlineColor });
    }
}
