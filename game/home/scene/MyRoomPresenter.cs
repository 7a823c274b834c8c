/*
 * Brings up the home scene and picks what the player meets first. StartScene runs
 * InitializeRoutine, which fetches the puzzle stage, loads the room and builds the mansion, and
 * then opens the queue. Inside it a chain of checks runs from the gravest to the mildest: a failed
 * save, a missing stage, a first screen, notices, an update and finally the due windows. The first
 * check that applies ends the chain, but the queue is still opened afterwards, so whatever was
 * enqueued on the way appears.
 */
using System.Collections;

namespace Brindlecourt;

/// <summary>
/// Home: the room that the player is restoring. This part brings it up and decides what is shown first; the others are named by
/// what they look after.
/// </summary>
public sealed partial class MyRoomPresenter : HomePresenter
{
    private const float DownloadedSeconds = 0.5f;

    [FromTemplate] private MyRoomView _view = null!;
    [FromTemplate] private RoomObjectChangeWindow _roomObjectChangeTemplate = null!;
    [FromTemplate] private Camera _worldCamera = null!;
    [FromTemplate] private MansionView _mansionView = null!;
    [FromTemplate] private RoomCapture _roomCapture = null!;
    [FromTemplate] private SceneObject _touchBlocker = null!;
    [FromTemplate] private SceneTransitionFader _fader = null!;
    [FromTemplate] private AssetReference _seGoOutRoom = null!;

    /// <summary>
    /// The latest load of figures. LoadRoomCharacters and RemoveAllCharacters stop it before they
    /// touch the figures.
    /// </summary>
    private Routine? _loadCharacterRoutine;
    private MyRoomMansion _mansion = null!;
    private MyRoomStories _stories = null!;

    public MyRoomView View => _view;

    public Camera WorldCamera => _worldCamera;

    /// <summary>The sides on which event buttons stand, of which speech bubbles keep clear.</summary>
    public RoomCharacterPopup.PaddingFlag CharacterPopupFlag { get; private set; }

    private static StoryProgressDataAccessor Progress => UserDataAccessorManager.StoryProgressDataAccessor;

    private static MyRoomDataAccessor MyRoom => UserDataAccessorManager.MyRoomDataAccessor;

    private static PuzzleDataAccessor PuzzleData => UserDataAccessorManager.PuzzleDataAccessor;

    private static ProfileDataAccessor Profile => UserDataAccessorManager.ProfileDataAccessor;

    protected override void OnCreate()
    {
        base.OnCreate();
        _mansion = new MyRoomMansion(this, _mansionView);
        // Takes the mansion helper, so that one has to be created first.
        _stories = new MyRoomStories(this, _mansion, _touchBlocker);
    }

    protected override IEnumerator StartScene()
    {
        yield return InitializeRoutine();
        // Reached also when the routine above has left early, since its yield break ends only
        // itself. The window for missing lives depends on this: it is enqueued and not opened
        // there.
        OpenQueue();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();

        // A room is a hundred megabytes that no other scene shows.
        RoomTemplateCache.Clear();
    }

    public static void GotoTitleScene() => SceneNavigator.Instance.Change(SceneName.Title);

    /// <summary>
    /// Missing means both: the current stage is not in the cache, and its archive is one that
    /// should be downloaded. InitializeRoutine asks twice, before the download and again once the
    /// room stands.
    /// </summary>
    private static bool IsStageMissing(string stageArchiveName) =>
        !PuzzleStageSettingCache.HasStageInCache(PuzzleStageSettingUtility.CurrentStageName())
        && PuzzleStageDownloadManager.ShouldDownloadArchive(stageArchiveName);

    /// <summary>Whether it has worked is seen by asking for the stage again.</summary>
    private static IEnumerator DownloadPuzzleStageIfNeeded(string stageArchiveName)
    {
        if (!IsStageMissing(stageArchiveName))
        {
            yield break;
        }

        CloudServicesManager.AddLog("Download Puzzle Stage Archive: " + stageArchiveName);
        var destination = PuzzleStageDownloadManager.GetDownloadArchivePath(stageArchiveName);
        using (var queue = new AssetDownloadQueue())
        {
            queue.Add(stageArchiveName, UrlManager.PuzzleDataBaseUrl + stageArchiveName, destination);
            yield return queue.Download();
        }

        // The queue gives no result here, so the file itself tells whether the download arrived.
        // Unpacking it then decides whether it is usable.
        if (!Disk.Current.Exists(destination))
        {
            CloudServicesManager.AddLog("Download Fail PuzzleArchive File: " + destination);
        }
        else if (PuzzleStageSettingCache.ExtractArchive(stageArchiveName))
        {
            CloudServicesManager.AddLog("Download Puzzle Success");
            yield return Wait.Seconds(DownloadedSeconds);
        }
        else
        {
            // A broken archive must not stay at the place where a good one is expected.
            FileUtility.DeleteFile(destination);
            CloudServicesManager.AddLog("Broken PuzzleArchive File: " + destination);
            CacheUtility.ClearMemory();
            yield return null;
        }
    }

