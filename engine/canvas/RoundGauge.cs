using System.Numerics;

namespace Brindlecourt.Engine;

/// <summary>
/// Draws a picture as far as a clock's hand has swept over it. Each quarter consists of two rectangles and a triangle along the
/// hand.
/// </summary>
internal static class RoundGauge
{
    private static readonly Vector2[] Axes = [Vector2.UnitY, Vector2.UnitX, -Vector2.UnitY, -Vector2.UnitX];

    public static void Draw(Painter painter, Sprite sprite, Rect area, float amount, Color color)
    {
        for (var quarter = 0; quarter < 4 && amount * 4f > quarter; quarter++)
        {
            var swept = MathF.Min(1f, (amount * 4f) - quarter);
            new Quarter(painter, sprite, area, color, Axes[quarter], Axes[(quarter + 1) % 4]).Draw(MathF.Tan(swept * MathF.PI / 2f), swept);
        }
    }

    /// <summary>In here x runs along the axis where the quarter ends, and y along the one where it begins.</summary>
    private readonly ref struct Quarter(Painter painter, Sprite sprite, Rect area, Color color, Vector2 begin, Vector2 end)
    {
        private readonly Vector2 _stretch = area.Size / sprite.Size;

        public void Draw(float slope, float swept)
        {
            // Beyond the edge of the solid part nothing is drawn, so a triangle must not reach there.
            var solidMin = (sprite.Min * Sprite.PixelsPerUnit) + ((sprite.Pivot - new Vector2(0.5f)) * sprite.Size);
            var solidMax = (sprite.Max * Sprite.PixelsPerUnit) + ((sprite.Pivot - new Vector2(0.5f)) * sprite.Size);
            var (left, right) = Range(solidMin, solidMax, end);
            var (bottom, top) = Range(solidMin, solidMax, begin);
            if (right <= left || top <= bottom)
            {
                return;
            }

            if (swept >= 1f)
            {
                DrawPart(left, bottom, right, top);
                return;
            }

            // Where the hand enters and leaves.
            var x1 = Math.Clamp(slope * bottom, left, right);
            var x2 = Math.Clamp(slope * top, left, right);
            var (y1, y2) = (Math.Max(bottom, x1 / slope), Math.Min(top, x2 / slope));
            DrawPart(left, bottom, x1, top);
            DrawPart(x1, y2, x2, top);
            DrawTriangle(x1, y1, x2, y2);
        }

        private static (float Min, float Max) Range(Vector2 min, Vector2 max, Vector2 axis)
        {
            var (a, b) = (Vector2.Dot(min, axis), Vector2.Dot(max, axis));
            return (Math.Max(0f, Math.Min(a, b)), Math.Max(a, b));
        }

        private void DrawPart(float x1, float y1, float x2, float y2)
        {
            var part = PartBetween(x1, y1, x2, y2);
            painter.DrawPart(sprite, part, TargetOf(part), color);
        }

        private void DrawTriangle(float x1, float y1, float x2, float y2)
        {
            var part = PartBetween(x1, y1, x2, y2);
            var corner = begin - end;
            painter.DrawCorner(sprite, part, TargetOf(part), color, isRight: corner.X > 0f, isUpper: corner.Y > 0f);
        }

        private Rect PartBetween(float x1, float y1, float x2, float y2)
        {
            var a = (sprite.Size / 2f) + (x1 * end) + (y1 * begin);
            var b = (sprite.Size / 2f) + (x2 * end) + (y2 * begin);
            return Rect.Between(Vector2.Min(a, b), Vector2.Max(a, b));
        }

        private Rect TargetOf(Rect part) => Rect.Between(area.Min + (part.Min * _stretch), area.Min + (part.Max * _stretch));
    }
}
