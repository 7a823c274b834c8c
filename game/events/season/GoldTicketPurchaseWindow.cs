namespace Brindlecourt;

/// <summary>Sells the Golden Bookmark. Its opener looks at the ticket when it has left the stack.</summary>
public sealed class GoldTicketPurchaseWindow : BaseWindow<GoldTicketPurchasePresenter, GoldTicketPurchaseView>
{
    public const string TemplatePath = "Prefab/SeasonEvent/GoldTicketPurchaseWindow";

    public void Show(SeasonEventMasterInfo season) => Presenter.Show(season);
}
