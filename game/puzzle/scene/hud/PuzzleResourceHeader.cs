using R3;

namespace Brindlecourt;

/// <summary>What the player has: shown in place of the goals while there is something to pay or to win.</summary>
public sealed class PuzzleResourceHeader : Behaviour
{
    [FromTemplate] private ResourceHeader _header = null!;
    [FromTemplate] private BalloonEventLifeBar _balloonEventLife = null!;
    [FromTemplate] private SceneObject _coinIcon = null!;
    [FromTemplate] private SceneObject _starIcon = null!;

    private readonly ReactiveProperty<bool> _isWaitingForFlight = new(false);

    public CoinUI Coin => _header.Coin;

    public StarUI Star => _header.Star;

    public LifeUI Life => _header.Life;

    public BalloonEventLifeBar BalloonEventLife => _balloonEventLife;

    /// <summary>Where coins are collected.</summary>
    public SceneObject CoinIcon => _coinIcon;

    /// <summary>Where stars are collected.</summary>
    public SceneObject StarIcon => _starIcon;

    /// <summary>Whether the player already has coins or stars that are still to be seen flying here. They count on arrival.</summary>
    public bool IsWaitingForFlight
    {
        get => _isWaitingForFlight.Value;
        set => _isWaitingForFlight.Value = value;
    }

    /// <summary>Coins and stars count up to what the player has, until this is disposed.</summary>
    public IDisposable FollowCurrencies()
    {
        var countUpTime = PuzzleAdjustValue.Instance.RewardCountUpTime;
        var currency = UserDataAccessorManager.CurrencyDataAccessor;
        Coin.UpdateCoin(currency.GetValue(CurrencyType.ChargesCoin), animate: false, playSe: false);
        return Disposable.Combine(
            Arrived(currency.ChargesCoinObservable).Skip(1).Subscribe(coin => Coin.UpdateCoin(coin, countUpTime, playSe: true)),
            Arrived(currency.StoryCostStarObservable).SubscribeToCountUpText(Star.CountUp, countUpTime));
    }

    public void Show() => _header.Show();

    public void Hide() => _header.Hide();

    private Observable<int> Arrived(Observable<int> currency) =>
        currency.CombineLatest(_isWaitingForFlight, static (amount, isWaiting) => (amount, isWaiting))
            .Where(static state => !state.isWaiting)
            .Select(static state => state.amount)
            .DistinctUntilChanged();
}
