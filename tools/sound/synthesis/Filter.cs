namespace Brindlecourt.Sound;

/// <summary>A filter of second order that keeps still while its frequency moves.</summary>
internal struct Filter
{
    /// <summary>Two filters with these sharpnesses one after the other give 24 dB an octave without a bump.</summary>
    public static readonly double[] Steep = [0.5412, 1.3066];

    private readonly double _a1;
    private readonly double _a2;
    private readonly double _a3;
    private readonly double _dry;
    private readonly double _band;
    private readonly double _low;
    private double _state1;
    private double _state2;

    private Filter(double turn, double damping, double dry, double band, double low)
    {
        _a1 = 1 / (1 + (turn * (turn + damping)));
        _a2 = turn * _a1;
        _a3 = turn * _a2;
        (_dry, _band, _low) = (dry, band, low);
    }

    public static Filter LowPass(double hertz, double sharpness = 0.7071) => new(Turn(hertz), 1 / sharpness, 0, 0, 1);

    public static Filter HighPass(double hertz, double sharpness = 0.7071) =>
        new(Turn(hertz), 1 / sharpness, 1, -1 / sharpness, -1);

    public static Filter Bell(double hertz, double decibel, double sharpness)
    {
        var gain = Math.Pow(10, decibel / 40);
        var damping = 1 / (sharpness * gain);
        return new Filter(Turn(hertz), damping, 1, damping * ((gain * gain) - 1), 0);
    }

    public static Filter HighShelf(double hertz, double decibel)
    {
        var gain = Math.Pow(10, decibel / 40);
        var damping = Math.Sqrt(2);
        return new Filter(Turn(hertz) * Math.Sqrt(gain), damping, gain * gain, damping * (1 - gain) * gain, 1 - (gain * gain));
    }

    /// <summary>Goes on as the other filter from here, without a click.</summary>
    public void Become(Filter other)
    {
        (other._state1, other._state2) = (_state1, _state2);
        this = other;
    }

    public double Next(double sample)
    {
        var rest = sample - _state2;
        var band = (_a1 * _state1) + (_a2 * rest);
        var low = _state2 + (_a2 * _state1) + (_a3 * rest);
        _state1 = (2 * band) - _state1;
        _state2 = (2 * low) - _state2;
        return (_dry * sample) + (_band * band) + (_low * low);
    }

    private static double Turn(double hertz) => Math.Tan(Math.PI * hertz / Recording.Rate);
}
