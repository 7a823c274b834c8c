namespace Brindlecourt;

/// <summary>The player's id and moving code, to be written down.</summary>
public sealed class DeviceMigrationCodeView : WindowView
{
    [FromTemplate] private Label _userId = null!;
    [FromTemplate] private Label _migrationCode = null!;
    [FromTemplate] private Button _okButton = null!;

    public Action? OnOk { get; set; }

    protected override void OnCreate() => _okButton.AddSafeClickEvent(() => OnOk?.Invoke());

    public void UpdateUserId(int userId) => _userId.Text = $"{userId}";

    public void UpdateMigrationCode(string migrationCode) => _migrationCode.Text = migrationCode;
}
