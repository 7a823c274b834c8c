using System.Collections;
using System.Text;

namespace Brindlecourt;

/// <summary>Fetches another machine's backup and puts it in the place of the progress here. A failure changes nothing.</summary>
public sealed class DeviceMigrationInputPresenter : WindowPresenter
{
    [FromTemplate] private DeviceMigrationInputView _view = null!;

    // One try for each opening: every outcome but a backup that will not open leads out of the window.
    private Routine? _apiRoutine;

    protected override void OnCreate()
    {
        _view.OnClosed = OnBack;
        _view.OnRestore = OnRestore;
    }

    public override void OnBack() => RemoveFromStack();

    private void OnRestore()
    {
        if (_apiRoutine is not null || _view.MigrationCode.Length == 0 || !int.TryParse(_view.UserId, out var userId))
        {
            return;
        }

        if (userId == UserDataAccessorManager.ProfileDataAccessor.UserId)
        {
            OpenDialogOkWithKey("UI_DIALOG_RESTORE_ERROR_SELF_USER_ID", onOk: null);
        }
        else
        {
            _apiRoutine = StartRoutine(SendRestoreApi(userId, _view.MigrationCode));
        }
    }

    private IEnumerator SendRestoreApi(int userId, string migrationCode)
    {
        using var connecting = new ConnectingScope();
        using var request = ApiRequest.Create(Api.ApiType.Restore, new ApiSchema.Restore.Request { user_id = userId, migration_code = migrationCode });
        yield return request.Send();
        if (!request.Succeeded)
        {
            OpenApiErrorDialog(request, OnBack);
            yield break;
        }

        var json = request.DeserializeResponse<ApiSchema.Restore.Response>() is { data: { } data, version: var version }
            ? UserDataAccessorManager.BackupDataAccessor.DecodeUserDataJson(data, version)
            : null;
        if (json is null || !IsOfRegisteredPlayer(json) || UserDataAccessorManager.SaveUserDataJson(json) != FileSaveResult.Success)
        {
            OpenDialogOkWithKey("UI_DIALOG_FAILED_RESTORE", onOk: null);
            yield break;
        }

        // The progress brings its language along.
        MasterDataAccessor.ClearCache();
        using var deletion = ApiRequest.Create(Api.ApiType.DeleteMigrationCode, new ApiSchema.DeleteMigrationCode.Request { user_id = userId });
        yield return deletion.Send();
        OpenDialogOkWithKey("UI_DIALOG_SUCCESS_RESTORE", static () => SceneNavigator.Instance.Change(SceneName.Title));
    }

    private static bool IsOfRegisteredPlayer(string json)
    {
        try
        {
            var entries = SaveEntries.Parse(Encoding.UTF8.GetBytes(json));
            return entries.Get(UserDataKey.USER_ID, -1) > 0 && entries.Get(UserDataKey.USER_PASSWORD, "").Length > 0;
        }
        catch (InvalidDataException)
        {
            return false;
        }
    }
}
