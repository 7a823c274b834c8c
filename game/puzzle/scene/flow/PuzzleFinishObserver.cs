using System.Collections;

namespace Brindlecourt;

/// <summary>
/// Decides how the stage ends, but only once the board has settled: what still falls, explodes or flies may clear it or bring
/// moves back.
/// </summary>
public sealed class PuzzleFinishObserver : Behaviour, IPuzzleFinishObserver
{
    private const string FAILURE_SE = "SE/PuzzleFailure";

    /// <summary>Nothing on the board takes longer, unless it is stuck.</summary>
    private const float LongestWait = 10f;

    private const PuzzleInterlude OpenWindows = PuzzleInterlude.Retire | PuzzleInterlude.Continue | PuzzleInterlude.Purchase;

    [FromTemplate] private PuzzleActionCountPresenter _actionCountPresenter = null!;
    [FromTemplate] private PuzzleOneColorEraserGaugePresenter _oneColorEraserGaugePresenter = null!;
    [FromTemplate] private PuzzleClearProducer _clearProducer = null!;

    private PuzzleStage _stage = null!;
    private PuzzleOperability _operability = null!;
    private Action<PuzzlePresenter.State> _changeStateAction = null!;
    private Action _failureAction = null!;
    private Routine? _failureWait;
    private bool _isIgnoreActionCount;
    private float _gaugeSeconds;

    public PuzzleOneColorEraserGaugePresenter OneColorEraserGaugePresenter => _oneColorEraserGaugePresenter;

    /// <summary>The turn ends only when the eraser gauge has taken everything in. A gauge that never does must not stop the play.</summary>
    public bool IsFinishIncreaseOneColorEraserGauge =>
        _oneColorEraserGaugePresenter.IsFinishIncrease || _gaugeSeconds > LongestWait;

    private static RunValues ThisRun => RunState.Of<RunValues>();

    /// <param name="changeStateAction">Hears how the stage stands.</param>
    /// <param name="failureAction">The stage is lost.</param>
    public void Init(
        PuzzleStage stage, PuzzleOperability operability, Action<PuzzlePresenter.State> changeStateAction, Action failureAction)
    {
        (_stage, _operability, _changeStateAction, _failureAction) = (stage, operability, changeStateAction, failureAction);
        _oneColorEraserGaugePresenter.Init(stage, stage.Setting.PieceSpawnSetting.UnableAppearOneColorEraserPositionList);
        stage.OccurredCombo += _oneColorEraserGaugePresenter.OnOccurCombo;
        _clearProducer.Init(stage);
        IsEnabled = true;
        if (ThisRun.ClearCountSum + 1 >= RemoteConfig.AD_INTERSTITIAL_PUZZLE_STAGE_CYCLE)
        {
            AdManager.Instance.InterstitialAd?.PreloadIfNeeded();
        }
    }

    /// <summary>No move is left.</summary>
    public void FailureIfNeeded() => FailureIfNeeded(isIgnoreActionCount: false);

    public void FailureIfNeeded(bool isIgnoreActionCount)
    {
        if (PuzzlePresenter.IsGiveUp || _isIgnoreActionCount)
        {
            return;
        }

        _isIgnoreActionCount = isIgnoreActionCount;
        if (_failureWait == null)
        {
            _changeStateAction(PuzzlePresenter.State.Failed);
            _failureWait = StartRoutine(WaitUntilSettled(Failure));
        }
    }

    /// <summary>All goals are met.</summary>
    public void Clear()
    {
        if (PuzzlePresenter.IsGiveUp)
        {
            return;
        }

        _changeStateAction(PuzzlePresenter.State.Cleared);
        PuzzleTutorialPresenter.ResetContinuousFailureCount();
        _clearProducer.Object.SetActive(true);
        StartRoutine(WaitUntilSettled(BeginClearProduction));
    }

    /// <summary>The program ends. A stage that is cleared pays, however far the celebration has come.</summary>
    public void PayIfCleared()
    {
        if (_clearProducer.Object.IsActiveItself)
        {
            _clearProducer.Pay();
        }
    }

    /// <summary>The player has left: nothing is decided any more.</summary>
    public void GiveUp() => StopAllRoutines();

    protected override void OnUpdate() =>
        _gaugeSeconds = _oneColorEraserGaugePresenter.IsFinishIncrease ? 0f : _gaugeSeconds + Time.Delta;

    /// <summary>The limit counts what the board does. It stands still while the player is asked something.</summary>
    private IEnumerator WaitUntilSettled(Action onSettled)
    {
        var waited = 0f;
        do
        {
            yield return null;
            waited += IsInterrupted() ? 0f : Time.Delta;
        }
        while (IsInterrupted() || (waited <= LongestWait && !(_oneColorEraserGaugePresenter.IsFinishIncrease && _stage.IsAtRest)));
        onSettled();
    }

    private bool IsInterrupted() => _operability.IsIn(OpenWindows) || SceneNavigator.Instance is { IsTransition: true };

    private void Failure()
    {
        var isForced = _isIgnoreActionCount;
        _isIgnoreActionCount = false;
        _failureWait = null;
        if (_clearProducer.Object.IsActiveItself)
        {
            _changeStateAction(PuzzlePresenter.State.Cleared);
        }
        else if (isForced || _actionCountPresenter.CurrentValue < 1)
        {
            SEManager.Instance.Play(FAILURE_SE);
            _failureAction();
        }
        else
        {
            _changeStateAction(PuzzlePresenter.State.Playing);
        }
    }

    private void BeginClearProduction()
    {
        // What explodes from now on brings coins, not erasers.
        _stage.OccurredCombo -= _oneColorEraserGaugePresenter.OnOccurCombo;
        _clearProducer.Begin(_stage.Score, FinishClearProduction);
    }

    private void FinishClearProduction()
    {
        ShowInterstitialAdIfNeeded();
        SceneNavigator.Instance.Change(SceneName.MyRoom);
    }

    private static void ShowInterstitialAdIfNeeded()
    {
        ThisRun.ClearCountSum++;
        if (ThisRun.ClearCountSum >= RemoteConfig.AD_INTERSTITIAL_PUZZLE_STAGE_CYCLE
            && AdManager.Instance is { IsInitialized: true, InterstitialAd: { } interstitialAd })
        {
            ThisRun.ClearCountSum = 0;
            interstitialAd.Show();
        }
    }

    private sealed class RunValues
    {
        // Cleared stages since the last advertisement.
        public int ClearCountSum { get; set; }
    }
}
