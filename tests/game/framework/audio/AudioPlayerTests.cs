using static Brindlecourt.AudioPlayer.State;

namespace Brindlecourt.Tests;

public sealed class AudioPlayerTests : IDisposable
{
    private readonly TestSounds _sounds = new();
    private readonly SoundSource _source = World.Current.Mixer.CreateSource();
    private readonly List<string> _heard = [];
    private readonly AudioPlayer _player;

    public AudioPlayerTests() => _player = new AudioPlayer(_source);

    public void Dispose() => _sounds.Dispose();

    [Fact]
    public void A_sound_loads_plays_and_ends()
    {
        Play("SE/2");
        Assert.Equal((Loading, "SE/2", ""), (_player.CurrentState, _player.CurrentAudioKey, _player.CurrentAudioName));

        _sounds.World.Run(1);
        Assert.Equal((Playing, "2"), (_player.CurrentState, _player.CurrentAudioName));
        Assert.Equal(["loaded"], _heard);

        _sounds.World.Run(1.2);
        Assert.Equal((AudioPlayer.State.Wait, ""), (_player.CurrentState, _player.CurrentAudioKey));
        Assert.Equal(["loaded", "finished"], _heard);
    }

    [Fact]
    public void A_sound_that_is_stopped_or_replaced_ends_without_a_word()
    {
        Play("SE/2");
        _player.Stop();
        _sounds.World.Run(0.5);
        Assert.Empty(_heard);

        Play("SE/2");
        _sounds.World.Run(0.5);
        _player.Play("SE/3", 1f, 1f, 1f, isLoop: false);
        _sounds.World.Run(0.5);
        Assert.Equal(["loaded"], _heard);
        Assert.Equal("3", _player.CurrentAudioName);
    }

    [Fact]
    public void A_pause_holds_a_sound_that_is_still_loading()
    {
        _player.Pause();
        Play("SE/1");
        _player.Pause();
        _sounds.World.Run(3);
        Assert.Equal((Playing, 0f), (_player.CurrentState, _player.PlayedTime));

        _player.UnPause();
        _sounds.World.Run(0.5);
        Assert.InRange(_player.PlayedTime, 0.4f, 0.6f);
    }

    [Theory]
    [InlineData(0f, true, AudioPlayer.State.Wait, 0f, "finished faded")]
    [InlineData(0f, false, Playing, 0f, "faded")]
    [InlineData(0.5f, true, Playing, 0.2f, "faded")]
    public void A_fade_leads_to_a_share_of_the_level(float to, bool shouldFinish, AudioPlayer.State state, float level, string heard)
    {
        _player.Play("SE/5", 0.8f, 0.5f, 1f, isLoop: true, finishCallback: () => _heard.Add("finished"));
        _sounds.World.Run(0.1);
        _player.Fade(1f, 1f, to, shouldFinish, () => _heard.Add("faded"));
        _sounds.World.Run(0.5);
        Assert.Equal((Fading, ""), (_player.CurrentState, _player.CurrentAudioName));
        Assert.Equal(0.4f * (1f + to) / 2f, _source.Volume, 0.01f);

        _sounds.World.Run(0.6);
        Assert.Equal(state, _player.CurrentState);
        Assert.Equal(heard, string.Join(' ', _heard));
        if (state == Playing)
        {
            Assert.Equal(level, _source.Volume, 0.001f);
        }
    }

    // The notes of a streak, whose pitch rises by a tenth with each match.
    [Theory]
    [InlineData(1f, 0)]
    [InlineData(1.1f, 2)]
    [InlineData(1.2f, 4)]
    [InlineData(1.4f, 7)]
    [InlineData(1.6f, 9)]
    [InlineData(1.9f, 12)]
    [InlineData(3f, 19)]
    [InlineData(0.8f, -3)]
    public void Whatever_pitch_is_asked_for_a_G_becomes_a_note_of_the_house(float pitch, int semitones)
    {
        _player.Play("SE/1", 1f, 1f, pitch, isLoop: false);
        Assert.Equal(Math.Pow(2, semitones / 12.0), _source.Speed, 0.001);
    }

    [Fact]
    public void Without_a_sound_there_is_nothing_to_fade()
    {
        Play("SE/Missing");
        _sounds.World.Run(1);
        _player.Fade(1f, 1f, 0f, shouldFinish: true, () => _heard.Add("faded"));
        Assert.Equal(Loading, _player.CurrentState);
        Assert.Equal(["faded"], _heard);
    }

    private void Play(string address) =>
        _player.Play(address, 1f, 1f, 1f, isLoop: false, _ => _heard.Add("loaded"), () => _heard.Add("finished"));
}
