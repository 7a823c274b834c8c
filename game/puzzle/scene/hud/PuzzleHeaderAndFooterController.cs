namespace Brindlecourt;

/// <summary>
/// Lets the bars around the board come and go: moves and goals above it, tools below it, and what the player has in place of both.
/// </summary>
public sealed class PuzzleHeaderAndFooterController : SingletonBehaviour<PuzzleHeaderAndFooterController>
{
    [FromTemplate] private Animator _puzzleHeaderAnimator = null!;
    [FromTemplate] private Animator _puzzleFooterAnimator = null!;
    [FromTemplate] private PuzzleResourceHeader _resourceHeader = null!;
    [FromTemplate] private PuzzleObtainCoinPresenter _obtainCoinPresenter = null!;
    [FromTemplate] private PuzzleSeasonEventScore _seasonEventScore = null!;

    private Routine? _headerOpening;

    /// <summary>The goals and the moves are back, or something else has come up. Every subscriber hears it once.</summary>
    public event Action? FinishedHeaderOpenAnimation;

    /// <summary>From <see cref="HideResource"/> until the goals and the moves are back.</summary>
    public bool IsPlayingHeaderOpenAnimation { get; private set; }

    public PuzzleResourceHeader ResourceHeader => _resourceHeader;

    /// <summary>The coins of this stage so far.</summary>
    public int ObtainCoin => _obtainCoinPresenter.CurrentValue;

    /// <summary>Where flying coins are counted.</summary>
    public Vector2 ObtainCoinHeaderPosition => _obtainCoinPresenter.IconPosition;

    public override void Init()
    {
        base.Init();
        _resourceHeader.Object.SetActive(false);
        _obtainCoinPresenter.Init();
        _obtainCoinPresenter.Object.SetActive(false);
        _seasonEventScore.Hide();
    }

    public void ShowObtainCoin() => _obtainCoinPresenter.Object.SetActive(true);

    public void IncrementObtainCoin() => IncrementObtainCoin(1);

    public void IncrementObtainCoin(int value) => _obtainCoinPresenter.Increment(value);

    /// <summary>Shows what the player has in place of the goals and the tools.</summary>
    public void ShowResource(bool shouldShowStar)
    {
        _resourceHeader.Object.SetActive(true);
        _resourceHeader.Star.Object.SetActive(shouldShowStar);
        PuzzleModeHandlerLocator.Handler?.UpdateResourceHeader(_resourceHeader);
        HideHeader();
        HideFooter();
        _resourceHeader.Show();
    }

    public void HideResource()
    {
        FinishHeaderOpenAnimation();
        IsPlayingHeaderOpenAnimation = true;
        _headerOpening = StartRoutine(_puzzleHeaderAnimator.Play(AnimationKey.OPEN, FinishHeaderOpenAnimation));
        ShowFooter();
        _resourceHeader.Hide();
    }

    // A bar that has gone already stays away, and one that is there stays where it is.
    public void ShowHeader() => PlayHeader(AnimationKey.OPEN);

    public void HideHeader() => PlayHeader(AnimationKey.CLOSE);

    public void ShowFooter() => _puzzleFooterAnimator.Continue(AnimationKey.OPEN);

    public void HideFooter() => _puzzleFooterAnimator.Continue(AnimationKey.CLOSE);

    /// <summary>The footer makes room for the tool in hand.</summary>
    public void ShowUsingSubItemView() => _puzzleFooterAnimator.Continue(AnimationKey.SHOW_USING_SUB_ITEM_VIEW);

    public void HideUsingSubItemView() => _puzzleFooterAnimator.Continue(AnimationKey.HIDE_USING_SUB_ITEM_VIEW);

    public void ShowSeasonEventPoint(int score, int difficulty, int triedNum) => _seasonEventScore.Show(score, difficulty, triedNum);

    public void HideSeasonEventPoint() => _seasonEventScore.Hide();

    private void PlayHeader(int animationKey)
    {
        FinishHeaderOpenAnimation();
        _puzzleHeaderAnimator.Continue(animationKey);
    }

    private void FinishHeaderOpenAnimation()
    {
        _headerOpening?.Stop();
        _headerOpening = null;
        IsPlayingHeaderOpenAnimation = false;
        var finished = FinishedHeaderOpenAnimation;
        FinishedHeaderOpenAnimation = null;
        finished?.Invoke();
    }
}
