namespace Brindlecourt;

/// <summary>The thanks for buying the gold ticket.</summary>
public sealed class GoldTicketPurchaseResultWindow : OkWindow
{
    public const string TemplatePath = "Prefab/SeasonEvent/GoldTicketPurchaseResultWindow";

    protected override void OnStart() => SEManager.Instance.Play("SE/reward");
}
