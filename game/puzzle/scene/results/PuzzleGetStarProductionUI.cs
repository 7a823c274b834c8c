/*
 * Shows the reward of a clear and leads the player out of it in steps. Show fills the labels and
 * plays the opening animation, after which BeginIdle lets a tap start FlyToHeader. The flights are
 * moved by OnUpdate, and when all have landed FinishFlights starts a timed wait that ends in
 * Finish, or a tap ends it early. The fields _isIdle and _autoTransition tell OnPointerClick which
 * step is current. Event scores are only displayed here, not added to any total.
 */
using System.Collections;
using System.Globalization;

namespace Brindlecourt;

/// <summary>The result of a clear: a star, coins, and what counts for events. A tap sends star and coins to the header.</summary>
public sealed class PuzzleGetStarProductionUI : Behaviour, IPointerClick
{
    private const string STAR_SE = "SE/Star";

    // The icon in the header jumps when it gets something.
    private const float ScaleOfArrival = 1.4f;
    private const float ArrivalSeconds = 0.24f;

    [FromTemplate] private Animator _animator = null!;
    [FromTemplate] private SceneObject _star = null!;
    [FromTemplate] private SceneObject _coin = null!;
    [FromTemplate] private Label _coinText = null!;
    [FromTemplate] private Label _goodJobMessage = null!;
    [FromTemplate] private PuzzleRankingScoreUI _rankingEventUI = null!;
    [FromTemplate] private PuzzleRankingScoreUI _extraRankingUI = null!;
    [FromTemplate] private PuzzleResultSeasonEventScoreUI _seasonEventScoreUI = null!;

    // They start where the two stand in the result.
    [FromTemplate] private Image _flyingStar = null!;
    [FromTemplate] private Image _flyingCoin = null!;

    /// <summary>
    /// Fly adds to this list and OnUpdate advances its entries. A flight that is not in it would
    /// neither move nor report its arrival.
    /// </summary>
    private readonly List<FlyingObjectInfo> _flights = [];
    /// <summary>
    /// Emptied by Finish when it is used, so it runs once for each Show.
    /// </summary>
    private Action? _callback;
    /// <summary>
    /// Null until the flights have landed. While it runs, a tap means skip the wait.
    /// </summary>
    private Routine? _autoTransition;
    /// <summary>
    /// True only between the end of the opening animation and the tap that starts the flights, so
    /// taps during either movement do nothing.
    /// </summary>
    private bool _isIdle;

    private static IPuzzleModeHandler Handler => PuzzleModeHandlerLocator.Handler!;

    /// <summary>Whether taps count.</summary>
    public bool Clickable { get; set; }

    /// <param name="callback">The player has seen everything.</param>
    public void Show(int stageNo, PuzzleScore score, Func<ExtraRankingGoalType, int> getExtraRankingScore, Action callback)
    {
        _callback = callback;
        PuzzleHeaderAndFooterController.Instance.ShowResource(shouldShowStar: true);
        _coinText.Text = PuzzleHeaderAndFooterController.Instance.ObtainCoin.ToString(CultureInfo.InvariantCulture);
        _goodJobMessage.Text = StringMasterData.Get(StringMasterData.KeyInTurn("UI_PUZZLE_CLEAR_MESSAGE_", stageNo));
        _flyingStar.Object.SetActive(false);
        _flyingCoin.Object.SetActive(false);
        if (!Handler.CanApplyStarAsClearReward())
        {
            // The coins take the star's place.
            var place = _star.Parent!;
            place.SetActive(false);
            // The offset from the coin to the star's place, applied to both coins so that the
            // flying one still starts where the shown one stands. With the place at x = -80 and
            // the coin at x = 120 it is -200, and the coin ends at -80.
            var way = place.LocalPosition - _coin.LocalPosition;
            _coin.LocalPosition += way;
            _flyingCoin.Object.LocalPosition += way;
        }

        ShowEventScores(score, getExtraRankingScore);
        // The idle step begins only when this animation calls back, so a tap before that finds
        // _isIdle false.
        StartRoutine(_animator.Play(AnimationKey.SHOW, BeginIdle));
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (!Clickable)
        {
            return;
        }

        // Checked before the idle state, because this wait comes after the flights, when _isIdle
        // is already false.
        if (_autoTransition is { IsRunning: true })
        {
            Finish();
        }
        else if (_isIdle)
        {
            FlyToHeader();
        }
    }

