using R3;

namespace Brindlecourt;

/// <summary>The moves that the player has left.</summary>
public sealed class PuzzleActionCountLimitObserver : Behaviour
{
    private readonly ReactiveProperty<int> _limitProperty = new(0);

    /// <summary>Hands a new subscriber the current value at once, then each change.</summary>
    public Observable<int> LimitObservable => _limitProperty;

    public int CurrentValue => _limitProperty.Value;

    /// <summary>Whether the player has made a move that counted. Leaving the stage costs something from then on.</summary>
    public bool IsMoved { get; private set; }

    /// <summary>Pays for what the player has brought along; called once, at the first move.</summary>
    public Action? ConsumeSupportItemAction { get; set; }

    public void Init(int limit)
    {
        IsMoved = false;
        _limitProperty.Value = limit;
    }

    public void DecrementLimit()
    {
        IsMoved = true;
        var consumeSupportItemAction = ConsumeSupportItemAction;
        ConsumeSupportItemAction = null;
        consumeSupportItemAction?.Invoke();
        _limitProperty.Value = Math.Max(0, _limitProperty.Value - 1);
    }

    public void IncrementLimit(int count) => _limitProperty.Value += count;
}
