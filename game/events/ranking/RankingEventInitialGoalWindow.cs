namespace Brindlecourt;

/// <summary>The goal that a player must reach to be part of the fair.</summary>
public sealed class RankingEventInitialGoalWindow : BaseWindow<RankingEventInitialGoalPresenter, RankingEventInitialGoalView>
{
    public const string TemplatePath = "Prefab/Ranking/RankingEventInitialGoalWindow";

    /// <summary>The player wants to play; the window has begun to close.</summary>
    public Action? OnPuzzleStarted { get; set; }

    public void Show()
    {
        Presenter.OnPuzzleStarted = () => OnPuzzleStarted?.Invoke();
        Presenter.Show();
    }
}
