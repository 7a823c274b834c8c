using System.Runtime.Intrinsics;

namespace Brindlecourt.Sound;

/// <summary>Eight partials of a tone.</summary>
internal struct Sines
{
    public Envelope Envelope;

    private Vector256<float> _x;
    private Vector256<float> _y;
    private Vector256<float> _sin;
    private Vector256<float> _cos;
    private Vector256<float> _levels;
    private Vector256<float> _wander;
    private Vector256<float> _wanderPerBlock;

    public required Vector256<float> Gains { get; init; }

    /// <summary>By what angle each turns with a sample.</summary>
    public required Vector256<float> Turns { get; init; }

    /// <summary>The angles at which they begin.</summary>
    public required Vector256<float> Phases
    {
        init => (_y, _x) = Vector256.SinCos(value);
    }

    /// <summary>Moves all frequencies by a factor.</summary>
    public void Tune(float factor) => (_sin, _cos) = Vector256.SinCos(Turns * factor);

    /// <summary>Lets the levels drift to the places within so many blocks.</summary>
    public void WanderTo(Vector256<float> places, int blocks) => _wanderPerBlock = (places - _wander) * (1f / blocks);

    /// <summary>Adds the next block to the sums.</summary>
    public void Turn(Span<Vector256<float>> sums)
    {
        _wander += _wanderPerBlock;
        var next = Envelope.Next() * Gains * (Vector256<float>.One + _wander);
        var step = (next - _levels) * (1f / Envelope.Block);
        var (level, x, y, sin, cos) = (_levels, _x, _y, _sin, _cos);
        foreach (ref var sum in sums)
        {
            sum += level * y;
            level += step;
            var turned = (x * cos) - (y * sin);
            y = (x * sin) + (y * cos);
            x = turned;
        }

        // Rounding would let the vectors grow or shrink over a long note.
        var length = Vector256.Create(1.5f) - (0.5f * ((x * x) + (y * y)));
        (_x, _y, _levels) = (x * length, y * length, next);
    }
}
