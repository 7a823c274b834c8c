using System.Numerics;

namespace Brindlecourt.Engine;

/// <summary>What visuals draw with. All places are in the visual's own coordinates, where y points up.</summary>
public sealed class Painter
{
    /// <summary>A plain white surface of any size.</summary>
    internal static readonly Sprite Plain = Sprite.FromPixels("plain", 1, 1, [uint.MaxValue]);

    private readonly DrawList _list;
    private Matrix3x2 _matrix;
    private float _alpha;

    internal Painter(DrawList list) => _list = list;

    /// <summary>The size of a design pixel: 1 on a canvas, 0.01 in the world.</summary>
    public float DesignPixel { get; private set; }

    /// <summary>Pixels of the screen for each design pixel, for what is drawn as sharp as the screen.</summary>
    public float PixelsPerDesignPixel { get; private set; }

    internal int Count => _list.Quads.Count;

    /// <summary>Draws a picture over <paramref name="target"/>; a negative width or height mirrors it.</summary>
    public void DrawSprite(Sprite sprite, Rect target, Color color, bool isAdditive = false)
    {
        // Only the part that is not empty is in the texture.
        var full = sprite.Size / Sprite.PixelsPerUnit;
        var origin = -(full * sprite.Pivot);
        var scale = target.Size / full;
        var min = target.Min + ((sprite.Min - origin) * scale);
        DrawQuad(sprite.Texture, new Rect(min.X, min.Y, (sprite.Max.X - sprite.Min.X) * scale.X, (sprite.Max.Y - sprite.Min.Y) * scale.Y),
            sprite.UvMin, sprite.UvMax, color, isAdditive);
    }

    /// <summary>Draws a picture whose borders keep their size while its middle is stretched.</summary>
    public void DrawSliced(Sprite sprite, Rect target, Color color)
    {
        var border = sprite.Border;
        var shrink = DesignPixel * MathF.Min(1f, MathF.Min(
            target.Width / DesignPixel / MathF.Max(1f, border.Left + border.Right),
            target.Height / DesignPixel / MathF.Max(1f, border.Top + border.Bottom)));
        Span<float> x = [target.X, target.X + (border.Left * shrink), target.X + target.Width - (border.Right * shrink), target.X + target.Width];
        Span<float> y = [target.Y, target.Y + (border.Bottom * shrink), target.Y + target.Height - (border.Top * shrink), target.Y + target.Height];
        Span<float> u = [0f, border.Left, sprite.Size.X - border.Right, sprite.Size.X];
        Span<float> v = [0f, border.Bottom, sprite.Size.Y - border.Top, sprite.Size.Y];
        for (var row = 0; row < 3; row++)
        {
            for (var column = 0; column < 3; column++)
            {
                DrawPart(
                    sprite,
                    Rect.Between(new Vector2(u[column], v[row]), new Vector2(u[column + 1], v[row + 1])),
                    Rect.Between(new Vector2(x[column], y[row]), new Vector2(x[column + 1], y[row + 1])),
                    color);
            }
        }
    }

    /// <summary>Repeats a picture at its own size from the lower left corner on.</summary>
    public void DrawTiled(Sprite sprite, Rect target, Color color)
    {
        var tile = sprite.Size * DesignPixel;
        for (var y = 0f; y < target.Height; y += tile.Y)
        {
            for (var x = 0f; x < target.Width; x += tile.X)
            {
                var size = Vector2.Min(tile, target.Size - new Vector2(x, y));
                DrawPart(
                    sprite,
                    new Rect(0f, 0f, size.X / DesignPixel, size.Y / DesignPixel),
                    new Rect(target.X + x, target.Y + y, size.X, size.Y),
                    color);
            }
        }
    }

    /// <summary>Draws a part of the picture, given in its design pixels from the lower left, as far as it is not empty.</summary>
    public void DrawPart(Sprite sprite, Rect part, Rect target, Color color)
    {
        var solidMin = new Vector2(sprite.Offset.X / sprite.Scale, sprite.Size.Y - ((sprite.Offset.Y + sprite.Source.Height) / sprite.Scale));
        var solidMax = solidMin + (new Vector2(sprite.Source.Width, sprite.Source.Height) / sprite.Scale);
        var min = Vector2.Max(part.Min, solidMin);
        var max = Vector2.Min(part.Max, solidMax);
        if (max.X <= min.X || max.Y <= min.Y || target.Width <= 0f || target.Height <= 0f)
        {
            return;
        }

        var stretch = target.Size / part.Size;
        var uvScale = (sprite.UvMax - sprite.UvMin) / (solidMax - solidMin);
        DrawQuad(
            sprite.Texture,
            Rect.Between(target.Min + ((min - part.Min) * stretch), target.Min + ((max - part.Min) * stretch)),
            new Vector2(sprite.UvMin.X + ((min.X - solidMin.X) * uvScale.X), sprite.UvMin.Y + ((solidMax.Y - max.Y) * uvScale.Y)),
            new Vector2(sprite.UvMin.X + ((max.X - solidMin.X) * uvScale.X), sprite.UvMin.Y + ((solidMax.Y - min.Y) * uvScale.Y)),
            color);
    }

