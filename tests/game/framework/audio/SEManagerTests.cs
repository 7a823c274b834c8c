namespace Brindlecourt.Tests;

public sealed class SEManagerTests : IDisposable
{
    private readonly TestSounds _sounds = new();
    private readonly SEManager _effects = SceneObjectUtility.CreateComponentObject<SEManager>("SEManager").Get<SEManager>()!;

    public void Dispose() => _sounds.Dispose();

    [Theory]
    [InlineData(0, 0f)]
    [InlineData(2, 0.8f)]
    [InlineData(5, 0.9f)]
    [InlineData(12, 1f)]
    public void The_same_effect_again_is_softer_for_a_moment(int framesBetween, float level)
    {
        Play("SE/2");
        Play("SE/3");
        _sounds.World.Run((framesBetween + 1) / 60.0);
        Assert.Equal(framesBetween == 0 ? 0f : level, _effects.GetVolume("SE/2"), 0.001f);
        Assert.Equal(1f, _effects.GetVolume("SE/4"));
    }

    [Fact]
    public void The_eleventh_effect_takes_the_place_of_the_first()
    {
        var ended = new List<int>();
        for (var i = 1; i <= 11; i++)
        {
            var seconds = i;
            _effects.Play($"SE/{i + 1}", finishCallback: () => ended.Add(seconds));
        }

        _sounds.World.Run(15);
        Assert.Equal([2, 3, 4, 5, 6, 7, 8, 9, 10, 11], ended);
    }

    [Fact]
    public void Effects_follow_the_saved_volume_also_after_other_data_came_in()
    {
        var settings = UserDataAccessorManager.SettingDataAccessor;
        settings.ChangeVolume(isBGM: false, 0f);
        Play("SE/9");
        Play("SE/9");
        _sounds.World.Step();
        Assert.Equal((0f, 1f), (LevelOf("9"), _effects.GetVolume("SE/9")));

        var text = UserDataAccessorManager.GetUserDataJson()!;
        UserDataAccessorManager.SaveUserDataJson(text);
        UserDataAccessorManager.SettingDataAccessor.ChangeVolume(isBGM: false, 1f);
        Assert.Equal(1f, LevelOf("9"));
    }

    [Fact]
    public void A_kept_effect_begins_at_once()
    {
        _effects.PlayWithCache("SE/2");
        _sounds.World.Run(1);
        var hasBegun = false;
        _effects.PlayWithCache("SE/2", loadCallback: _ => hasBegun = true);
        Assert.True(hasBegun);

        _effects.ClearSpecificCache("SE/2");
        _sounds.World.Run(1);
        hasBegun = false;
        _effects.PlayWithCache("SE/2", loadCallback: _ => hasBegun = true);
        Assert.False(hasBegun);
    }

    private void Play(string address) => _effects.Play(address);

    private float LevelOf(string name) => _effects.AudioPlayers.First(player => player.CurrentAudioName == name).CurrentVolume;
}
