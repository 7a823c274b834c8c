using System.Numerics;

namespace Brindlecourt.Engine;

/// <summary>
/// Packs stereo samples to about a third, without loss. Each sample is foretold from those before it, and only the error is
/// kept: small errors take few bits.
/// </summary>
public static class ClipCoding
{
    private const int Block = 1024;

    /// <summary>How many samples before it a sample is foretold from, at most.</summary>
    private const int Past = 4;

    public static byte[] Pack(ReadOnlySpan<short> stereo)
    {
        var bits = new BitWriter();
        Span<int> left = new int[Past + Block];
        Span<int> side = new int[Past + Block];
        for (; stereo.Length > 0; stereo = stereo[Math.Min(2 * Block, stereo.Length)..])
        {
            var count = Math.Min(Block, stereo.Length / 2);
            for (var i = 0; i < count; i++)
            {
                left[Past + i] = stereo[2 * i];
                side[Past + i] = stereo[(2 * i) + 1] - stereo[2 * i];
            }

            PackBlock(left[..(Past + count)], bits);
            PackBlock(side[..(Past + count)], bits);
        }

        return bits.ToArray();
    }

    public static void Unpack(ReadOnlySpan<byte> packed, Span<short> stereo)
    {
        var bits = new BitReader(packed);
        Span<int> left = new int[Past + Block];
        Span<int> side = new int[Past + Block];
        for (; stereo.Length > 0; stereo = stereo[Math.Min(2 * Block, stereo.Length)..])
        {
            var count = Math.Min(Block, stereo.Length / 2);
            UnpackBlock(ref bits, left[..(Past + count)]);
            UnpackBlock(ref bits, side[..(Past + count)]);
            for (var i = 0; i < count; i++)
            {
                stereo[2 * i] = (short)left[Past + i];
                stereo[(2 * i) + 1] = (short)(left[Past + i] + side[Past + i]);
            }
        }
    }

    private static void PackBlock(Span<int> samples, BitWriter bits)
    {
        var (order, smallest) = (0, long.MaxValue);
        for (var candidate = 0; candidate <= Past; candidate++)
        {
            var sum = 0L;
            for (var i = Past; i < samples.Length; i++)
            {
                sum += Math.Abs(samples[i] - Foretell(samples, i, candidate));
            }

            (order, smallest) = sum < smallest ? (candidate, sum) : (order, smallest);
        }

        var lowBits = BitOperations.Log2((uint)(smallest / (samples.Length - Past)) + 1);
        bits.Write((uint)order, 3);
        bits.Write((uint)lowBits, 5);
        for (var i = Past; i < samples.Length; i++)
        {
            var error = samples[i] - Foretell(samples, i, order);
            bits.WriteNumber((uint)((error << 1) ^ (error >> 31)), lowBits);
        }

        KeepPast(samples);
    }

    private static void UnpackBlock(ref BitReader bits, Span<int> samples)
    {
        var order = (int)bits.Read(3);
        var lowBits = (int)bits.Read(5);
        for (var i = Past; i < samples.Length; i++)
        {
            var folded = bits.ReadNumber(lowBits);
            samples[i] = Foretell(samples, i, order) + ((int)(folded >> 1) ^ -(int)(folded & 1));
        }

        KeepPast(samples);
    }

    /// <summary>Goes on as a curve through the last samples would.</summary>
    private static int Foretell(Span<int> samples, int i, int order) => order switch
    {
        0 => 0,
        1 => samples[i - 1],
        2 => (2 * samples[i - 1]) - samples[i - 2],
        3 => (3 * (samples[i - 1] - samples[i - 2])) + samples[i - 3],
        _ => (4 * (samples[i - 1] + samples[i - 3])) - (6 * samples[i - 2]) - samples[i - 4],
    };

    private static void KeepPast(Span<int> samples) => samples[^Past..].CopyTo(samples);
}
