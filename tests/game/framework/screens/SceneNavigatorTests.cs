using static Brindlecourt.SceneNavigator.TransitionState;

namespace Brindlecourt.Tests;

public sealed class SceneNavigatorTests : IDisposable
{
    private readonly TestScene _scene = new();
    private readonly SceneNavigator _navigator = SceneNavigator.Instance;

    public void Dispose() => _scene.Dispose();

    [Fact]
    public void A_change_covers_the_screen_until_the_next_scene_is_ready()
    {
        var heard = new List<SceneNavigator.TransitionState>();
        _navigator.ChangedState += heard.Add;
        Scenes.Define("Kitchen", () => TestPresenter.Make());
        Scenes.Define("Cellar", () => Assert.Fail("It was asked for during a change."));
        _navigator.Change("Kitchen");
        _navigator.Change("Cellar");
        _scene.World.Run(2);
        Assert.Equal([BeginFadeOut, EndFadOut], heard);
        Assert.Equal(("Kitchen", "Kitchen", true), (SceneNavigator.CurrentSceneName, _navigator.NextSceneName, _navigator.IsTransition));
        Assert.True(IsCovered());

        _navigator.BeginFadeInIfNeeded(() => heard.Add(None));
        _scene.World.Run(1);
        Assert.Equal([BeginFadeOut, EndFadOut, BeginFadeIn, EndFadIn, None], heard);
        Assert.Equal((false, false), (_navigator.IsTransition, IsCovered()));

        var isCalled = false;
        _navigator.BeginFadeInIfNeeded(() => isCalled = true);
        Assert.True(isCalled);
    }

    [Fact]
    public void The_way_to_the_puzzle_and_back_has_a_cover_of_its_own()
    {
        Scenes.Define(SceneName.Puzzle, () => TestPresenter.Make());
        Scenes.Define(SceneName.MyRoom, () => TestPresenter.Make());
        Assert.Equal("CommonSceneFaderAnimator", CoverOnTheWayTo(SceneName.MyRoom));
        Assert.Equal("PuzzleSceneFaderAnimator", CoverOnTheWayTo(SceneName.Puzzle));
        Assert.Equal("PuzzleSceneFaderAnimator", CoverOnTheWayTo(SceneName.MyRoom));
        Assert.Equal(SceneName.Puzzle, SceneHistory.PreviousScene);
    }

    [Fact]
    public void A_scene_that_fails_to_start_still_shows_itself_and_the_way_to_the_title()
    {
        _scene.World.ExpectsErrors = true;
        Scenes.Define("Attic", () => TestPresenter.Make().Start = () => throw new InvalidOperationException("A board is loose."));
        Scenes.Define(SceneName.Title, () => TestPresenter.Make());
        _navigator.Change("Attic");
        _scene.World.Run(2);
        Assert.False(_navigator.IsTransition);

        _scene.PressBack();
        _scene.World.Run(2);
        Assert.Equal(SceneName.Title, SceneNavigator.CurrentSceneName);
    }

    [Fact]
    public void The_back_key_rests_after_each_press_and_during_changes()
    {
        _scene.PressBack();
        _scene.World.Run(0.2);
        _scene.PressBack();
        Assert.Equal(1, _scene.Presenter.BackCount);

        // A press that was ignored does not begin the rest anew.
        _scene.World.Run(0.1);
        _scene.PressBack();
        Assert.Equal(2, _scene.Presenter.BackCount);

        _scene.World.Run(1);
        using (new ConnectingScope())
        {
            _scene.PressBack();
        }

        _navigator.Change("Kitchen");
        _scene.PressBack();
        Assert.Equal(2, _scene.Presenter.BackCount);
    }

    private string CoverOnTheWayTo(string scene)
    {
        _navigator.Change(scene);
        _scene.World.Run(1);
        var cover = _navigator.Object.Children.Single(child => child.IsActive).Name;
        _navigator.BeginFadeInIfNeeded();
        _scene.World.Run(1);
        return cover;
    }

    private static bool IsCovered() => Pointer.IsOverCanvas(new(375f, 667f));
}
