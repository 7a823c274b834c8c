using System.Diagnostics;
using Brindlecourt.Engine;

namespace Brindlecourt.Bench;

/// <summary>How long a player waits from the knock until the home is uncovered, in real time.</summary>
internal static class KnockToHome
{
    private const double GoalSeconds = 1;

    /// <summary>A first visit registers and downloads; a later one finds the data of the first.</summary>
    public static IEnumerable<Result> Measure()
    {
        using var game = new Session(Tour.UsualDay) { IsInRealTime = true };
        var visit = UserDataAccessorManager.ProfileDataAccessor.IsRegisteredUser ? "later" : "first";
        Session.SkipTo(lastStory: "");
        game.Do("wait TapToStart", "wait 1");

        var fades = new Stopwatch();
        SceneNavigator.Instance.ChangedState += state =>
            (state is SceneNavigator.TransitionState.BeginFadeOut or SceneNavigator.TransitionState.BeginFadeIn ? (Action)fades.Start : fades.Stop)();
        var whole = Stopwatch.StartNew();
        World.Find<TitleScreenTouchArea>()!.OnClicked!();
        game.RunUntil(static () => Scenes.CurrentName == SceneName.MyRoom && !SceneNavigator.Instance.IsTransition);

        var seconds = (whole.Elapsed - fades.Elapsed).TotalSeconds;
        yield return new Result(
            $"Knock to home, {visit} visit", $"{seconds:0.00} s", $"at most {GoalSeconds} s", seconds <= GoalSeconds, $"and {fades.Elapsed.TotalSeconds:0.00} s of fades");
    }
}
