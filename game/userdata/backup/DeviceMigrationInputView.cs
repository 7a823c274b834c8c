namespace Brindlecourt;

/// <summary>Two lines that take only what an id and a code are made of.</summary>
public sealed class DeviceMigrationInputView : WindowView
{
    [FromTemplate] private TextField _userIdInput = null!;
    [FromTemplate] private TextField _migrationCodeInput = null!;
    [FromTemplate] private Button _closeButton = null!;
    [FromTemplate] private Button _restoreButton = null!;

    public Action? OnClosed { get; set; }

    public Action? OnRestore { get; set; }

    public string UserId => _userIdInput.Text;

    public string MigrationCode => _migrationCodeInput.Text;

    protected override void OnCreate()
    {
        _userIdInput.Accepts = static (_, letter) => TextInputUtility.IsNumber(letter);
        _migrationCodeInput.Accepts = static (_, letter) => TextInputUtility.IsAlphaNumeric(letter);
        (_userIdInput.Next, _migrationCodeInput.Next) = (_migrationCodeInput, _userIdInput);
        _closeButton.AddSafeClickEvent(() => OnClosed?.Invoke());
        _restoreButton.AddSafeClickEvent(() => OnRestore?.Invoke());
    }

    public void BeginWriting() => _userIdInput.Begin();
}
