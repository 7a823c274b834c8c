using R3;

namespace Brindlecourt;

/// <summary>The coins that the stage brings.</summary>
public sealed class PuzzleObtainCoinObserver : Behaviour
{
    private readonly ReactiveProperty<int> _valueProperty = new(0);

    public Observable<int> ValueObservable => _valueProperty;

    public int CurrentValue => _valueProperty.Value;

    public void Init(int value) => _valueProperty.Value = value;

    public void Increment(int value) => _valueProperty.Value += value;
}
