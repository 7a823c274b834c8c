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

        // The curve between two samples also looks at the one before and the one after them.
        Span<short> samples = stackalloc short[2 * ((int)(speed * stereo.Length / 2) + 5)];
        Clip.CopyTo((int)_position - 1, samples, isLoop);
        var place = _position % 1;
        for (var i = 0; i < stereo.Length && !(waits && IsSilent); i += 2, place += speed)
        {
            var part = (float)(place - (int)place);
            for (var channel = 0; channel < 2; channel++)
            {
                var around = samples[((2 * (int)place) + channel)..];
                stereo[i + channel] += Level.Value * Between(around[0], around[2], around[4], around[6], part);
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
