namespace Brindlecourt;

/// <summary>A product that is paid for. It stays open in the <see cref="Store"/> until the game confirms it.</summary>
/// <param name="Id">Never the same twice.</param>
/// <param name="Product">What was bought.</param>
/// <param name="Receipt">JSON whose "Payload" is a JSON text with the order as "json" and the store's "signature" of it.</param>
public sealed record StoreOrder(string Id, StoreProduct Product, string Receipt);
