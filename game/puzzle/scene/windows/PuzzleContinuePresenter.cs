/*
 * Settles what follows a lost stage: going on for coins, going on for a watched video, or giving
 * up. Init stores the two callbacks and the price and wires the buttons, so it has to run before a
 * press can be handled. Both ways of going on close through Leave and then run the continue
 * callback. Withdraw also closes through Leave but runs neither callback, while Giveup closes by
 * itself and runs the other one.
 */
namespace Brindlecourt;

/// <summary>Takes the player's answer once: going on is paid for once, and giving up costs no coins.</summary>
public sealed class PuzzleContinuePresenter : VideoOfferPresenter
{
    [FromTemplate] private PuzzleContinueView _view = null!;

    private PuzzleScore _puzzleScore = null!;
    private Action _continueAction = null!;
    private Action _giveupAction = null!;
    private int _cost;
    /// <summary>
    /// Stays false while the shop is opened or the butler speaks up, so the next press is still
    /// taken.
    /// </summary>
    private bool _hasAnswered;

    protected override string Timing => "puzzle_retry";

    private static CurrencyDataAccessor Currency => UserDataAccessorManager.CurrencyDataAccessor;

    public void Init(PuzzleScore puzzleScore, int cost, Action continueAction, Action giveupAction, bool showsAd)
    {
        (_puzzleScore, _cost, _continueAction, _giveupAction) = (puzzleScore, cost, continueAction, giveupAction);
        _view.ContinueButton.AddSafeClickEvent(Continue);
        _view.GiveupButton.AddSafeClickEvent(Giveup);
        _view.RewardAdButton.AddSafeClickEvent(PlayRewardAd);
        if (showsAd)
        {
            AnalyticsManager.Instance.SendRewardAdButtonEvent(Timing);
        }
    }

    /// <summary>There is nothing to ask any more. A film that still runs continues nothing.</summary>
    public void Withdraw()
    {
        if (!_hasAnswered)
        {
            Leave();
        }
    }

    protected override void OnDeclined() => Giveup();

    protected override void OnWatched()
    {
        UserDataAccessorManager.VideoRewardDataAccessor.ViewHistoryAtPuzzleRetry.AddCount(ServerTime.UnixTimeNow);
        Leave();
        _continueAction();
    }

    private void Continue()
    {
        if (_hasAnswered)
        {
            return;
        }

        // Too few coins leave the question open: the shop is pushed on top, nothing is consumed,
        // and the player can press again afterwards.
        if (!Currency.CanConsume(CurrencyType.ChargesCoin, _cost))
        {
            PushCanvasTemplate<ShopWindow>(ShopWindow.TemplatePath).Show();
            return;
        }

        Currency.Consume(CurrencyType.ChargesCoin, _cost);
        AnalyticsManager.Instance.SendUseResourceEvent("COIN", _cost, AnalyticsManager.RESOURCE_EVENT_TIMING_PUZZLE_CONTINUE);
        Leave();
        _continueAction();
    }

    /// <summary>
    /// Puts the stage's surroundings back for further play, music included, and marks the question
    /// as answered. Giveup does not come through here, so it does not resume the music.
    /// </summary>
    private void Leave()
    {
        _hasAnswered = true;
        PuzzleHeaderAndFooterController.Instance.HideResource();
        PuzzleUITamblin.Instance.Hide();
        BGMManager.Instance.UnPause();
        BGMManager.Instance.FadeIn(AudioSetting.Entity.PuzzleContinueBGMFadeInDuration);
        RemoveFromStack();
    }

    /// <summary>
    /// The answered check comes first, so a late press does not bring up the butler's words.
    /// </summary>
    private void Giveup()
    {
        // The first time, the butler may have something to say about it.
        if (_hasAnswered || PuzzleUITamblin.Instance.ShowPopUpIfNeeded(_puzzleScore))
        {
            return;
        }

        _hasAnswered = true;
        PuzzleUITamblin.Instance.HidePopUp();
        RemoveFromStack();
        _giveupAction();
    }
}
