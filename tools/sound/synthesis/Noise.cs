namespace Brindlecourt.Sound;

/// <summary>White noise between two slopes of 24 dB an octave, as strong as a sine of the same gain.</summary>
internal static class Noise
{
    private const int Block = Envelope.Block;

    public static void Play(Layer layer, Strike strike, Recording target)
    {
        var dice = strike.Dice;
        Span<float> attacks = stackalloc float[8];
        Span<float> decays = stackalloc float[8];
        attacks.Fill((float)layer.Attack);
        decays.Fill((float)layer.Decay);
        var envelope = new Envelope(layer, attacks, decays, strike.Length);
        var gain = Decibel.ToFactor(layer.Gain + strike.Gain + strike.Accent);
        var (left, right) = Panorama.Gains(strike.Pan + layer.Pan);
        Span<Filter> filters = stackalloc Filter[4];
        var (level, strength) = (0.0, 0.0);
        for (int block = 0, start = strike.Start; start < target.Length && !envelope.IsOver; block++, start += Block)
        {
            var progress = layer.Glide > 0 ? block * Block / (layer.Glide * Recording.Rate) : 1;
            if (block == 0 || progress < 1.1)
            {
                var band = layer.Band.Towards(layer.BandAfterGlide, Math.Min(progress, 1)).Shifted(layer.Shift);
                strength = gain * Strength(band);
                Tune(filters, band);
            }

            var next = envelope.Next()[0] * strength;
            var step = (next - level) / Block;
            var count = Math.Min(Block, target.Length - start);
            for (var i = 0; i < count; i++)
            {
                double sample = dice.Next();
                foreach (ref var filter in filters)
                {
                    sample = filter.Next(sample);
                }

                sample *= level;
                level += step;
                target.Left[start + i] += (float)sample * left;
                target.Right[start + i] += (float)sample * right;
            }

            level = next;
        }
    }

    /// <summary>The factor that makes a band of the white noise as strong as a sine.</summary>
    private static double Strength(Band band)
    {
        // Even chances from -1 to 1 have a power of 1/3, spread over half the sample rate. The slopes widen the band a little.
        const double PowerPerHertz = 1.0 / 3 / (Recording.Rate / 2);
        return Math.Sqrt(0.5 / (PowerPerHertz * 1.03 * (band.High - band.Low)));
    }

    private static void Tune(Span<Filter> filters, Band band)
    {
        for (var i = 0; i < 2; i++)
        {
            filters[i].Become(Filter.HighPass(band.Low, Filter.Steep[i]));
            filters[i + 2].Become(Filter.LowPass(Math.Min(band.High, Recording.Rate * 0.45), Filter.Steep[i]));
        }
    }
}
