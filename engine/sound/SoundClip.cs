namespace Brindlecourt.Engine;

/// <summary>A sound in memory, ready to be played.</summary>
/// <param name="address">How the game asks for it, like "BGM/Title".</param>
/// <param name="samples">Left and right by turns.</param>
public sealed class SoundClip(string address, short[] samples)
{
    public const int SampleRate = 44100;

    /// <summary>The address without its kind: "Title".</summary>
    public string Name => address[(address.IndexOf('/') + 1)..];

    /// <summary>In samples of one channel.</summary>
    public int Length => samples.Length / 2;

    public ReadOnlySpan<short> Samples => samples;
}
