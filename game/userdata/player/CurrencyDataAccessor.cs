using R3;

namespace Brindlecourt;

/// <summary>The wallet: coins and story stars.</summary>
public sealed class CurrencyDataAccessor
{
    private readonly ChargesCoin _chargesCoin = new();
    private readonly StoryCostStar _storyCostStar = new(UserDataKey.STORY_COST_STAR, 0);

    public int PaidCoin => _chargesCoin.PaidCoin;

    public int FreeCoin => _chargesCoin.FreeCoin;

    public Observable<int> ChargesCoinObservable => _chargesCoin.Observable;

    public Observable<int> StoryCostStarObservable => _storyCostStar.Observable;

    public int GetValue(CurrencyType currencyType) => GetCurrency(currencyType)?.Get() ?? 0;

    public ICurrency? GetCurrency(CurrencyType currencyType) => currencyType switch
    {
        CurrencyType.ChargesCoin => _chargesCoin,
        CurrencyType.StoryCostStar => _storyCostStar,
        _ => null,
    };

    /// <summary>Coins that are added here are earned, not bought.</summary>
    public void Add(CurrencyType currencyType, int currency) => GetCurrency(currencyType)!.Add(currency);

    public void AddChargesCoin(int freeCoin, int paidCoin) => _chargesCoin.Add(freeCoin, paidCoin);

    public bool CanConsume(CurrencyType currencyType, int currency) => GetCurrency(currencyType)!.CanConsume(currency);

    public void Consume(CurrencyType currencyType, int currency) => GetCurrency(currencyType)!.Consume(currency);
}
