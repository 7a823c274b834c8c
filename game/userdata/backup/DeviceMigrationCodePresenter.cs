using System.Collections;

namespace Brindlecourt;

/// <summary>Copies the progress to the game server when the player asks for it, and fetches a code for that copy.</summary>
public sealed class DeviceMigrationCodePresenter : WindowPresenter
{
    [FromTemplate] private DeviceMigrationCodeView _view = null!;

    private static int UserId => UserDataAccessorManager.ProfileDataAccessor.UserId;

    protected override void OnCreate() => _view.OnOk = OnBack;

    public override void OnBack() => RemoveFromStack();

    public void Show()
    {
        _view.UpdateUserId(UserId);
        _view.UpdateMigrationCode(UserDataAccessorManager.BackupDataAccessor.MigrationCode);
    }

    public void RefreshMigrationCode() => StartRoutine(SendManualBackUpApi());

    private IEnumerator SendManualBackUpApi()
    {
        if (AutoBackupManager.EncodeUserData() is not { } backup)
        {
            OpenDialogOkWithKey("UI_DIALOG_ERROR_MANUAL_BACKUP", onOk: null);
            yield break;
        }

        using var connecting = new ConnectingScope();
        using var request = ApiRequest.Create(Api.ApiType.Backup, backup);
        yield return request.Send();
        if (request.Succeeded)
        {
            yield return SendCreateMigrationCodeApi();
        }
        else
        {
            OpenApiErrorDialog(request, onFinished: null);
        }
    }

    private IEnumerator SendCreateMigrationCodeApi()
    {
        using var request = ApiRequest.Create(Api.ApiType.CreateMigrationCode, new ApiSchema.CreateMigrationCode.Request { user_id = UserId });
        yield return request.Send();
        if (!request.Succeeded)
        {
            OpenApiErrorDialog(request, onFinished: null);
            yield break;
        }

        var code = request.DeserializeResponse<ApiSchema.CreateMigrationCode.Response>()?.migration_code ?? "";
        _view.UpdateMigrationCode(code);
        UserDataAccessorManager.BackupDataAccessor.UpdateMigrationCode(code);
    }
}