    private IEnumerator InitializeRoutine()
    {
        yield return null;
        var stageArchiveName = PuzzleStageDownloadManager.GetCurrentStageArchiveName();
        yield return DownloadPuzzleStageIfNeeded(stageArchiveName);
        RegisterViewEvent();

        // Reading them for the first time would hold up the window that asks.
        _ = UserDataAccessorManager.ItemPossessionNumDataAccessor;
        var room = MyRoom.CurrentOrDefaultRoomMaster;
        // Set before the load, which then finds no other room to unload. It also settles the key
        // when the default room has stepped in.
        MyRoom.ChangeCurrentRoom(room.RoomKey);
        yield return LoadRoomRoutine(room, loadCharacter: true, isInMansion: false);
        yield return _mansion.BuildMansionOutOfSight();
        _view.ShowUi();

        // The room and the mansion are built by now, so the player does not watch them being put
        // together.
        SceneNavigator.Instance.BeginFadeInIfNeeded();

        SceneObjectUtility.CreateComponentObject<IapManager>(nameof(IapManager));
        SceneObjectUtility.CreateComponentObject<IapHandler>(nameof(IapHandler));
        // The save error comes first, and either dialog leads back to the title. The stage's
        // settings are read only after this point, because they need the stage to be there.
        if (OpenSaveErrorIfNeeded() || OpenStageMissingIfNeeded(stageArchiveName))
        {
            yield break;
        }

        PuzzleStageSettingUtility.PreLoadCurrentStageSetting();
        PuzzleData.ResetPlayMode();
        // A player who is not logged in gets the room without notices, update check or queued
        // windows.
        if (OpenFirstScreenIfNeeded() || !Profile.IsLoggedIn)
        {
            yield break;
        }

        var notices = UserDataAccessorManager.NoticeDataAccessor;
        if (notices.ShouldCheckNotice)
        {
            yield return notices.SendNoticeApi(this);
        }

        // Asked after the notices have been fetched. If an update is needed, nothing else is
        // enqueued, as the dialog leads to the title.
        if (UpdateChecker.Instance.NeedUpdate || ForceUpdateVersion.RequireUpdateApplication)
        {
            OpenDialogOkWithKey("UI_DIALOG_GOTO_TITLE_BY_NEW_MASTER", GotoTitleScene);
        }
        else
        {
            EnqueueWindows();
        }
    }

    /// <summary>Fills the queue with what is due, and opens nothing.</summary>
    private void EnqueueWindows()
    {
        foreach (var attraction in HomeAttractions.All)
        {
            attraction.EnqueueWindows(this);
        }
    }

    private bool OpenSaveErrorIfNeeded()
    {
        if (!UserDataSaveResult.Failed)
        {
            return false;
        }

        SaveErrorDialog.Open(
            UserDataSaveResult.Result, UserDataFailedSaveRecorder.Apply, GotoTitleScene, (title, body, onOk) => OpenDialogOk(title, body, onOk));
        return true;
    }

    private bool OpenStageMissingIfNeeded(string stageArchiveName)
    {
        if (!IsStageMissing(stageArchiveName))
        {
            return false;
        }

        OpenDialogOkWithKey("UI_DOWNLOAD_PUZZLE_DATA_FAIL", GotoTitleScene);
        return true;
    }

    /// <summary>The first that applies has this visit to itself.</summary>
    private bool OpenFirstScreenIfNeeded()
    {
        // Each check opens or enqueues its screen as a side effect, so their order is their
        // priority, and the rest must not be asked once one has applied.
        if (_stories.PlayStoryIfNeeded())
        {
            return true;
        }

        if (HomeAttractions.LiveEvents.Any(live => live.OpenWindowAfterPuzzle(this)))
        {
            return true;
        }

        if (PuzzleData.IsPuzzleLifeShortageToContinue)
        {
            // Cleared as it is used, so the shortage is shown once and not again on the next
            // visit.
            PuzzleData.IsPuzzleLifeShortageToContinue = false;
            Enqueue(() =>
            {
                var dialog = OpenPuzzleLifeShortageWindow();
                // Covers the window for a moment against touches, as it appears without the player
                // having asked for it.
                InputGuard.Cover(dialog.Object, InputGuard.SurpriseSeconds);
                return dialog;
            });
            return true;
        }

        if (UserDataAccessorManager.ABTestDataAccessor.CanReceiveInitialLifeBonus(PuzzleData.CurrentStageNo, out var bonusSec))
        {
            OpenInitialLifeBonus(PuzzleData.CurrentStageNo, bonusSec);
            return true;
        }

        // The condition is the number before the current stage: a player who now stands at stage
        // 12 gets the lesson kept under "11".
        return _stories.OpenTutorialIfNeeded(TutorialMasterInfo.TimingFlag.AfterPuzzle, $"{PuzzleData.CurrentStageNo - 1}")
            || _stories.OpenStoryListIfNeeded();
    }

    private void OpenInitialLifeBonus(int stage, int bonusSec)
    {
        // The stage is handed in, so the bonus is received for the same number that was checked,
        // even if the callback runs later.
        var dialog = RewardDialog.For(Gift.Grant(
            GiftReason.InitialLifeBonus, "INFINITE_HEART", bonusSec, () => UserDataAccessorManager.ABTestDataAccessor.ReceiveInitialLifeBonus(stage)));
        dialog.UpdateTitle(StringMasterData.Get("UI_ABTEST_LIFE_BONUS_DIALOG"));
        PushCanvas(dialog).OnAfterCloseAnimation += () =>
        {
            if (MyRoomStories.IsStoryListForcedAfterPuzzle)
            {
                _stories.OpenStoryListWindow();
            }
            else
            {
                // InitializeRoutine ended early for this dialog, so the windows it would have
                // enqueued are made up for here. The queue needs opening again because StartScene
                // does that only once.
                EnqueueWindows();
                OpenQueue();
            }
        };
    }
}
