using R3;

namespace Brindlecourt;

/// <summary>The player's coins: one amount to spend, saved as the earned and the bought part. Bought coins go first.</summary>
public sealed class ChargesCoin : ICurrency
{
    private readonly Currency _freeCoin = new(UserDataKey.CHARGES_COIN_FREE, 0);
    private readonly Currency _paidCoin = new(UserDataKey.CHARGES_COIN_PAID, 0);
    private readonly ReactiveProperty<int> _totalCoin;

    public ChargesCoin() => _totalCoin = new ReactiveProperty<int>(TotalCoin);

    public int TotalCoin => FreeCoin + PaidCoin;

    public int FreeCoin => _freeCoin.Get();

    public int PaidCoin => _paidCoin.Get();

    public Observable<int> Observable => _totalCoin;

    public int Get() => TotalCoin;

    public void Add(int free) => Add(free, 0);

    public void Add(int free, int paid)
    {
        _freeCoin.Add(free);
        _paidCoin.Add(paid);
        _totalCoin.Value = TotalCoin;
    }

    public bool CanConsume(int amount) => TotalCoin >= amount;

    public void Consume(int amount) => SaveFileCache.SaveTogether(() =>
    {
        var paid = Math.Min(amount, PaidCoin);
        _paidCoin.Consume(paid);
        _freeCoin.Consume(amount - paid);
        _totalCoin.Value = TotalCoin;
    });
}
