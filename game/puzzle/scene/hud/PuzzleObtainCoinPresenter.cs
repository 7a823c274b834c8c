using System.Globalization;
using R3;

namespace Brindlecourt;

/// <summary>Counts the coins that the stage brings. It shows from the clear on.</summary>
public sealed class PuzzleObtainCoinPresenter : Behaviour
{
    [FromTemplate] private Label _text = null!;
    [FromTemplate] private SceneObject _icon = null!;
    [FromTemplate] private Animator _animator = null!;

    private PuzzleObtainCoinObserver _observer = null!;
    private IDisposable? _valueSubscription;

    public int CurrentValue => _observer.CurrentValue;

    /// <summary>Where coins arrive, so that they leave the number free.</summary>
    public Vector2 IconPosition => _icon.Position;

    public void Init()
    {
        _observer = Object.GetOrAdd<PuzzleObtainCoinObserver>();
        _observer.Init(PuzzleBalanceValue.OBTAION_COIN_INITIAL);
        _valueSubscription = _observer.ValueObservable.Subscribe(value => _text.Text = value.ToString(CultureInfo.InvariantCulture));
    }

    public void Increment(int value)
    {
        _observer.Increment(value);
        _animator.Play(AnimationKey.GET);
    }

    protected override void OnDestroyed() => _valueSubscription?.Dispose();
}
