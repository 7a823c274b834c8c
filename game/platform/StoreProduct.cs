namespace Brindlecourt;

/// <summary>Something that the store sells.</summary>
public sealed record StoreProduct(string Id, string Title, int Price, string CurrencyCode)
{
    /// <summary>Such as "¥1,600".</summary>
    public string LocalizedPriceString => "¥" + LocalizedText.NumberWithThousandSeparator(Price);
}
