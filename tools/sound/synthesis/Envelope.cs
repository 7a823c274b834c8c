namespace Brindlecourt.Sound;

/// <summary>The rise and fall of one partial or noise, in steps of a block.</summary>
internal struct Envelope
{
    public const int Block = 32;

    private const float Silence = 3e-5f;

    private readonly float _attack;
    private readonly float _fallPerBlock;
    private readonly float _floor;
    private readonly float _releasePerBlock;
    private readonly int _end;
    private float _level = 1;
    private float _release = 1;
    private int _block;

    public Envelope(Layer layer, double attack, double decay, int length)
    {
        const double BlocksPerSecond = (double)Recording.Rate / Block;
        _attack = (float)(attack * BlocksPerSecond);
        _fallPerBlock = decay > 0 ? (float)Decibel.FallPerStep(decay * BlocksPerSecond) : 1;
        _floor = layer.Sustain is { } sustain ? (float)Decibel.ToFactor(sustain) : 0;
        _releasePerBlock = (float)Decibel.FallPerStep(layer.Release * BlocksPerSecond);
        _end = length / Block;
    }

    public readonly bool IsOver => _block > _attack && _level * _release < Silence;

    /// <summary>The level at the end of the next block.</summary>
    public float Next()
    {
        _block++;
        if (_block > _end)
        {
            _release *= _releasePerBlock;
        }

        if (_block < _attack)
        {
            return _release * (0.5f - (0.5f * MathF.Cos(MathF.PI * _block / _attack)));
        }

        var level = _level;
        _level = MathF.Max(_level * _fallPerBlock, _floor);
        return _release * level;
    }
}
