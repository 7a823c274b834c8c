namespace Brindlecourt;

/// <summary>Attic Finds: a large pack for a few days.</summary>
public sealed class SpecialSaleWindow : OfferWindow
{
    public const string TemplatePath = "Prefab/SpecialSale/SpecialSaleWindow";
}
