namespace Brindlecourt;

/// <summary>The way to the sale.</summary>
public sealed class SaleButton : TimerButtonBase;
