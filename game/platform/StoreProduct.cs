namespace Brindlecourt;

/// <summary>Something that the <see cref="Store"/> sells.</summary>
public sealed record StoreProduct(string Id, string? TitleKey, int Price, string CurrencyCode)
{
    /// <summary>Such as "¥1,600".</summary>
    public string LocalizedPriceString => "¥" + LocalizedText.NumberWithThousandSeparator(Price);
}
