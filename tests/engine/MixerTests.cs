/*
 * Plays generated tones through a Mixer and checks the positions, states and samples that come
 * out. The constructor takes one source from the mixer, and xunit builds a new instance for each
 * test case, so no playback state is carried over. Sound moves on when Run renders or skips the
 * given seconds, or in a direct Render, and a change made to the source shows in what is rendered
 * next.
 */
namespace Brindlecourt.Tests;

public class MixerTests
{
    private const int Rate = SoundClip.SampleRate;

    private readonly Mixer _mixer = new();
    private readonly SoundSource _source;

    public MixerTests() => _source = _mixer.CreateSource();

    [Theory]
    [InlineData(1f, false, 0.5, 0.5f)]
    [InlineData(2f, false, 0.3, 0.6f)]
    [InlineData(5f, false, 0.3, 0f)]        // has ended
    [InlineData(1f, true, 2.25, 0.25f)]
    [InlineData(0f, true, 0.5, 0f)]
    public void A_clip_moves_on_by_its_speed_with_and_without_a_device(float speed, bool isLoop, double seconds, float time)
    {
        // Both ways of passing time must reach the same position. The source is reused, so the
        // clip, speed and loop are set again and Play starts from zero.
        foreach (var hasDevice in new[] { true, false })
        {
            _source.Clip = Sine(seconds: 1);
            (_source.Speed, _source.IsLoop) = (speed, isLoop);
            _source.Play();
            Run(seconds, hasDevice);

            Assert.Equal(time, _source.Time, 0.001f);
            // An ended clip is back at 0 and no longer plays, while speed 0 also stays at 0 but
            // goes on playing, so the time alone cannot tell them apart.
            Assert.Equal(time > 0 || speed == 0, _source.IsPlaying);
        }
    }

    [Fact]
    public void A_paused_sound_waits_and_a_mute_one_goes_on()
    {
        _source.Clip = Sine(seconds: 1);
        _source.Play();
        Run(0.2);
        _source.Pause();
        Run(3);
        Assert.Equal((false, true), (_source.IsPlaying, _source.IsPaused));
        Assert.Equal(0.2f, _source.Time, 0.01f);

        _source.UnPause();
        _source.Volume = 0;
        Run(0.3);
        Assert.True(_source.IsPlaying);
        Assert.Equal(0.5f, _source.Time, 0.01f);

        _source.Clip = null;
        Assert.Equal((false, 0f), (_source.IsPlaying, _source.Time));
    }

    /// <summary>
    /// The seek goes to 0.5025 s, which is 50.25 periods of 100 Hz and so a peak like the place it
    /// leaves.
    /// </summary>
    public static TheoryData<string, Action<SoundSource>> Changes => new()
    {
        { "stop", source => source.Clip = null },
        { "pause", source => source.Pause() },
        { "seek", source => source.Time = 0.5025f },
        { "start again", source => source.Play() },
        { "another clip", source => { source.Clip = Sine(seconds: 2); source.Play(); } },
        { "mute", source => source.Volume = 0 },
    };

    [Theory]
    [MemberData(nameof(Changes), DisableDiscoveryEnumeration = true)]
    public void Nothing_that_the_game_does_clicks(string change, Action<SoundSource> make)
    {
        _source.Clip = Sine(seconds: 1);
        _source.Play();
        var heard = Run(0.1025).ToList();        // the sine stands at its peak
        make(_source);
        // Joining both runs puts the moment of change inside the series, so a cut from the peak to
        // silence would show as a step of about 16384.
        heard.AddRange(Run(0.1));

        // A sine of 100 Hz at half the scale moves by 233 at most, and a ramp adds its own slope.
        var step = heard.Zip(heard.Skip(1), (one, next) => Math.Abs(next - one)).Max();
        Assert.True(step < 400, $"{change}: a step of {step}");
    }

    [Theory]
    [InlineData(true, 0.2, true)]
    [InlineData(true, 0.5, false)]
    [InlineData(false, 0.01, false)]
    public void Music_fades_under_the_next_piece_and_an_effect_makes_way(bool isLoop, double seconds, bool isHeard)
    {
        (_source.Clip, _source.IsLoop) = (Sine(seconds: 1), isLoop);
        _source.Play();
        Run(0.1);
        // The next piece is all zeros, so whatever is still heard belongs to the old clip.
        _source.Clip = new SoundClip("BGM/Silence", new short[2 * Rate]);
        _source.Play();
        Run(seconds);
        // 0.01 s is one whole period of the sine, so the maximum holds a peak wherever the run
        // begins.
        Assert.Equal(isHeard, Run(0.01).Max() > 1000);
    }

    [Fact]
    public void Many_loud_sounds_stay_under_minus_one_decibel_and_a_soft_one_stays_as_it_is()
    {
        _source.Clip = Sine(seconds: 1);
        _source.Play();
        var soft = Run(0.1);
        // Index 2 * 2400 is the left value of frame 2400 in the interleaved clip. Run has already
        // dropped the right values, so both sides name the same frame.
        Assert.Equal(_source.Clip.Samples[2 * 480 * 5], soft[480 * 5]);
        Assert.Equal(16384, soft.Max(), 2.0);

        for (var i = 0; i < 10; i++)
        {
            var source = _mixer.CreateSource();
            source.Clip = _source.Clip;
            source.Play();
        }

        // Eleven sines in step add up to 11 * 16384, about 5.5 times full scale. Minus one decibel
        // is a factor of 0.891, and the lower bound fails a mixer that turns the sum down too far.
        Assert.InRange(Run(0.5).Max(), 0.8 * 32768, 0.892 * 32768);
    }

    [Fact]
    public void Rendering_allocates_nothing()
    {
        _source.Clip = Sine(seconds: 1);
        _source.IsLoop = true;
        _source.Play();
        var buffer = new short[2048];
        // One rendering ahead of the measurement keeps one-time work of the first call out of the
        // count.
        _mixer.Render(buffer);
        Assert.Equal(0, TestWorld.MeasureBytes(() =>
        {
            for (var i = 0; i < 100; i++)
            {
                _mixer.Render(buffer);
            }
        }));
    }

    /// <summary>What is heard on the left.</summary>
    private short[] Run(double seconds, bool hasDevice = true)
    {
        if (!hasDevice)
        {
            _mixer.Advance(seconds);
            return [];
        }

        // The cast comes before the doubling, so the buffer holds whole pairs of left and right.
        var stereo = new short[(int)(seconds * Rate) * 2];
        _mixer.Render(stereo);
        return [.. stereo.Where((_, index) => index % 2 == 0)];
    }

    private static SoundClip Sine(double seconds) => new("SE/Sine", [.. Enumerable.Range(0, (int)(seconds * Rate))
        .Select(i => (short)(16384 * Math.Sin(Math.Tau * 100 * i / Rate)))
        .SelectMany(sample => new[] { sample, sample })]);
}
