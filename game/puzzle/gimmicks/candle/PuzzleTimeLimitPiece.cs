namespace Brindlecourt;

/// <summary>A candle. It matches like any piece of its colour, and has to before the turns that it shows have run out.</summary>
public sealed class PuzzleTimeLimitPiece : MatchingPuzzleGimmickPiece, IPuzzleGoalPiece
{
    private const string DECREMENT_SE = "SE/DecrementTimeLimitPiece";
    private const string EXPIRE_SE = "SE/ExpireTimeLimitPiece";

    // From these counts down it flickers, and then it shakes.
    private const int WarningLimit = 3;
    private const int DangerLimit = 1;

    /// <summary>Over ribbons and cobwebs, under which it burns on.</summary>
    private const int NumberOrder = 80;

    private static readonly Color WarningColor = Color.Parse("#FFB0A0");

    [FromTemplate] private SpriteRendererNo _timeLimitRenderer = null!;

    public int TimeLimit { get; private set; }

    private int IdleKey => TimeLimit switch
    {
        <= DangerLimit => AnimationKey.IDLE_DANGER,
        <= WarningLimit => AnimationKey.IDLE_WARNING,
        _ => AnimationKey.IDLE,
    };

    public override void ApplyInfo(PuzzlePieceInfo pieceInfo)
    {
        base.ApplyInfo(pieceInfo);
        SetTimeLimit(pieceInfo.EnduranceValue);
    }

    public override void UpdateSortingOrder(int additionalOrder)
    {
        base.UpdateSortingOrder(0);
        _timeLimitRenderer.ChangeSortingOrder(_spriteRenderer.SortingOrder + NumberOrder);
    }

    public override void UpdateSortingOrder(PuzzleSortingLayerType sortingLayerType, int additionalOrder)
    {
        base.UpdateSortingOrder(sortingLayerType, additionalOrder);
        _timeLimitRenderer.ChangeSortingOrder(_spriteRenderer.SortingOrder);
    }

    /// <summary>When it comes to rest, say after a fall, its count says which rest that is.</summary>
    public override void PlayLoopAnimation(int animationKey) =>
        base.PlayLoopAnimation(animationKey == AnimationKey.IDLE ? IdleKey : animationKey);

    public void IncrementTimeLimit(int value) => SetTimeLimit(TimeLimit + value);

    public void DecrementTimeLimit()
    {
        SetTimeLimit(TimeLimit - 1);
        SEManager.Instance?.Play(DECREMENT_SE);
        if (TimeLimit >= 1)
        {
            PlayAnimation(AnimationKey.COUNT_DOWN, PlayIdleAnimation, canStopAnimation: true);
        }
    }

    public void PlayExpireAnimation(Action callback)
    {
        SEManager.Instance?.Play(EXPIRE_SE);
        PlayAwaitedAnimation(AnimationKey.EXPIRE, PlayIdleAnimation + callback);
    }

    protected override void ChangeAlpha(float alpha)
    {
        base.ChangeAlpha(alpha);
        UpdateNumberColor();
    }

    private void SetTimeLimit(int timeLimit)
    {
        TimeLimit = Math.Clamp(timeLimit, 0, PuzzleBalanceValue.TIME_LIMIT_PIECE_MAX);
        _timeLimitRenderer.SetNo(TimeLimit);
        UpdateNumberColor();
        PlayIdleAnimation();
    }

    private void UpdateNumberColor() =>
        _timeLimitRenderer.ChangeColor((TimeLimit <= WarningLimit ? WarningColor : Color.White).WithAlpha(Alpha));
}
