/*
 * Brings up the title scene and answers its buttons. StartScene covers the screen, loads the
 * mansion and copies it into the view, uncovers, connects the buttons, settles a stage that was
 * cut short, waits for the gaming service if it must, and then fades in and opens the first
 * dialogs. Most buttons go through UnlessLoading, which drops a tap while _disableInput is set.
 * The migration code needs a login first, unless a recent backup already has a code to show.
 */
using System.Collections;

namespace Brindlecourt;

/// <summary>The front of the house. A knock logs in and fetches what is new; the side buttons serve those who cannot get in.</summary>
public sealed partial class TitlePresenter : ScenePresenter
{
    [FromTemplate] private TitleView _view = null!;
    [FromTemplate] private AssetReference _mansionAsset = null!;

    private bool _disableInput;
    /// <summary>
    /// Kept for the whole life of the scene, because OnDestroyed releases it; null when the scene
    /// goes away before the load has begun.
    /// </summary>
    private AssetHandle<SceneObject>? _mansionHandle;

    private static ProfileDataAccessor Profile => UserDataAccessorManager.ProfileDataAccessor;

    private static BackupDataAccessor Backup => UserDataAccessorManager.BackupDataAccessor;

    protected override IEnumerator StartScene()
    {
        _view.StartInitialize();
        GamingServiceHelper.StartInitializeIfNeeded();
        UpdateChecker.Instance.EnableCheckUpdate = false;
        _mansionHandle = Assets.Load<SceneObject>(_mansionAsset);
        if (!_mansionHandle.IsDone)
        {
            yield return _mansionHandle;
        }

        // A load that ends without a result leaves the root empty, and the title goes on without
        // the mansion.
        _mansionHandle.Result?.Copy(_view.MansionRoot);
        _view.FinishInitialize();
        ConnectButtons();
        if (UserDataAccessorManager.PuzzleDataAccessor.IsPlayingPuzzle)
        {
            // The program was killed in the middle of a stage.
            UserDataAccessorManager.ConsumeLifeAndResetClearCountOnApplicationQuit(applicationQuitting: false);
        }

        if (GamingServiceHelper.ShouldAwait)
        {
            yield return GamingServiceHelper.WaitForInitialize();
        }

        SceneNavigator.Instance.BeginFadeInIfNeeded();
        OpenInitialDialog();
    }

    protected override void OnDestroyed() => _mansionHandle?.Release();

    public override void OnBackKeyPushed() =>
        OpenDialogOkCancelWithKey("UI_DIALOG_QUIT_APP", static () => World.Current.IsQuitAsked = true, onCancel: null);

    private void ConnectButtons()
    {
        _view.StartButton.OnClicked += UnlessLoading(OnStartButton);
        _view.HelpButton.AddSafeClickEvent(UnlessLoading(static () => WebPage.Open(UrlManager.GetHelpUrl(Profile.CurrentLanguage))));
        _view.PrivacyButton.AddSafeClickEvent(UnlessLoading(TermsOfServiceConfirmDialog.OpenTerms));
        _view.RestoreButton.AddSafeClickEvent(UnlessLoading(OnRestoreButton));
        _view.MigrationCodeButton.AddSafeClickEvent(UnlessLoading(OnMigrationCodeButton));
        _view.ConfigButton.AddSafeClickEvent(ChangeConfigActive);
        _view.CacheClearButton.AddSafeClickEvent(OnClearCache);
        // Checked once, while the buttons are connected, so the button stays blank for the rest of
        // this scene.
        if (!Profile.IsRegisteredUser)
        {
            _view.HideMigrationCodeButton();
        }
    }

    /// <summary>
    /// The flag is read at each tap and not when the button is connected, so one wrapped handler
    /// follows every later change of it.
    /// </summary>
    private Action UnlessLoading(Action handler) => () =>
    {
        if (!_disableInput)
        {
            handler();
        }
    };

    private void OpenInitialDialog()
    {
        // With version 3 current, a player who confirmed 2 reads the terms first, and the tracking
        // dialog waits until their closing animation is over. One who confirmed 3 goes straight to
        // the tracking check.
        if (Profile.ConfirmedTermsOfServiceVersion < TermsOfServiceConfirmDialog.CurrentVersion)
        {
            PushCanvasTemplate<TermsOfServiceConfirmDialog>("Prefab/Common/TermsOfServiceConfirmDialog").OnAfterCloseAnimation +=
                OpenAppTrackingDialogIfNeeded;
        }
        else
        {
            OpenAppTrackingDialogIfNeeded();
        }
    }

    private void OpenAppTrackingDialogIfNeeded()
    {
        if (PlatformUtility.ShouldRequestTrackingAuthorization())
        {
            PushCanvasTemplate<AppTrackingRequestDialog>("Prefab/Common/AppTrackingRequestDialog").Show();
        }
    }

    private void OnRestoreButton() => OpenDialogOkCancelWithKey(
        "UI_DIALOG_RESTORE_CONFIRM",
        () => PushCanvasTemplate<DeviceMigrationInputWindow>("Prefab/Common/DeviceMigrationCodeInputWindow").Show(),
        onCancel: null);

    private void OnMigrationCodeButton()
    {
        var interval = MasterDataAccessor.ConstMasterData.GetConstInt("manual_backup_interval", 0);
        // With an interval of 300, a code backed up 120 seconds ago is shown again without a
        // login, while at 300 seconds the player is asked to make a new one. An empty code always
        // leads to the question, and so does the default interval of 0 once any time has passed.
        if (Backup.MigrationCode.Length > 0 && Backup.CalcElapsedSecFromLastManualBackup(ServerTime.UnixTimeNow) < interval)
        {
            OpenMigrationCode();
        }
        else
        {
            OpenDialogOkCancelWithKey("UI_DIALOG_MIGRATION_CONFIRM1", () => StartRoutine(MakeMigrationCode()), onCancel: null);
        }
    }

    /// <summary>The backup needs the login cookie, and may come before any knock. This login does nothing else.</summary>
    private IEnumerator MakeMigrationCode()
    {
        using var request = CreateLoginRequest();
        // The scope ends before the answer is looked at, so neither the code window nor the error
        // dialog opens inside it.
        using (new ConnectingScope())
        {
            yield return request.Send();
        }

        if (request.Succeeded)
        {
            // Only a code made after this login is refreshed; the shortcut in
            // OnMigrationCodeButton opens the same window without it.
            OpenMigrationCode().RefreshMigrationCode();
        }
        else
        {
            OpenApiErrorDialog(request, onFinished: null);
        }
    }

    private DeviceMigrationCodeWindow OpenMigrationCode()
    {
        var window = PushCanvasTemplate<DeviceMigrationCodeWindow>("Prefab/Common/DeviceMigrationCodeWindow");
        window.Show();
        return window;
    }

    private void ChangeConfigActive()
    {
        // A tap while the buttons are still on their way back counts as closed, and brings them
        // out again.
        if (_view.IsConfigActive)
        {
            _view.Hide();
        }
        else
        {
            _view.Show();
        }
    }

    private void OnClearCache() => OpenDialogOkCancelWithKey("UI_DIALOG_CACHE_CLEAR_CONFIRM", ClearCache, onCancel: null);

    private void ClearCache()
    {
        CacheUtility.ClearAssetBundleCache();
        CacheUtility.ClearMasterDataCache();
        CacheUtility.ClearPuzzleSettingCache();
        CacheUtility.ClearMemory();
        OpenDialogOkWithKey("UI_DIALOG_CACHE_CLEAR_FINISH", onOk: null);
    }
}