    /// <summary>Draws a part of the picture as a triangle that fills one corner of it, up to the line between the two beside it.</summary>
    internal void DrawCorner(Sprite sprite, Rect part, Rect target, Color color, bool isRight, bool isUpper)
    {
        var count = _list.Quads.Count;
        DrawPart(sprite, part, target, color);
        if (_list.Quads.Count == count)
        {
            return;
        }

        // A quad is drawn as the triangles ABC and ACD. One of them gets no surface, after a turn that gives the other the corner.
        var quad = _list.Quads[count];
        if (isRight != isUpper)
        {
            (quad.A, quad.B, quad.C, quad.D) = (quad.B, quad.A, quad.D, quad.C);
            (quad.UvMin.X, quad.UvMax.X) = (quad.UvMax.X, quad.UvMin.X);
        }

        if (isUpper)
        {
            quad.D = quad.C;
        }
        else
        {
            quad.B = quad.A;
        }

        _list.Quads[count] = quad;
    }

    public void DrawQuad(Texture texture, Rect target, Vector2 uvMin, Vector2 uvMax, Color color, bool isAdditive = false)
    {
        var quad = NewQuad(texture, target, uvMin, uvMax, _matrix);
        quad.Color = color with { A = color.A * _alpha };
        quad.IsAdditive = isAdditive;
        _list.Quads.Add(quad);
    }

    /// <summary>Draws with a matrix of its own between the visual's coordinates and <paramref name="target"/>.</summary>
    public void DrawSprite(Sprite sprite, in Matrix3x2 place, Rect target, Color color, bool isAdditive = false)
    {
        var outer = _matrix;
        _matrix = place * outer;
        DrawSprite(sprite, target, color, isAdditive);
        _matrix = outer;
    }

    /// <summary>Where a picture stands that is drawn at its own size with its pivot on the object's place.</summary>
    public Rect NaturalRect(Sprite sprite)
    {
        var size = sprite.Size * DesignPixel;
        return new Rect(-size.X * sprite.Pivot.X, -size.Y * sprite.Pivot.Y, size.X, size.Y);
    }

    /// <summary>Adds that share of its own light to all that was drawn since <paramref name="start"/>.</summary>
    internal void Brighten(int start, float share)
    {
        for (int i = start, end = Count; i < end; i++)
        {
            var quad = _list.Quads[i];
            quad.Color = quad.Color with { A = quad.Color.A * share };
            quad.IsAdditive = true;
            _list.Quads.Add(quad);
        }
    }

    internal void Draw(in DrawItem item)
    {
        _matrix = item.Matrix;
        _alpha = item.Alpha;
        DesignPixel = item.IsOnCanvas ? 1f : 1f / Sprite.PixelsPerUnit;
        PixelsPerDesignPixel = new Vector2(_matrix.M21, _matrix.M22).Length() * DesignPixel;
        World.Guard(item.Visual, this, static (visual, painter) => visual.Draw(painter));
    }

    internal Quad QuadOf(Sprite sprite, in Matrix3x2 matrix) =>
        NewQuad(sprite.Texture, Rect.Between(sprite.Min, sprite.Max), sprite.UvMin, sprite.UvMax, matrix);

    private static Quad NewQuad(Texture texture, Rect target, Vector2 uvMin, Vector2 uvMax, in Matrix3x2 matrix) => new()
    {
        Texture = texture,
        A = Vector2.Transform(new Vector2(target.X, target.Y + target.Height), matrix),
        B = Vector2.Transform(new Vector2(target.X + target.Width, target.Y + target.Height), matrix),
        C = Vector2.Transform(new Vector2(target.X + target.Width, target.Y), matrix),
        D = Vector2.Transform(new Vector2(target.X, target.Y), matrix),
        UvMin = uvMin,
        UvMax = uvMax,
        Color = Color.White,
    };
}
