/*
 * Checks that sound packed by ClipCoding comes back closely enough, both when read whole through
 * SoundClip and when played by a Mixer. The sounds are computed waves, so each test can compare
 * against the exact input or its known loudness. Samples alternate between left and right, which
 * is why arrays are twice as long as the clip's length in frames.
 */
namespace Brindlecourt.Tests;

public class ClipCodingTests
{
    /// <summary>
    /// Counted in frames. 140 waves on the left take 30,100 / 140 = 215 frames each, and 210 fit on
    /// the right, so the last frame leads smoothly into the first.
    /// </summary>
    private const int Length = 30_100;
    private const double Loudness = 8000;

    // Whole waves, so that it loops, and others on each side.
    private static readonly short[] Tones = [.. Enumerable.Range(0, 2 * Length)
        .Select(i => (short)(Loudness * Math.Cos(Math.Tau * (i % 2 == 0 ? 140 : 210) * (i / 2) / Length)))];

    [Fact]
    public void A_loop_comes_back_at_its_time_without_a_seam_and_takes_little_room()
    {
        var packed = ClipCoding.Pack(Tones, isLoop: true);
        var samples = SoundClip.Open("BGM/Tones", packed, Length, isLoop: true).Samples.ToArray();

        Assert.InRange(Tones.Zip(samples).Max(pair => Math.Abs(pair.First - pair.Second)), 0, 0.06 * Loudness);
        // Index 0 and ^2 are the first and the last sample of the left side. In the input they
        // differ by about 3, so 40 leaves room for coding errors but not for an audible jump.
        Assert.InRange(Math.Abs(samples[0] - samples[^2]), 0, 40);
        // An eighth of the raw size: 60,200 samples of 2 bytes are 120,400 bytes, so at most
        // 15,050.
        Assert.InRange(packed.Length, 0, Tones.Length * sizeof(short) / 8);
        // Data cut short must be refused on opening, not later while playing.
        Assert.Throws<InvalidDataException>(() => SoundClip.Open("BGM/Tones", packed[..^100], Length, isLoop: true));
    }

    [Fact]
    public void Music_that_is_longer_than_what_is_kept_of_it_sounds_alike_in_each_round()
    {
        // Two and a half seconds and 123 frames. The pitch rises throughout, so sound from a wrong
        // place in the clip would not match.
        var length = (5 * SoundClip.SampleRate / 2) + 123;
        short[] rising = [.. Enumerable.Range(0, 2 * length).Select(i => (short)(Loudness * Math.Sin(i / 2 * (0.03 + (i * 1e-7)))))];
        var mixer = new Mixer();
        var source = mixer.CreateSource();
        (source.Clip, source.IsLoop) = (SoundClip.Open("BGM/Rising", ClipCoding.Pack(rising, isLoop: true), length, isLoop: true), true);
        source.Play();

        // The buffer holds exactly one round, so the second Render begins at the clip's first
        // frame again. A loop that was off by some frames would show in the second comparison.
        var heard = new short[rising.Length];
        for (var round = 0; round < 2; round++)
        {
            mixer.Render(heard);

            // Without the ends, where the sound sets in and jumps.
            Assert.InRange(rising.Zip(heard).Skip(4000).SkipLast(4000).Max(pair => Math.Abs(pair.First - pair.Second)), 0, 0.1 * Loudness);
        }
    }

    [Fact]
    public void A_clip_is_unpacked_wherever_it_is_played()
    {
        var clip = SoundClip.Open("BGM/Tones", ClipCoding.Pack(Tones, isLoop: true), Length, isLoop: true);
        var mixer = new Mixer();
        var source = mixer.CreateSource();
        (source.Clip, source.IsLoop) = (clip, true);
        source.Play();
        source.Time = 0.5f;

        // Across the end and into the beginning.
        var heard = new short[2 * 480];
        // 40 blocks of 480 frames are 19,200 frames. A block spans more than two waves of the left
        // side, so each must contain a peak near the full loudness; silence or noise would leave
        // the range.
        for (var i = 0; i < 40; i++)
        {
            mixer.Render(heard);
            Assert.InRange(heard.Max() / Loudness, 0.5, 1.5);
        }
    }
}
