namespace Brindlecourt.Engine;

/// <summary>A place in a clip that moves on while it sounds. Without a clip it is at rest.</summary>
internal struct Playhead(SoundClip clip, double position)
{
    public Ramp Level;

    private double _position = position;

    public SoundClip? Clip { get; private set; } = clip;

    /// <summary>In samples.</summary>
    public readonly double Position => _position;

    public readonly bool IsSilent => Level is { Value: 0, Target: 0 };

    /// <summary>Adds the next samples to the sum and moves on.</summary>
    /// <param name="waits">Stay where the sound has faded away, instead of moving on in silence.</param>
    public void Mix(Span<float> stereo, double speed, bool isLoop, bool waits)
    {
        if (Clip == null)
        {
            return;
        }

        var samples = Clip.Read((int)_position - 1, (int)(_position + (speed * stereo.Length / 2)) + 3);
        var length = Clip.Length;
        for (var i = 0; i < stereo.Length && !(waits && IsSilent); i += 2)
        {
            var index = (int)_position;
            var part = (float)(_position - index);
            for (var channel = 0; channel < 2; channel++)
            {
                stereo[i + channel] += Level.Value * Between(
                    At(samples, index - 1, length, isLoop, channel),
                    At(samples, index, length, isLoop, channel),
                    At(samples, index + 1, length, isLoop, channel),
                    At(samples, index + 2, length, isLoop, channel),
                    part);
            }

            Level.Next();
            if (!Move(speed, isLoop))
            {
                return;
            }
        }
    }

    /// <summary>Moves on as if the samples had been heard.</summary>
    public void Skip(int count, double speed, bool isLoop, bool waits)
    {
        if (Clip != null && !(waits && IsSilent))
        {
            Level.Skip(count);
            Move(speed * count, isLoop);
        }
    }

    private bool Move(double samples, bool isLoop)
    {
        _position += samples;
        if (_position < Clip!.Length)
        {
            return true;
        }

        if (isLoop)
        {
            _position %= Clip.Length;
            return true;
        }

        this = default;
        return false;
    }

    private static float At(ReadOnlySpan<short> samples, int index, int length, bool isLoop, int channel)
    {
        if ((uint)index >= (uint)length)
        {
            if (!isLoop)
            {
                return 0;
            }

            index = (index + length) % length;
        }

        return samples[(2 * index) + channel];
    }

    /// <summary>A smooth curve from the second to the third value.</summary>
    private static float Between(float before, float from, float to, float after, float part)
    {
        var slope = (to - before) / 2;
        var nextSlope = (after - from) / 2;
        var cubic = slope + nextSlope - (2 * (to - from));
        var square = to - from - slope - cubic;
        return (((((cubic * part) + square) * part) + slope) * part) + from;
    }
}
