/*
 * Leads the player from the tap on the title to the home scene. OnStartButton starts LogIn, which
 * takes one step after another from ListLoginSteps and waits for each. A failing step calls
 * StopLogin, whose flag makes LogIn leave the loop. SendLoginApi fills _login, and the catalogue
 * names in it steer later steps. The ordinary end and a thrown error both go through FinishLogin,
 * which gives the input back.
 */
using System.Collections;
using System.Text.Json;

namespace Brindlecourt;

// From the knock to the home scene. A step that fails shows its own dialog and stops the login; the next knock begins it anew.
public sealed partial class TitlePresenter
{
    /// <summary>
    /// Null until SendLoginApi has succeeded, so only steps after it may read this.
    /// </summary>
    private ApiSchema.Login.Response _login = null!;
    private bool _isLoginStopped;

    private static ApiRequest CreateLoginRequest() =>
        ApiRequest.Create(Api.ApiType.Login, new ApiSchema.Login.Request { user_id = Profile.UserId, password = Profile.Password });

    /// <summary>
    /// An answer that is JSON null throws here and ends the login through onFailed, instead of
    /// leaving a null for a later step to stumble on.
    /// </summary>
    private static T ReadAnswer<T>(ApiRequest request)
        where T : class => request.DeserializeResponse<T>() ?? throw new JsonException($"The answer to {request.ApiType} is null.");

    /// <summary>Between steps that each wait for the disk: in one frame they would make the title stutter.</summary>
    private static IEnumerator EndFrame()
    {
        yield return null;
    }

    private void OnStartButton()
    {
        _view.Knock();
        _view.StartNowLoading();
        (_disableInput, _isLoginStopped) = (true, false);
        // An exception skips the rest of LogIn, and with it the call of FinishLogin. The handler
        // must make that call itself, or the input would stay disabled.
        StartRoutine(LogIn(), onFailed: _ =>
        {
            OpenDialogOkWithKey("API_ERROR_DEFAULT", onOk: null);
            FinishLogin();
        });
    }

    private IEnumerator LogIn()
    {
        // The list is lazy: the code between two yields runs only when the loop asks for the next
        // step. Leaving the loop therefore also drops the plain calls that come later, such as
        // Profile.Login.
        foreach (var step in ListLoginSteps())
        {
            yield return step;
            if (_isLoginStopped)
            {
                break;
            }
        }

        FinishLogin();
    }

    /// <summary>The order counts. What stands between two steps runs only when the one before has gone well.</summary>
    private IEnumerable<IEnumerator> ListLoginSteps()
    {
        // Registering stores the user id and password that CreateLoginRequest sends, so it has to
        // come before the login.
        if (!Profile.IsRegisteredUser)
        {
            yield return SendRegisterApi();
        }

        yield return SendLoginApi();
        // Ends the list without setting _isLoginStopped. LogIn simply runs out of steps and
        // finishes, and the player stays on the title with the dialog.
        if (ForceUpdateVersion.RequireUpdateApplication)
        {
            OpenDialogOkWithKey("UI_DIALOG_FORCE_UPDATE_APP", static () => WebPage.Open(UrlManager.StoreUrl));
            yield break;
        }

        if (_login.resource_catalog is { Length: > 0 } assetCatalog)
        {
            yield return DownloadAssetCatalog(assetCatalog);
        }

        Profile.Login();

        // A copy that the server inside the game keeps on the same disk helps nobody.
        if (UrlManager.IsServerShared && Profile.NeedBackupRemind)
        {
            yield return RemindOfBackup();
        }

        yield return EndFrame();
        StartBackgroundWork();
        yield return EndFrame();
        if (MasterDataAccessor.MasterDataVersion.NeedDownloadRemoteMasterData())
        {
            yield return DownloadMasterData();
        }

        UserDataAccessorManager.ABTestDataAccessor.UpdateTestGroupIfNeeded(ServerTime.UnixTimeNow, Profile.UserId);
        yield return LoadPuzzleCatalog(_login.puzzle_catalog);
        yield return DownloadMinimumRequiredPuzzleStage();
        PuzzleStageSettingUtility.Init();
        yield return EndFrame();
        TransitionToNextScene();
    }

    private void FinishLogin()
    {
        _disableInput = false;
        // While the scene is changing, the loading display stays up. If the login ended on a
        // dialog instead, it is taken down so that the title can be tapped again.
        if (!SceneNavigator.Instance.IsTransition)
        {
            _view.FinishNowLoading();
        }
    }

    private void StopLogin(string bodyKey)
    {
        _isLoginStopped = true;
        OpenDialogOkWithKey(bodyKey, onOk: null);
    }

    private void StopLogin(ApiRequest failed)
    {
        _isLoginStopped = true;
        // Maintenance gets a window that keeps asking the server and starts the title anew by
        // itself; other failures get the API error dialog.
        if (failed.UnderMaintenance)
        {
            PushCanvasTemplate<MaintenanceWindow>("Prefab/Common/MaintenanceDialog").Show();
        }
        else
        {
            OpenApiErrorDialog(failed, onFinished: null);
        }
    }

