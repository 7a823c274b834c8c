namespace Brindlecourt;

public enum CurrencyType
{
    ChargesCoin,
    StoryCostStar,
}
