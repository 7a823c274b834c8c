namespace Brindlecourt.Engine;

/// <summary>A sound in memory, ready to be played.</summary>
/// <param name="address">How the game asks for it, like "BGM/Title".</param>
/// <param name="samples">Left and right by turns.</param>
public sealed class SoundClip(string address, short[] samples)
{
    public const int SampleRate = 48000;

    private ClipDecoder? _decoder;

    /// <summary>The address without its kind: "Title".</summary>
    public string Name => address[(address.IndexOf('/') + 1)..];

    /// <summary>In samples of one channel.</summary>
    public int Length => samples.Length / 2;

    public ReadOnlySpan<short> Samples => Read(0, Length);

    /// <summary>A clip of what <see cref="ClipCoding"/> has packed.</summary>
    /// <exception cref="InvalidDataException">The file is damaged.</exception>
    public static SoundClip Open(string address, byte[] packed, int length, bool isLoop)
    {
        var samples = new short[2 * length];
        return new SoundClip(address, samples) { _decoder = new ClipDecoder(packed, samples, isLoop) };
    }

    /// <summary>All samples, of which only this stretch is sure to be unpacked.</summary>
    internal ReadOnlySpan<short> Read(int from, int to)
    {
        _decoder?.Unpack(from, to);
        return samples;
    }
}
