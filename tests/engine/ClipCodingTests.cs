namespace Brindlecourt.Tests;

public class ClipCodingTests
{
    public static TheoryData<string, Func<int, double>, double> Sounds => new()
    {
        { "silence", _ => 0, 0.07 },
        { "soft tones", i => 3000 * Math.Sin(i * 0.03), 0.5 },
        { "the loudest there is", i => i / 50 % 2 == 0 ? 32767 : -32768, 0.9 },
        { "noise", i => (i * 2654435761L % 65536) - 32768, 1.2 },
    };

    [Theory]
    [MemberData(nameof(Sounds), DisableDiscoveryEnumeration = true)]
    public void A_clip_comes_back_as_it_was_and_takes_less_room(string name, Func<int, double> left, double share)
    {
        var samples = new short[2 * 5001];
        for (var i = 0; i < 5001; i++)
        {
            samples[2 * i] = (short)left(i);
            samples[(2 * i) + 1] = (short)left(i + 7);
        }

        var packed = ClipCoding.Pack(samples);
        var unpacked = new short[samples.Length];
        ClipCoding.Unpack(packed, unpacked);

        Assert.Equal(samples, unpacked);
        Assert.True(packed.Length < share * 2 * samples.Length, $"{name} takes {packed.Length} bytes");
        Assert.Throws<InvalidDataException>(() => ClipCoding.Unpack(packed.AsSpan(0, packed.Length / 3), unpacked));
    }
}
