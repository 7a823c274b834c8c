namespace Brindlecourt;

/// <summary>Jamb's order book, open at the player's score.</summary>
public sealed class QuotaEventWindow : BaseWindow<QuotaEventPresenter, QuotaEventView>
{
    public void Show(QuotaEventMasterInfo eventMaster) => Presenter.Show(eventMaster);
}
