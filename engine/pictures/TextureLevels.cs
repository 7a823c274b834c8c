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
            pixels = Halve(pixels, width, height);
            (width, height) = (Math.Max(1, width / 2), Math.Max(1, height / 2));
            yield return (width, height, pixels);
        }
    }

    private static byte[] Halve(byte[] pixels, int width, int height)
    {
        var (halfWidth, halfHeight) = (Math.Max(1, width / 2), Math.Max(1, height / 2));
        var half = GC.AllocateUninitializedArray<byte>(halfWidth * halfHeight * 4);
        var from = MemoryMarshal.Cast<byte, uint>(pixels.AsSpan());
        var to = MemoryMarshal.Cast<byte, uint>(half.AsSpan());
        for (var y = 0; y < halfHeight; y++)
        {
            var upper = from.Slice(2 * y * width, width);
            var lower = from.Slice(Math.Min((2 * y) + 1, height - 1) * width, width);
            var row = to.Slice(y * halfWidth, halfWidth);
            for (var x = 0; x < row.Length; x++)
            {
                var (left, right) = (2 * x, Math.Min((2 * x) + 1, width - 1));
                row[x] = AverageDown(AverageUp(upper[left], upper[right]), AverageUp(lower[left], lower[right]));
            }
        }

        return half;
    }

    // All four bytes at once. Rounding up first and then down keeps the picture as bright as it was.
    private static uint AverageUp(uint a, uint b) => (a | b) - (((a ^ b) >> 1) & 0x7F7F7F7F);

    private static uint AverageDown(uint a, uint b) => (a & b) + (((a ^ b) >> 1) & 0x7F7F7F7F);
}
