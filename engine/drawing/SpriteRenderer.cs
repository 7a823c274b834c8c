using System.Numerics;

namespace Brindlecourt.Engine;

/// <summary>A picture that stands in the world at its own size, or stretched to one.</summary>
public sealed class SpriteRenderer : Visual, IPictured
{
    [FromTemplate] private Sprite? _sprite;
    [FromTemplate] private SpriteFill _fill;

    // In units of the world, for a picture that does not keep its own size.
    [FromTemplate] private Vector2 _size;
    [FromTemplate] private bool _isFlippedX;
    [FromTemplate] private bool _isAdditive;

    public Sprite? Sprite
    {
        get => _sprite;
        set => _sprite = value;
    }

    public Vector2 Size
    {
        get => _size;
        set => _size = value;
    }

    public bool IsFlippedX
    {
        get => _isFlippedX;
        set => _isFlippedX = value;
    }

    protected internal override void Draw(Painter painter)
    {
        if (_sprite is not { } sprite)
        {
            return;
        }

        if (_fill != SpriteFill.Simple)
        {
            var area = new Rect(-_size.X * sprite.Pivot.X, -_size.Y * sprite.Pivot.Y, _size.X, _size.Y);
            if (_fill == SpriteFill.Sliced)
            {
                painter.DrawSliced(sprite, area, Color);
            }
            else
            {
                painter.DrawTiled(sprite, area, Color);
            }

            return;
        }

        var rect = painter.NaturalRect(sprite);
        if (_isFlippedX)
        {
            rect = rect with { X = -rect.X, Width = -rect.Width };
        }

        painter.DrawSprite(sprite, rect, Color, _isAdditive);
    }
}
