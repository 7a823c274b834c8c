namespace Brindlecourt;

/// <summary>Stands over the title for as long as the server is looked after. Nothing closes it but the end of that.</summary>
public sealed class MaintenanceWindow : BaseWindow<MaintenancePresenter, MaintenanceView>
{
    public void Show() => Presenter.Show();
}
