namespace Brindlecourt.Sound;

/// <summary>Gives back every sample after a while.</summary>
internal sealed class Delay(int samples)
{
    private readonly float[] _ring = new float[samples];
    private int _position;

    public float Oldest => _ring[_position];

    public void Put(float sample)
    {
        _ring[_position] = sample;
        _position = _position + 1 == _ring.Length ? 0 : _position + 1;
    }

    /// <summary>Passes all frequencies equally and smears them in time.</summary>
    public float AllPass(float sample)
    {
        var oldest = Oldest;
        var kept = sample + (0.6f * oldest);
        Put(kept);
        return oldest - (0.6f * kept);
    }
}
