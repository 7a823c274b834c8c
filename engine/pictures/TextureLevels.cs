using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Brindlecourt.Engine;

/// <summary>
/// Makes the smaller copies from which a graphics card draws a picture that is shown small. Without them thin lines flicker
/// as soon as a picture is drawn at less than half of its pixels, and ours have two for each design pixel.
/// </summary>
public static class TextureLevels
{
    /// <summary>Answers copies of half the size, a quarter and so on, down to a single pixel.</summary>
    public static IEnumerable<(int Width, int Height, byte[] Pixels)> Make(Texture texture)
    {
        var (width, height, pixels) = (texture.Width, texture.Height, texture.Pixels);
        while (width > 1 || height > 1)
        {
            var half = GC.AllocateUninitializedArray<byte>(Math.Max(1, width / 2) * Math.Max(1, height / 2) * 4);
            Halve(MemoryMarshal.Cast<byte, uint>(pixels), width, height, MemoryMarshal.Cast<byte, uint>(half.AsSpan()));
            (width, height, pixels) = (Math.Max(1, width / 2), Math.Max(1, height / 2), half);
            yield return (width, height, pixels);
        }
    }

    /// <summary>Each pixel becomes the mean of four. The result may take the place of the first pixels.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Halve(ReadOnlySpan<uint> pixels, int width, int height, Span<uint> half)
    {
        var (halfWidth, halfHeight) = (Math.Max(1, width / 2), Math.Max(1, height / 2));
        for (var y = 0; y < halfHeight; y++)
        {
            var upper = pixels.Slice(2 * y * width, width);
            var lower = pixels.Slice(Math.Min((2 * y) + 1, height - 1) * width, width);
            var row = half.Slice(y * halfWidth, halfWidth);
            var x = 0;
            for (; x + Vector<uint>.Count <= row.Length; x += Vector<uint>.Count)
            {
                var (above, below) = (AveragePairs(upper[(2 * x)..]), AveragePairs(lower[(2 * x)..]));
                ((above & below) + (((above ^ below) >> 1) & new Vector<uint>(0x7F7F7F7F))).CopyTo(row[x..]);
            }

            for (; x < row.Length; x++)
            {
                var (left, right) = (2 * x, Math.Min((2 * x) + 1, width - 1));
                row[x] = AverageDown(AverageUp(upper[left], upper[right]), AverageUp(lower[left], lower[right]));
            }
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector<uint> AveragePairs(ReadOnlySpan<uint> pixels)
    {
        var (first, second) = (Vector.AsVectorUInt64(new Vector<uint>(pixels)), Vector.AsVectorUInt64(new Vector<uint>(pixels[Vector<uint>.Count..])));
        var (left, right) = (Vector.Narrow(first, second), Vector.Narrow(first >> 32, second >> 32));
        return (left | right) - (((left ^ right) >> 1) & new Vector<uint>(0x7F7F7F7F));
    }

    // All four bytes at once. Rounding up first and then down keeps the picture as bright as it was.
    private static uint AverageUp(uint a, uint b) => (a | b) - (((a ^ b) >> 1) & 0x7F7F7F7F);

    private static uint AverageDown(uint a, uint b) => (a & b) + (((a ^ b) >> 1) & 0x7F7F7F7F);
}
