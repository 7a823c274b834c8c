namespace Brindlecourt.Engine;

/// <summary>A sound in memory, ready to be played.</summary>
public sealed class SoundClip
{
    public const int SampleRate = 48000;

    private readonly short[] _samples = [];
    private readonly ClipDecoder? _decoder;

    /// <param name="address">How the game asks for it, like "BGM/Title".</param>
    /// <param name="samples">Left and right by turns.</param>
    public SoundClip(string address, short[] samples)
        : this(address, samples.Length / 2, decoder: null) => _samples = samples;

    private SoundClip(string address, int length, ClipDecoder? decoder) =>
        (Name, Length, _decoder) = (address[(address.IndexOf('/') + 1)..], length, decoder);

    /// <summary>The address without its kind: "Title".</summary>
    public string Name { get; }

    /// <summary>In samples of one channel.</summary>
    public int Length { get; }

    /// <summary>Unpacks all of it anew.</summary>
    public ReadOnlySpan<short> Samples
    {
        get
        {
            var samples = new short[2 * Length];
            CopyTo(0, samples, isLoop: false);
            return samples;
        }
    }

    /// <summary>A clip of what <see cref="ClipCoding"/> has packed.</summary>
    /// <exception cref="InvalidDataException">The file is damaged.</exception>
    public static SoundClip Open(string address, byte[] packed, int length, bool isLoop) =>
        new(address, length, new ClipDecoder(packed, length, isLoop));

    /// <summary>Before the beginning and after the end there is silence, or else the loop again.</summary>
    /// <param name="from">In samples of one channel.</param>
    internal void CopyTo(int from, Span<short> stereo, bool isLoop)
    {
        while (!stereo.IsEmpty)
        {
            var at = isLoop ? (from + Length) % Length : from;
            var stretch = stereo[..(at >= Length ? stereo.Length : Math.Min(stereo.Length, 2 * (at < 0 ? -at : Length - at)))];
            if (at < 0 || at >= Length)
            {
                stretch.Clear();
            }
            else if (_decoder is null)
            {
                _samples.AsSpan(2 * at, stretch.Length).CopyTo(stretch);
            }
            else
            {
                _decoder.CopyTo(at, stretch);
            }

            stereo = stereo[stretch.Length..];
            from += stretch.Length / 2;
        }
    }
}
