using System.Globalization;
using R3;

namespace Brindlecourt;

/// <summary>The counter of the moves left.</summary>
public sealed class PuzzleActionCountPresenter : Behaviour
{
    // Stages that nobody has tuned for this player give fewer moves.
    private const decimal ExtraStageRate = 0.9m;
    private const decimal DefaultStageRate = 0.8m;

    /// <summary>From here on the number warns.</summary>
    private const int FewMoves = 5;

    private static readonly Color WarningColor = Color.Parse("#D42E5C");

    [FromTemplate] private Label _text = null!;
    [FromTemplate] private Label _unit = null!;
    [FromTemplate] private Animator _animator = null!;

    private PuzzleActionCountLimitObserver _observer = null!;
    private IDisposable? _limitDisposable;
    private bool _isCelebrating;

    /// <summary>Raised for every count below 1.</summary>
    public event Action? BecameZero;

    /// <summary>The moves of the stage without any gift.</summary>
    public int InitialValue { get; private set; }

    public int CurrentValue => _observer.CurrentValue;

    public bool IsMoved => _observer.IsMoved;

    /// <inheritdoc cref="PuzzleActionCountLimitObserver.ConsumeSupportItemAction"/>
    public Action? ConsumeSupportItemAction
    {
        set => _observer.ConsumeSupportItemAction = value;
    }

    public void Init(int limit, PuzzleStage stage)
    {
        if (stage.Setting.DifficultyType == PuzzleDifficultyType.Normal)
        {
            var rate = PuzzleStageSettingUtility.IsExtraStage() ? ExtraStageRate
                : PuzzleStageSettingUtility.IsDefaultStage ? DefaultStageRate
                : 1m;
            limit = (int)Math.Round(limit * rate);
        }

        InitialValue = limit;
        _observer = Object.GetOrAdd<PuzzleActionCountLimitObserver>();
        _observer.Init(limit);
        _limitDisposable = _observer.LimitObservable.Subscribe(OnChangeLimit);
        stage.DoneSlotAction += OnDoneSlotAction;
        PuzzleIncreaseActionCountPiece.IncrementActionCountLimitAction = count => IncrementLimit(count);
    }

    /// <summary>Gives moves back, for all to see: while the header opens, they wait for it.</summary>
    /// <param name="callback">Runs when the player has them.</param>
    public void IncrementLimit(int count, Action? callback = null)
    {
        var add = (Action)(() => AddLimit(count)) + callback;
        if (PuzzleHeaderAndFooterController.Instance is { IsPlayingHeaderOpenAnimation: true } header)
        {
            header.FinishedHeaderOpenAnimation += add;
        }
        else
        {
            add();
        }
    }

    public void DecrementLimit()
    {
        _observer.DecrementLimit();
        _animator.Play(AnimationKey.COUNT_DOWN);
    }

    /// <summary>The stage is won: moves that are left are a gift now.</summary>
    public void Celebrate()
    {
        _isCelebrating = true;
        _text.Color = default;
    }

    protected override void OnDestroyed() => _limitDisposable?.Dispose();

    private void AddLimit(int count)
    {
        _observer.IncrementLimit(count);
        PuzzleProductionGenerator.Instance.PlayParticle(PuzzleParticleType.RecoveryActionCountLimitParticle, Object.Position);
        _animator.Play(AnimationKey.RECOVERY);
    }

    private void OnDoneSlotAction(bool isSubItem)
    {
        if (!isSubItem)
        {
            DecrementLimit();
        }
    }

    private void OnChangeLimit(int limit)
    {
        _text.Text = limit.ToString(CultureInfo.InvariantCulture);
        _unit.Text = StringMasterData.Get(limit == 1 ? "UI_PUZZLE_MOVE" : "UI_PUZZLE_MOVES");
        _text.Color = limit <= FewMoves && !_isCelebrating ? WarningColor : default;
        if (limit < 1)
        {
            BecameZero?.Invoke();
        }
    }
}
