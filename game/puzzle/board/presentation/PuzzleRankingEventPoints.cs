namespace Brindlecourt;

/// <summary>The points that a play makes for a ranking event, shown on the board where they are made.</summary>
public sealed class PuzzleRankingEventPoints(RankingEventGoalType goalType)
{
    /// <summary>Points that follow each other within this time are shown as one number.</summary>
    private const float CollectSeconds = 0.2f;

    private int _count;
    private Vector2 _totalPosition;
    private Vector2? _eraserPosition;
    private float _remainSeconds;

    public void AddRankingEventGoalCount(RankingEventGoalType madeType, Vector2 position, int count)
    {
        if (madeType == goalType)
        {
            _totalPosition += position;
            _count += count;
            _remainSeconds = CollectSeconds;
        }
    }

    /// <summary>The points of the pieces that an eraser hits are shown where it fires.</summary>
    public void ShowAt(Vector2 eraserPosition)
    {
        if (goalType != RankingEventGoalType.Bomb)
        {
            _eraserPosition = eraserPosition;
        }
    }

    /// <summary>Where an eraser fired without any points, later points are not shown.</summary>
    public void ForgetPlace()
    {
        if (_remainSeconds <= 0f)
        {
            _eraserPosition = null;
        }
    }

    public void Advance(float seconds)
    {
        if (_remainSeconds > 0f)
        {
            _remainSeconds -= seconds;
            if (_remainSeconds <= 0f)
            {
                Show();
            }
        }
    }

    private void Show()
    {
        PuzzleProductionGenerator.Instance.PlayRankingEventScoreProduction(
            CommonSpriteProvider.Instance.GetRankingEventGoalIcon(goalType), _count, _eraserPosition ?? (_totalPosition / _count));
        (_count, _totalPosition, _eraserPosition) = (0, Vector2.Zero, null);
    }
}
