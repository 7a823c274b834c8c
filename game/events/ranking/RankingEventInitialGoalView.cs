/*
 * Draws the goal window: the event's title and end, its goal and reward, and a bar with its
 * number. The presenter calls Show first, then PlayProgressAnimation, and at the goal
 * HideStartButton. Presses of the start button go out through StartButtonClicked.
 */
namespace Brindlecourt;

/// <summary>The goal of a ranking event, and the bar that leads to it.</summary>
public sealed class RankingEventInitialGoalView : RankingWindowView
{
    [FromTemplate] private Image _goalIcon = null!;
    [FromTemplate] private Image _progressBar = null!;
    [FromTemplate] private Label _progressText = null!;
    [FromTemplate] private Label _description = null!;
    [FromTemplate] private Button _startButton = null!;
    [FromTemplate] private SceneObject _reached = null!;
    [FromTemplate] private RankingEventImage _eventImage = null!;
    [FromTemplate] private RewardItemIcon _reward = null!;
    [FromTemplate] private float _progressAnimationDuration = 1f;
    [FromTemplate] private float _progressAnimationDelay = 0.5f;

    public Action? StartButtonClicked { get; set; }

    /// <summary>
    /// The delay counts too: 0.5 and 1 make 1.5 seconds, so the reward does not cover a bar that is
    /// still moving.
    /// </summary>
    public float ProgressAnimationSeconds => _progressAnimationDelay + _progressAnimationDuration;

    protected override void OnCreate()
    {
        base.OnCreate();
        _startButton.AddSafeClickEvent(() => StartButtonClicked?.Invoke());
    }

    public void Show(RankingEventMasterInfo eventMaster)
    {
        UpdateEvent(eventMaster.TitleKey, eventMaster.FinishedAt);
        _description.Text = StringMasterData.Get(eventMaster.GoalDescriptionKey);
        _eventImage.UpdateEventImage(eventMaster.Image);
        _goalIcon.Sprite = CommonSpriteProvider.Instance.GetRankingEventGoalIcon(eventMaster.GoalType);
        _reward.UpdateItem(RankingEventInitialGoalPresenter.RewardKey, eventMaster.InfiniteHeartSec, hideSingleItemCount: false);
    }

    /// <summary>The window ends where the button began.</summary>
    public void HideStartButton()
    {
        _startButton.Object.SetActive(false);
        // Takes the button's height less 20 from the parent: a button 100 high shortens it by 80.
        // Each call shortens it again.
        _startButton.Object.Parent!.Area!.Size -= new Vector2(0f, _startButton.Object.Area!.Size.Y - 20f);
    }

    /// <summary>The bar stops when it is full; the number ends at the score, also above the goal.</summary>
    public void PlayProgressAnimation(int goal, int current, int previous)
    {
        ShowScore(previous);
        // The end is capped at the goal but not below the start, so the bar does not run
        // backwards. With goal 50, 30 to 70 runs to 50 and then shows 70/50; 60 to 70 rests at 60
        // until the end.
        Object.ChangeValue(previous, Math.Max(previous, Math.Min(current, goal)), _progressAnimationDuration, ShowScore)
            .Delay(_progressAnimationDelay)
            .OnEnd(() => ShowScore(current));

        void ShowScore(float score)
        {
            // A goal of 0 gives a full bar at score 0 instead of a division by zero.
            _progressBar.Amount = score < goal ? score / goal : 1f;
            _progressText.Text = $"{(int)score}/{goal}";
            _reached.SetActive(score >= goal);
        }
    }
}
