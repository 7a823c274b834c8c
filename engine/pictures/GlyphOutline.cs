using System.Numerics;
using System.Runtime.InteropServices;

namespace Brindlecourt.Engine;

/// <summary>
/// Thickens a letter by an exact distance on all sides, which makes round corners: each pixel counts by how far its middle
/// is from the nearest line of the letter's contour.
/// </summary>
internal sealed class GlyphOutline
{
    private static readonly Vector<float> Steps = new(Enumerable.Range(0, Vector<float>.Count).Select(i => (float)i).ToArray());

    private float[] _squaredDistances = [];

    /// <summary>The letter's contour as straight lines, in pixels from the upper left corner. Filled by the caller.</summary>
    public List<(Vector2 From, Vector2 To)> Contour { get; } = [];

    /// <param name="pixels">How much of each pixel the letter covers; becomes the outline with the letter in it.</param>
    public void Grow(Span<byte> pixels, int width, int height, float distance)
    {
        // Rows are measured several pixels at once and need room for the last ones.
        var stride = (width + Vector<float>.Count - 1) / Vector<float>.Count * Vector<float>.Count;
        if (_squaredDistances.Length < stride * height)
        {
            _squaredDistances = new float[stride * height * 2];
        }

        var squaredDistances = _squaredDistances.AsSpan(0, stride * height);
        squaredDistances.Fill(float.MaxValue);
        foreach (var (from, to) in Contour)
        {
            Measure(from, to, MemoryMarshal.Cast<float, Vector<float>>(squaredDistances), width, height, distance + 1f);
        }

        for (var y = 0; y < height; y++)
        {
            for (var x = 0; x < width; x++)
            {
                var cover = Math.Clamp(distance + 0.5f - MathF.Sqrt(squaredDistances[(y * stride) + x]), 0f, 1f);
                ref var pixel = ref pixels[(y * width) + x];
                pixel = Math.Max(pixel, (byte)((cover * 255f) + 0.5f));
            }
        }
    }

    /// <summary>Notes how far the pixels around a line are from it.</summary>
    private static void Measure(Vector2 from, Vector2 to, Span<Vector<float>> squaredDistances, int width, int height, float reach)
    {
        var min = Vector2.Max(Vector2.Min(from, to) - new Vector2(reach), Vector2.Zero);
        var max = Vector2.Min(Vector2.Max(from, to) + new Vector2(reach), new Vector2(width, height));
        var stride = squaredDistances.Length / height;
        var line = to - from;
        var perLength = new Vector<float>(1f / MathF.Max(line.LengthSquared(), 1e-6f));
        for (var y = (int)min.Y; y < max.Y; y++)
        {
            var fromY = y + 0.5f - from.Y;
            for (var x = (int)min.X / Vector<float>.Count; x * Vector<float>.Count < max.X; x++)
            {
                var fromX = new Vector<float>((x * Vector<float>.Count) + 0.5f - from.X) + Steps;
                var along = Vector.Min(Vector.Max(((fromX * line.X) + new Vector<float>(fromY * line.Y)) * perLength, Vector<float>.Zero), Vector<float>.One);
                var asideX = fromX - (along * line.X);
                var asideY = new Vector<float>(fromY) - (along * line.Y);
                ref var known = ref squaredDistances[(y * stride) + x];
                known = Vector.Min(known, (asideX * asideX) + (asideY * asideY));
            }
        }
    }
}
