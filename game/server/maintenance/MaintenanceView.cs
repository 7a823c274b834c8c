namespace Brindlecourt;

/// <summary>Says that the house is closed, and until when if that is known.</summary>
public sealed class MaintenanceView : WindowView
{
    [FromTemplate] private Label _finishedAt = null!;

    public void HideMaintenanceFinishTime() => _finishedAt.Text = StringMasterData.Get("UI_DIALOG_UNDER_MAINTENANCE");

    public void ShowMaintenanceFinishTime(int finishUnixTime) =>
        _finishedAt.Text = StringMasterData.Format("UI_DIALOG_UNDER_MAINTENANCE_FINISH_TIME", DateUtility.FormatDefaultString(finishUnixTime));
}
