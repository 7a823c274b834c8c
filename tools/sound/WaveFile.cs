/*
 * Writes a 44-byte header for 16-bit stereo PCM and then the samples, which must alternate between
 * left and right.
 */
namespace Brindlecourt.Sound;

/// <summary>Writes a recording in the form that every player and editor opens.</summary>
internal static class WaveFile
{
    public static void Write(string path, ReadOnlySpan<short> samples)
    {
        using var writer = new BinaryWriter(File.Create(path));
        writer.Write("RIFF"u8);
        // This size leaves out the first eight bytes, hence 36 and not 44, plus two bytes per
        // sample.
        writer.Write(36 + (samples.Length * 2));
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)2);
        writer.Write(Recording.Rate);
        writer.Write(Recording.Rate * 4);
        writer.Write((short)4);
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(samples.Length * 2);
        foreach (var sample in samples)
        {
            writer.Write(sample);
        }
    }
}
