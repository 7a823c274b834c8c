namespace Brindlecourt;

/// <summary>Market Day: this month's stall, at a low price.</summary>
public sealed class SaleWindow : OfferWindow
{
    public const string TemplatePath = "Prefab/Sale/SaleWindow";
}
