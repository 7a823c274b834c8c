namespace Brindlecourt;

/// <summary>Shows the id and the code with which another machine can fetch the player's progress.</summary>
public sealed class DeviceMigrationCodeWindow : BaseWindow<DeviceMigrationCodePresenter, DeviceMigrationCodeView>
{
    public void Show() => Presenter.Show();

    public void RefreshMigrationCode() => Presenter.RefreshMigrationCode();
}
