/*
 * Builds the polygon by which a rendered picture can be touched, in units relative to its pivot.
 * Trace reads the picture's pixels, finds the outermost solid pixels of each horizontal band and
 * hands them to Corner, which turns them into points. The left side is gathered downwards and the
 * right side is reversed, so that the points run once around the shape.
 */
using System.Numerics;
using Brindlecourt.Engine;

namespace Brindlecourt.Pictures;

/// <summary>Traces a picture band by band, from its leftmost to its rightmost solid pixel: the gap under a table counts as table.</summary>
internal static class OutlineTracer
{
    // Both in design pixels. Fingers miss by a little.
    private const float BandHeight = 16f;
    private const float Slack = 6f;

    private const byte SolidAlpha = 128;

    public static Vector2[] Trace(RenderedPicture picture, Vector2 pivot)
    {
        var (region, scale, size) = (picture.Region, picture.Settings.Scale, picture.Drawing.Size);
        var pixels = TextureFile.Read(picture.File, region.Width, region.Height);
        // At scale 2 a band is 32 rows of pixels; the last one is cut off at the region's end.
        var rows = (int)(BandHeight * scale);
        var (leftSide, rightSide) = (new List<Vector2>(), new List<Vector2>());
        for (var top = 0; top < region.Height; top += rows)
        {
            var bottom = Math.Min(top + rows, region.Height);
            var (left, right) = (int.MaxValue, -1);
            for (var i = top * region.Width; i < bottom * region.Width; i++)
            {
                if (pixels[(i * 4) + 3] >= SolidAlpha)
                {
                    (left, right) = (Math.Min(left, i % region.Width), Math.Max(right, i % region.Width));
                }
            }

            if (right >= 0)
            {
                leftSide.AddRange(Corner(left, top, -Slack), Corner(left, bottom, -Slack));
                rightSide.AddRange(Corner(right, top, Slack), Corner(right, bottom, Slack));
            }
        }

        rightSide.Reverse();
        return [.. leftSide, .. rightSide];

        // Adding the region's corner leads back to the whole picture before dividing by the scale.
        // Y turns upwards: with height 100, pivot 0.5 and scale 2, pixel row 40 lies 50 - 20 = 30
        // design pixels above the pivot.
        Vector2 Corner(int x, int y, float slack) => new Vector2(
            ((region.X + x) / scale) + slack - (size.Width * pivot.X),
            (size.Height * (1f - pivot.Y)) - ((region.Y + y) / scale)) / Sprite.PixelsPerUnit;
    }
}