    protected override void OnUpdate()
    {
        for (var i = 0; i < _flights.Count; i++)
        {
            _flights[i].Update();
        }
    }

    private void ShowEventScores(PuzzleScore score, Func<ExtraRankingGoalType, int> getExtraRankingScore)
    {
        _seasonEventScoreUI.Object.SetActive(Handler.IsSeasonEventEnabled(out var points));
        _seasonEventScoreUI.Init(points);
        _rankingEventUI.Object.SetActive(Handler.IsRankingEventEnabled(out var rankingEvent));
        // The panel is already hidden when there is no event. The check keeps GoalType from being
        // read on null.
        if (rankingEvent != null)
        {
            _rankingEventUI.Init(
                CommonSpriteProvider.Instance.GetRankingEventGoalIcon(rankingEvent.GoalType), score.CalcEventScore(rankingEvent.GoalType));
        }

        _extraRankingUI.Object.SetActive(Handler.IsExtraRankingEventEnabled(out var extraRanking));
        if (extraRanking != null)
        {
            _extraRankingUI.Init(
                CommonSpriteProvider.Instance.GetExtraRankingEventGoalIcon(extraRanking.GoalType), getExtraRankingScore(extraRanking.GoalType));
        }
    }

    private void BeginIdle()
    {
        _isIdle = true;
        _animator.Play(AnimationKey.IDLE);
    }

    private void FlyToHeader()
    {
        // Cleared first, so that a second tap cannot launch the same flights again.
        _isIdle = false;
        _animator.Play(AnimationKey.HIDE);
        var header = PuzzleHeaderAndFooterController.Instance.ResourceHeader;
        var callbackSet = new CallbackSet(FinishFlights);
        // This extra callback stays open until both flights are registered, so the set cannot
        // complete between the two. When neither star nor coin is given, it is the only callback
        // and still leads to FinishFlights.
        var finishBeginning = callbackSet.GetCallback();
        if (Handler.CanApplyStarAsClearReward())
        {
            var callback = callbackSet.GetCallback();
            Fly(_flyingStar, _star, PuzzleAdjustValue.Instance.RewardStarInfo, header.StarIcon, () =>
            {
                // Only the star has a sound on arrival. The callback of the set must still be
                // called by hand in this wrapper.
                SEManager.Instance.Play(STAR_SE);
                callback();
            });
        }

        if (Handler.CanApplyCoinAsClearReward())
        {
            Fly(_flyingCoin, _coin, PuzzleAdjustValue.Instance.RewardCoinInfo, header.CoinIcon, callbackSet.GetCallback());
        }

        finishBeginning();
    }

    private void Fly(Image flying, SceneObject shown, FlyingObjectInfo setting, SceneObject icon, Action callback)
    {
        // The shown picture gives way to its flying twin in the same step, so the reward is not
        // seen twice.
        shown.SetActive(false);
        flying.Object.SetActive(true);
        // The setting belongs to PuzzleAdjustValue, so each flight keeps its target and progress
        // in a clone.
        var flight = setting.Clone();
        flight.Init(flying.Object, icon.Position, color => flying.Color = color, flying.Color, () =>
        {
            flying.Object.SetActive(false);
            icon.ScaleTo(ScaleOfArrival, ArrivalSeconds).With(Curve.ThereAndBack);
            PuzzleProductionGenerator.Instance.PlayParticle(PuzzleParticleType.ArrivedGoalUIParticle, icon.Position);
            callback();
        });
        _flights.Add(flight);
    }

    private void FinishFlights()
    {
        // The header is released only after the last arrival. The wait that follows includes the
        // count-up time, so the player can see the new amounts before the scene goes on.
        PuzzleHeaderAndFooterController.Instance.ResourceHeader.IsWaitingForFlight = false;
        _autoTransition = StartRoutine(AutoTransit());
    }

    private IEnumerator AutoTransit()
    {
        yield return Wait.Seconds(PuzzleAdjustValue.Instance.RewardCountUpTime + PuzzleAdjustValue.Instance.AutoTransitionDelay);
        Finish();
    }

    private void Finish()
    {
        // A tap may arrive before the wait is over, and without the stop the routine would reach
        // Finish again.
        _autoTransition?.Stop();
        // The field is emptied before the call, so a second Finish, even from within the callback,
        // finds null and does nothing.
        var callback = _callback;
        _callback = null;
        callback?.Invoke();
    }
}
