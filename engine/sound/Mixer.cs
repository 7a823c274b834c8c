namespace Brindlecourt.Engine;

/// <summary>
/// Sums what all sources play. The sound device's thread asks for samples through <see cref="Render"/>; without a device the game
/// calls <see cref="Advance"/> each frame, and the same sources move on in silence.
/// </summary>
public sealed class Mixer
{
    private const int Chunk = 512;

    /// <summary>Peaks above -3 dB are rounded off so that none passes -1 dB.</summary>
    private const float RoundAbove = 0.708f;
    private const float Highest = 0.891f;

    private readonly List<SoundSource> _sources = [];
    private readonly float[] _sum = new float[Chunk * 2];
    private double _secondsLeft;

    internal Lock Gate { get; } = new();

    public SoundSource CreateSource()
    {
        var source = new SoundSource(this);
        lock (Gate)
        {
            _sources.Add(source);
        }

        return source;
    }

    /// <summary>Fills the span with the next samples, left and right by turns.</summary>
    public void Render(Span<short> stereo)
    {
        lock (Gate)
        {
            for (; stereo.Length > 0; stereo = stereo[Math.Min(_sum.Length, stereo.Length)..])
            {
                var sum = _sum.AsSpan(0, Math.Min(_sum.Length, stereo.Length));
                sum.Clear();
                foreach (var source in _sources)
                {
                    source.Mix(sum);
                }

                for (var i = 0; i < sum.Length; i++)
                {
                    stereo[i] = (short)MathF.Round(RoundOff(sum[i] / 32768) * 32768);
                }
            }
        }
    }

    /// <summary>Moves all sources on by real time, when there is no device to hear them.</summary>
    public void Advance(double seconds)
    {
        lock (Gate)
        {
            _secondsLeft += seconds;
            var samples = (int)(_secondsLeft * SoundClip.SampleRate);
            _secondsLeft -= (double)samples / SoundClip.SampleRate;
            foreach (var source in _sources)
            {
                source.Skip(samples);
            }
        }
    }

    internal void Remove(SoundSource source)
    {
        lock (Gate)
        {
            _sources.Remove(source);
        }
    }

    private static float RoundOff(float sample)
    {
        var above = MathF.Abs(sample) - RoundAbove;
        const float Room = Highest - RoundAbove;
        return above <= 0 ? sample : MathF.CopySign(RoundAbove + (Room * above / (Room + above)), sample);
    }
}
