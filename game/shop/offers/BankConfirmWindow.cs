namespace Brindlecourt;

/// <summary>The Biscuit Tin: what is in it, and what it costs to open it.</summary>
public sealed class BankConfirmWindow : OfferWindow
{
    public const string TemplatePath = "Prefab/Bank/BankConfirmWindow";
}
