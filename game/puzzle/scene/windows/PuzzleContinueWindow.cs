namespace Brindlecourt;

/// <summary>The stage is lost. For some coins it goes on, with more moves and perhaps a bomb.</summary>
public sealed class PuzzleContinueWindow : BaseWindow<PuzzleContinuePresenter, PuzzleContinueView>
{
    [FromTemplate] private PuzzleDifficultyLevelImage _dialogImage = null!;
    [FromTemplate] private PuzzleDifficultyLevelImage _headerImage = null!;

    private PuzzleGoalLights? _goalLights;

    /// <param name="continueCount">The continues made in this play before.</param>
    public void Init(
        PuzzleStage stage,
        int continueCount,
        Action continueAction,
        Action giveupAction,
        PuzzleGoalPresenter goalPresenter,
        bool existTimeLimitPiece)
    {
        var cost = PuzzleBalanceValue.GetContinueCost(continueCount);
        var handler = PuzzleModeHandlerLocator.Handler!;
        var showsAd = handler.CanShowRewardAdAtContinue(continueCount);
        Presenter.Init(stage.Score, cost, continueAction, giveupAction, showsAd);
        View.Init(stage.StageNo + handler.GetStageTriedNum() + continueCount, continueCount, goalPresenter, cost, existTimeLimitPiece, showsAd);
        View.Title = StringMasterData.Get(
            stage.TurnEndProcessorPlayer.TimeLimitPieceSet.HasExpired ? "UI_PUZZLE_FAILED_TITLE_CANDLE" : "UI_PUZZLE_FAILED_TITLE");
        handler.AddCosts(View.CostContainer, stage.Score);
        View.CostContainer.Object.SetActive(!View.CostContainer.IsEmpty);
        _goalLights = Templates.Make<PuzzleGoalLights>(PuzzleGoalLights.TemplatePath, stage.Object);
        _goalLights.Show(stage);
        _dialogImage.UpdateSprite(stage.Setting.DifficultyType);
        _headerImage.UpdateSprite(stage.Setting.DifficultyType);
        PuzzleHeaderAndFooterController.Instance.ShowResource(shouldShowStar: false);
        PuzzleUITamblin.Instance.ShowWhenContinue();

        // The player may not have noticed that the moves are used up, and still be swapping.
        InputGuard.Cover(Object, InputGuard.SurpriseSeconds);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _goalLights?.Object.Destroy();
    }
}
