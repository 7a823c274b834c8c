namespace Brindlecourt.Tests;

public sealed class BGMSwitcherTests : IDisposable
{
    private readonly TestSounds _sounds = new();
    private readonly SceneNavigator _navigator;
    private readonly BGMManager _music;

    public BGMSwitcherTests()
    {
        foreach (var scene in new[] { SceneName.LanguageSelect, SceneName.Title, SceneName.Puzzle, SceneName.MyRoom })
        {
            Scenes.Define(scene, static () => TestPresenter.Make().Start = static () => SceneNavigator.Instance.BeginFadeInIfNeeded());
        }

        _navigator = Templates.Make<SceneNavigator>("Prefab/Common/SceneNavigator");
        _navigator.Object.Keep();
        _music = SceneObjectUtility.CreateComponentObject<BGMManager>("BGMManager").Get<BGMManager>()!;
        SceneObjectUtility.CreateComponentObject<SEManager>("SEManager");
        PuzzleStageSettingUtility.Init();
        _sounds.World.Run(0.2);
    }

    public void Dispose() => _sounds.Dispose();

    [Fact]
    public void A_piece_that_two_scenes_share_plays_on()
    {
        Assert.Equal("Title", _music.CurrentBGMName);
        _sounds.World.Run(0.3);
        var position = _music.AudioPlayers[0].PlayedTime;
        GoTo(SceneName.Title, 0.4);
        Assert.Equal(position + 0.4f, _music.AudioPlayers[0].PlayedTime, 0.02f);
    }

    [Fact]
    public void The_puzzle_waits_with_its_music()
    {
        GoTo(SceneName.Puzzle, 1.6);
        Assert.True(_music.IsWaiting());

        _sounds.World.Run(1);
        Assert.True(_music.IsFading());
        _sounds.World.Run(2);
        Assert.StartsWith("PuzzleNormal", _music.CurrentBGMName);
    }

    [Fact]
    public void Music_that_waits_for_the_puzzle_stays_away_from_other_scenes()
    {
        GoTo(SceneName.Puzzle, 1.5);
        GoTo(SceneName.MyRoom, 5);
        Assert.True(_music.IsWaiting());
    }

    [Fact]
    public void A_scene_that_begins_with_a_silent_story_stays_silent()
    {
        GoTo(SceneName.MyRoom, 0.25);
        BGMSwitcher.Play("BGM/Hall");
        var level = _music.AudioPlayers[0].FadeRate;
        new StorySound().FadeOutBgm(1f);
        Assert.Equal(level, _music.AudioPlayers[0].FadeRate);

        _sounds.World.Run(3);
        Assert.True(_music.IsWaiting());
    }

    [Theory]
    [InlineData(false, 1f)]
    [InlineData(true, 0f)]
    public void Music_comes_forward_again_after_a_fanfare_unless_it_ends(bool isEnding, float level)
    {
        _music.StepBack();
        _sounds.World.Run(1);
        Assert.Equal(0.4f, _music.AudioPlayers[0].FadeRate);
        if (isEnding)
        {
            _music.FadeOut(0.5f, shouldFinish: false);
        }

        _sounds.World.Run(3);
        Assert.Equal(level, _music.AudioPlayers[0].FadeRate);
    }

    private void GoTo(string scene, double seconds)
    {
        _navigator.Change(scene);
        _sounds.World.Run(seconds);
    }
}
