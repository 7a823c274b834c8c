using R3;

namespace Brindlecourt;

/// <summary>Sends what explosions bring to the eraser gauge, and an eraser onto the board whenever the gauge is full.</summary>
public sealed class PuzzleOneColorEraserGaugePresenter : Behaviour
{
    private const float RetrySeconds = 0.2f;

    private readonly List<ToGoalParticlePlayer> _toGoalParticlePlayerList = [];
    private List<Vector2Int> _unableAppearOneColorEraserPositionList = [];
    private PuzzleStage _stage = null!;
    private PuzzleOneColorEraserGaugeObserver _observer = null!;
    private PuzzleOneColorEraserGaugeView _view = null!;
    private IDisposable? _valueSubscription;

    /// <summary>An eraser has landed on the board.</summary>
    public event Action? AppearedOneColorEraser;

    /// <summary>Whether nothing is on its way to the gauge or from it.</summary>
    public bool IsFinishIncrease => _toGoalParticlePlayerList.Count == 0 && !_observer.IsIncrease && _observer.IsUpdate;

    /// <param name="unableAppearOneColorEraserPositionList">Cells where no eraser may land.</param>
    public void Init(PuzzleStage stage, List<Vector2Int> unableAppearOneColorEraserPositionList)
    {
        _stage = stage;
        _unableAppearOneColorEraserPositionList = unableAppearOneColorEraserPositionList;
        _observer = Get<PuzzleOneColorEraserGaugeObserver>()!;
        _view = Get<PuzzleOneColorEraserGaugeView>()!;
        _valueSubscription = _observer.GaugeObservable.Subscribe(OnChangeGaugeValue);
        _observer.BecameMaxGauge += OnBecomeMaxGauge;
    }

    /// <summary>Bombs have exploded, and none sets off another one any more.</summary>
    public void OnOccurCombo(PuzzleBombComboCounter counter)
    {
        if (PuzzleComboIncreaseValue.Instance.IncreaseRateByStage > 0f)
        {
            PlayToGaugeParticles(counter);
        }

        if (counter.ComboCount >= 2)
        {
            _stage.Score.RecordCombo(counter.ComboCount);
            PuzzleProductionGenerator.Instance.ShowComboText(counter.ComboCount, counter.GetAverageBombPosition());
        }
    }

    protected override void OnDestroyed() => _valueSubscription?.Dispose();

    /// <summary>The larger a bomb, the more particles. Together they carry what the chain is worth.</summary>
    private void PlayToGaugeParticles(PuzzleBombComboCounter counter)
    {
        var startPositions = counter.BombTypeAndPositionDict
            .SelectMany(static entry => entry.Value.SelectMany(position => Enumerable.Repeat(position, (int)entry.Key + 1)))
            .ToList();
        var increaseValue = counter.GetGaugeIncreaseValue() / startPositions.Count;
        foreach (var position in startPositions)
        {
            var player = (ToGoalParticlePlayer)PuzzleProductionGenerator.Instance.PlayParticle(PuzzleParticleType.ToGaugeParticle, position);
            _toGoalParticlePlayerList.Add(player);
            player.Init(
                PuzzleAdjustValue.Instance.ToGaugePartilcleInfo,
                _view.GaugeImagePosition,
                () => OnArriveParticle(increaseValue),
                arrived => _toGoalParticlePlayerList.Remove(arrived));
        }
    }

    private void OnArriveParticle(float increaseValue)
    {
        _observer.Increase(increaseValue);
        PuzzleProductionGenerator.Instance.PlayParticle(PuzzleParticleType.ArrivedOneColorEraserGaugeParticle, _view.GaugeImagePosition);
        _view.PlayIncreaseAnimation();
    }

    private void OnChangeGaugeValue(float value) => _view.UpdateUI(value / PuzzleOneColorEraserGaugeObserver.GAUGE_MAX_VALUE);

    private void OnBecomeMaxGauge()
    {
        _view.PlayAccumulatedAnimation();
        AppearOneColorEraser(_observer.UpdateResume);
    }

    private void AppearOneColorEraser(Action callback)
    {
        var candidates = GetCandidates();
        if (candidates.Count == 0)
        {
            StartRoutine(this.DelayMethod(RetrySeconds, AppearOneColorEraser, callback));
            return;
        }

        var slot = GetTargetSlot(candidates);
        var eraser = PuzzlePieceGenerator.Instance.GetOneColorEraser();
        slot.Lock(PuzzleSlotLockType.AppearOneColorEraser);
        eraser.Object.Position = _view.GaugeImagePosition;

        var particle = PuzzleProductionGenerator.Instance.PlayParticle(PuzzleParticleType.OneColorEraserFlyParticle, eraser.Object.Position);
        var particleParent = particle.Object.Parent;
        particle.Object.SetParent(eraser.Object);
        eraser.PlayAppearAnimation(slot.Object.Position, () =>
        {
            particle.Object.SetParent(particleParent);
            Land(eraser, slot);
            callback();
            AppearedOneColorEraser?.Invoke();
        });
    }

    /// <summary>The cells with a plain piece that nobody asks for.</summary>
    private List<PuzzleSlot> GetCandidates() => _stage.SlotSet.GetSlotList(PuzzlePieceType.BasicPiece).FindAll(slot =>
        !slot.IsLocked && !_unableAppearOneColorEraserPositionList.Contains(slot.Position) && !PuzzlePieceFlyer.ExistGoal(slot));

    /// <summary>Some stages like their erasers near each other.</summary>
    private PuzzleSlot GetTargetSlot(List<PuzzleSlot> candidates)
    {
        if (ProbabilityCalculator.DetectFromPercent(_stage.Setting.OneColorEraserNeighborProbability))
        {
            foreach (var eraserSlot in _stage.SlotSet.GetSlotList(PuzzlePieceType.OneColorEraser).Shuffle())
            {
                var neighbors = candidates.FindAll(slot => Math.Abs(slot.Position.X - eraserSlot.Position.X) <= 1);
                if (neighbors.Count > 0)
                {
                    return neighbors.GetAtRandom();
                }
            }
        }

        return candidates.GetAtRandom();
    }

    private void Land(PuzzleOneColorEraser eraser, PuzzleSlot slot)
    {
        slot.UnlockFrom(PuzzleSlotLockType.AppearOneColorEraser);
        slot.ChangePiece(eraser);
        PuzzleProductionGenerator.Instance.PlayParticle(PuzzleParticleType.AppearOneColorEraserParticle, slot.Object.Position)
            .Object.SetParent(eraser.Object);
        _stage.Score.RecordCreatedOneColorEraser();
        _stage.StartFallingPieceDecision();
    }
}
