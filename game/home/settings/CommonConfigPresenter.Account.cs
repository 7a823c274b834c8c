using System.Collections;

namespace Brindlecourt;

/// <summary>What changes the player's data as a whole: corrections from support, and the deletion of the account.</summary>
public sealed partial class CommonConfigPresenter
{
    // The scene behind shows a player who no longer exists. A back key between two dialogs must not lead there.
    private bool _isAccountChanged;

    private void OpenRestoreDialog() => Confirm("MODIFIER_CONFIRM_GET", () => StartRoutine(ReceiveModifiers()));

    private void OpenConfirmToDeleteUser() =>
        Confirm("UI_DELETE_USER_CONFIRM_1", () =>
            Confirm("UI_DELETE_USER_CONFIRM_2", () =>
                Confirm("UI_DELETE_USER_CONFIRM_3", () => StartRoutine(SendDeleteUserApi()))));

    /// <summary>While the dialog closes, the back key can close the settings as well. That counts as a no.</summary>
    private void Confirm(string bodyKey, Action onOk) => OpenDialogOkCancelWithKey(bodyKey, onCancel: null, onOk: () =>
    {
        if (IsTopCanvas())
        {
            onOk();
        }
    }).IgnoreEnter();

    private IEnumerator ReceiveModifiers()
    {
        using var connecting = new ConnectingScope();
        using var request = ApiRequest.Create(Api.ApiType.GetModifier);
        yield return request.Send();
        if (!request.Succeeded)
        {
            OpenApiErrorDialogAndCheckMaintenance(request, onFinished: null);
            yield break;
        }

        var modifiers = request.DeserializeResponse<ApiSchema.GetModifiers.Response>()?.modifiers ?? [];
        if (modifiers.Count == 0)
        {
            GoToTitle();
        }
        else if (UserSaveDataModifier.UpdateData(modifiers) != UserSaveDataModifier.Success)
        {
            OpenDialogOkWithKey("MODIFIER_CONFIRM_FAILED", onOk: null);
        }
        else
        {
            yield return ConfirmModifiers([.. modifiers.Select(static modifier => modifier.data_key!)]);
        }
    }

    /// <summary>The file holds the corrections by now, so the game reads it again whatever the server answers.</summary>
    private IEnumerator ConfirmModifiers(List<string> dataKeys)
    {
        _isAccountChanged = true;

        // Or an accessor that is made before the reload would write its default over a correction.
        SaveFileCache.LoadCache();
        using var request = ApiRequest.Create(Api.ApiType.UpdateModifier, new ApiSchema.UpdateModifiers.Request { data_keys = dataKeys });
        yield return request.Send();
        if (request.Succeeded)
        {
            // Before the reload, which forgets the login.
            AutoBackupManager.Instance.StartBackup();
        }

        var error = request.Succeeded ? null : ParseApiError(request);
        TryUntilDone(UserDataAccessorManager.ReloadAccessors, () =>
        {
            // The language may be among the corrections.
            MasterDataAccessor.ClearCache();
            if (error is null)
            {
                GoToTitle();
            }
            else
            {
                OpenDialogOk(error, GoToTitle);
            }
        });
    }

    private static void GoToTitle() => SceneNavigator.Instance.Change(SceneName.Title);

    private IEnumerator SendDeleteUserApi()
    {
        using var connecting = new ConnectingScope();
        using var request = ApiRequest.Create(
            Api.ApiType.DeleteUser, new ApiSchema.DeleteUser.Request { user_id = Profile.UserId, password = Profile.Password });
        yield return request.Send();
        if (request.Succeeded)
        {
            _isAccountChanged = true;
            TryUntilDone(UserDataAccessorManager.DeleteUserData, SayFarewell);
        }
        else
        {
            OpenApiErrorDialog(request, onFinished: null);
        }
    }

    /// <summary>Nobody is left to play, so the dialog comes back until the program is closed.</summary>
    private void SayFarewell() => OpenDialogOkWithKey("UI_DELETE_USER_SUCCESS", SayFarewell);

    private void TryUntilDone(Func<FileSaveResult> step, Action onDone)
    {
        if (step() is var result and not FileSaveResult.Success)
        {
            SaveErrorDialog.Open(result, step, onDone, (title, body, onOk) => OpenDialogOk(title, body, onOk));
        }
        else
        {
            onDone();
        }
    }
}
