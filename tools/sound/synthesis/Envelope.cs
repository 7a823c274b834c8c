using System.Runtime.Intrinsics;

namespace Brindlecourt.Sound;

/// <summary>The rise and fall of eight partials, in steps of a block of samples.</summary>
internal struct Envelope
{
    public const int Block = 32;

    private const double BlocksPerSecond = (double)Recording.Rate / Block;
    private const float Silence = 3e-5f;

    private readonly Vector256<float> _risePerBlock;
    private readonly Vector256<float> _fallPerBlock;
    private readonly Vector256<float> _floor;
    private readonly float _releasePerBlock;
    private readonly int _end;
    private Vector256<float> _rise;
    private Vector256<float> _level = Vector256<float>.One;
    private float _release = 1;
    private int _block;

    /// <param name="attacks">In seconds, like the decays, which are 0 for what never falls.</param>
    /// <param name="length">Of the note, in samples.</param>
    public Envelope(Layer layer, ReadOnlySpan<float> attacks, ReadOnlySpan<float> decays, int length)
    {
        _risePerBlock = Vector256<float>.One / (Vector256.Create(attacks) * (float)BlocksPerSecond);
        Span<float> falls = stackalloc float[Vector256<float>.Count];
        for (var i = 0; i < falls.Length; i++)
        {
            falls[i] = decays[i] > 0 ? (float)Decibel.FallPerStep(decays[i] * BlocksPerSecond) : 1;
        }

        _fallPerBlock = Vector256.Create<float>(falls);
        _floor = Vector256.Create(layer.Sustain is { } sustain ? (float)Decibel.ToFactor(sustain) : 0);
        _releasePerBlock = (float)Decibel.FallPerStep(layer.Release * BlocksPerSecond);
        _end = length / Block;
    }

    public readonly bool IsOver =>
        Vector256.LessThanAll(_level * _release, Vector256.Create(Silence)) && Vector256.EqualsAll(_rise, Vector256<float>.One);

    /// <summary>The levels at the end of the next block.</summary>
    public Vector256<float> Next()
    {
        if (++_block > _end)
        {
            _release *= _releasePerBlock;
        }

        // Who still rises does not fall yet.
        var hasRisen = Vector256.Equals(_rise, Vector256<float>.One);
        _level = Vector256.ConditionalSelect(hasRisen, Vector256.Max(_level * _fallPerBlock, _floor), _level);
        _rise = Vector256.Min(_rise + _risePerBlock, Vector256<float>.One);
        return _rise * _rise * (Vector256.Create(3f) - (2 * _rise)) * _level * _release;
    }
}
