namespace Brindlecourt;

/// <summary>A pack of coins and nothing else.</summary>
public sealed class ShopCoinCell : ShopProductCell;
