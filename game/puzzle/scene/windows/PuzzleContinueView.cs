namespace Brindlecourt;

/// <summary>The display of the continue window.</summary>
public sealed class PuzzleContinueView : WindowView
{
    [FromTemplate] private Label _titleText = null!;
    [FromTemplate] private Label _messageText = null!;
    [FromTemplate] private Button _giveupButton = null!;
    [FromTemplate] private Button _continueButton = null!;
    [FromTemplate] private Button _rewardAdButton = null!;
    [FromTemplate] private Label _continueButtonCostText = null!;
    [FromTemplate] private PuzzleRemainingGoalUISet _goalUISet = null!;
    [FromTemplate] private PuzzleContinueBonusItemUIView _bonusItemUIView = null!;

    /// <summary>What leaving costs, beside the button that leaves.</summary>
    [FromTemplate] private PuzzleGiveUpConfirmItemContainer _costContainer = null!;

    /// <summary>Why the stage is lost.</summary>
    public string Title
    {
        set => _titleText.Text = value;
    }

    public PuzzleGiveUpConfirmItemContainer CostContainer => _costContainer;

    public Button GiveupButton => _giveupButton;

    public Button ContinueButton => _continueButton;

    public Button RewardAdButton => _rewardAdButton;

    /// <param name="messageTurn">Which of the texts that take turns is shown.</param>
    /// <param name="continueCount">The continues made in this play before.</param>
    public void Init(int messageTurn, int continueCount, PuzzleGoalPresenter goalPresenter, int cost, bool existTimeLimitPiece, bool showAdButton)
    {
        _messageText.Text = StringMasterData.Format(
            StringMasterData.KeyInTurn("UI_PUZZLE_CONTINUE_MESSAGE_", messageTurn),
            PuzzleBalanceValue.GetContinueIncreaseActionCount(continueCount));
        _continueButtonCostText.Text = LocalizedText.NumberWithThousandSeparator(cost);
        _rewardAdButton.Object.SetActive(showAdButton);
        _goalUISet.Init(goalPresenter);
        _bonusItemUIView.Init(continueCount, existTimeLimitPiece);
    }
}
