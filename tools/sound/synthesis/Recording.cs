namespace Brindlecourt.Sound;

/// <summary>Stereo samples, 1 being the loudest that a clip can hold.</summary>
public sealed class Recording(int length)
{
    public const int Rate = 48000;

    public float[] Left { get; } = new float[length];

    public float[] Right { get; } = new float[length];

    public int Length => length;

    public float[][] Channels => [Left, Right];

    public void Scale(double factor)
    {
        foreach (var channel in Channels)
        {
            for (var i = 0; i < channel.Length; i++)
            {
                channel[i] *= (float)factor;
            }
        }
    }

    public void Add(Recording other, double factor)
    {
        var gain = (float)factor;
        for (var i = 0; i < length; i++)
        {
            Left[i] += other.Left[i] * gain;
            Right[i] += other.Right[i] * gain;
        }
    }

    public Recording Part(int start, int end)
    {
        var part = new Recording(end - start);
        Left.AsSpan(start, end - start).CopyTo(part.Left);
        Right.AsSpan(start, end - start).CopyTo(part.Right);
        return part;
    }

    /// <summary>Left and right by turns, in 16 bit.</summary>
    public short[] ToSamples()
    {
        var samples = new short[length * 2];
        for (var i = 0; i < length; i++)
        {
            samples[2 * i] = ToSample(Left[i]);
            samples[(2 * i) + 1] = ToSample(Right[i]);
        }

        return samples;
    }

    private static short ToSample(float value) => (short)Math.Clamp(MathF.Round(value * 32767), short.MinValue, short.MaxValue);
}
