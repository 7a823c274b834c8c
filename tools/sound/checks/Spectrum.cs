using System.Numerics;

namespace Brindlecourt.Sound;

/// <summary>How the power of a sound is spread over the frequencies.</summary>
internal sealed class Spectrum
{
    /// <summary>The samples of one look: 46 ms.</summary>
    public const int Frame = 2048;

    private readonly double[] _window = [.. Enumerable.Range(0, Frame).Select(i => 1 - Math.Cos(Math.Tau * (i + 0.5) / Frame))];
    private readonly Complex[] _points = new Complex[Frame];
    private readonly double[] _power = new double[Frame / 2];

    /// <summary>Looks at a frame of both channels and leaves the power between pairs of frequencies in the result.</summary>
    public void Measure(Recording recording, int start, ReadOnlySpan<double> edges, Span<double> bands)
    {
        // Two real signals fit into one complex one, and their powers add up.
        for (var i = 0; i < Frame; i++)
        {
            var place = start + i;
            _points[i] = place < recording.Length
                ? new Complex(recording.Left[place], recording.Right[place]) * _window[i]
                : Complex.Zero;
        }

        Transform(_points);
        for (var i = 0; i < _power.Length; i++)
        {
            _power[i] = (Square(_points[i]) + Square(_points[(Frame - i) % Frame])) / 1.5 / Frame / Frame;
        }

        const double HertzPerPoint = (double)Recording.Rate / Frame;
        for (var band = 0; band < bands.Length; band++)
        {
            var (low, high) = (edges[band] / HertzPerPoint, edges[band + 1] / HertzPerPoint);
            bands[band] = 0;
            for (var i = (int)Math.Round(low); i < Math.Min(high + 0.5, _power.Length); i++)
            {
                // A line on the edge belongs to both bands by its share.
                bands[band] += _power[i] * Math.Clamp(Math.Min(i + 0.5 - low, high - i + 0.5), 0, 1);
            }
        }
    }

    private static double Square(Complex value) => (value.Real * value.Real) + (value.Imaginary * value.Imaginary);

    private static void Transform(Span<Complex> points)
    {
        for (int i = 1, mirrored = 0; i < points.Length; i++)
        {
            var bit = points.Length >> 1;
            for (; (mirrored & bit) != 0; bit >>= 1)
            {
                mirrored ^= bit;
            }

            mirrored ^= bit;
            if (i < mirrored)
            {
                (points[i], points[mirrored]) = (points[mirrored], points[i]);
            }
        }

        for (var half = 1; half < points.Length; half *= 2)
        {
            var turn = Complex.FromPolarCoordinates(1, -Math.PI / half);
            for (var start = 0; start < points.Length; start += 2 * half)
            {
                var factor = Complex.One;
                for (var i = start; i < start + half; i++)
                {
                    var other = points[i + half] * factor;
                    points[i + half] = points[i] - other;
                    points[i] += other;
                    factor *= turn;
                }
            }
        }
    }
}