    private IEnumerator SendRegisterApi()
    {
        using var connecting = new ConnectingScope();
        using var request = ApiRequest.Create(Api.ApiType.Register, "{}");
        yield return request.Send();
        if (!request.Succeeded)
        {
            StopLogin(request);
            yield break;
        }

        var player = ReadAnswer<ApiSchema.Register.Response>(request);

        // A player is registered only once: what a killed program left out would be missing for ever.
        SaveFileCache.SaveTogether(() =>
        {
            Profile.UpdateUserId(player.user_id, player.password ?? "", player.inquiry_user_code ?? "");
            UserDataAccessorManager.StoryProgressDataAccessor.InitializeCostGroup(player.user_id);
        });
        // Leaves the work to UpdateTestGroupIfNeeded, which the login calls later, after the step
        // that brings new tables.
        UserDataAccessorManager.ABTestDataAccessor.NeedUpdateTestGroup = true;
    }

    private IEnumerator SendLoginApi()
    {
        using var connecting = new ConnectingScope();
        using var request = CreateLoginRequest();
        yield return request.Send();
        if (!request.Succeeded)
        {
            StopLogin(request);
            yield break;
        }

        _login = ReadAnswer<ApiSchema.Login.Response>(request);
        var versions = MasterDataAccessor.MasterDataVersion;
        versions.UpdateRemoteVersion(_login.master_data_version);
        // With a cached version of 7 and an answer of 0, the version goes back to 0 and the loaded
        // tables are dropped. If the cached version is 0 already, there is nothing to undo.
        if (_login.master_data_version == 0 && versions.CachedVersion >= 1)
        {
            // The server has taken its tables back.
            versions.UpdateCachedVersion(0);
            MasterDataAccessor.ClearCache();
        }

        Profile.UpdateBannedTypes(_login.banned_types ?? []);
        if (!Profile.IsEnableAnalytics)
        {
            AnalyticsManager.Instance.DisableAnalytics();
        }

        MaintenanceState.UpdateState(_login);
        UpdateChecker.Instance.UpdateCurrentVersion(_login.master_data_version, _login.puzzle_catalog, _login.resource_catalog);
    }

    private IEnumerator RemindOfBackup()
    {
        var dialog = OpenDialogOkCancelWithKey(
            "", "UI_DIALOG_REMIND_BACKUP_BODY", "UI_DIALOG_REMIND_BACKUP_BUTTON_OK", "UI_DIALOG_REMIND_BACKUP_BUTTON_CANCEL",
            () =>
            {
                // Called only on OK. A cancel does not mark the reminder as finished, so it can
                // come again at a later login.
                Profile.FinishBackupRemind();
                OnMigrationCodeButton();
            },
            onCancel: null);
        while (!dialog.IsOkPushed && !dialog.IsCancelPushed)
        {
            yield return null;
        }

        // OK leads away to the migration code, so the login stops here without an error dialog.
        // After a cancel the flag stays false and the next step follows.
        _isLoginStopped = dialog.IsOkPushed;
    }

    /// <summary>Neither is waited for, and both outlive the title.</summary>
    private static void StartBackgroundWork()
    {
        var interval = MasterDataAccessor.ConstMasterData.GetConstInt("auto_backup_interval", 0);
        // Strictly more than the interval: with 3600, a backup 3600 seconds old starts nothing,
        // one of 3601 does.
        if (Backup.CalcElapsedSecFromLastAutoBackup(ServerTime.UnixTimeNow) > interval)
        {
            AutoBackupManager.Instance.StartBackup();
        }

        if (UserDataAccessorManager.PresentDataAccessor.NeedCheckPresent)
        {
            UpdateChecker.Instance.CheckPresent();
        }
    }

    private void TransitionToNextScene()
    {
        AdManager.Instance.InitIfNeeded();
        EventTracker.Instance.InitIfNeeded();
        UpdateChecker.Instance.EnableCheckUpdate = true;
        var addresses = AssetDownloadManager.GetDownloadAddressesForTitle().ToList();
        var size = AssetAddressUtility.CalcTotalDownloadSize(addresses);
        // With nothing to fetch, the way leads straight home. On a shared server the player is
        // first asked about the size, and a cancel leaves them on the title; otherwise the
        // download starts unasked.
        if (size == 0)
        {
            SceneNavigator.Instance.Change(SceneName.MyRoom);
        }
        else if (UrlManager.IsServerShared)
        {
            var question = StringMasterData.Format("UI_DOWNLOAD_CONFIRM_BODY", AssetDownloadManager.GetDownloadSizeText(size));
            OpenDialogOkCancel("", question, () => DownloadBundles(addresses), onCancel: null);
        }
        else
        {
            DownloadBundles(addresses);
        }
    }
}
