/*
 * Steers the changes between home and mansion: MyRoomPresenter owns the room, its figures and the
 * dialogs, MansionView does the flights, and this class puts their steps in order. A tap on a room
 * in the mansion runs GotoRoomFromMansion, which loads the room if it is not the one shown and
 * then flies to it. OpenDownloadRoomAssetIfNeeded is a separate path that ends in its callback
 * once files and floor are there. The mansion must have been built before it is shown.
 */
using System.Collections;

namespace Brindlecourt;

/// <summary>The way out to the mansion and back into a room.</summary>
public sealed class MyRoomMansion
{
    private static readonly Vector2 OutOfSight = new(3000f, 0f);

    private readonly MyRoomPresenter _home;
    private readonly MansionView _mansionView;

    public MyRoomMansion(MyRoomPresenter home, MansionView mansionView)
    {
        (_home, _mansionView) = (home, mansionView);
        // The routine runs on the presenter, as this class is no Behaviour and cannot run one
        // itself.
        mansionView.OnRoomClicked += roomKey => home.StartRoutine(GotoRoomFromMansion(roomKey));
    }

    public bool IsActive => _mansionView.IsActive;

    private static MyRoomDataAccessor MyRoom => UserDataAccessorManager.MyRoomDataAccessor;

    public IEnumerator BuildMansionOutOfSight()
    {
        // The position is read before the move, so that it can be restored after the build.
        var (mansion, position) = (_mansionView.Object, _mansionView.Object.Position);
        mansion.Position = OutOfSight;
        // The mansion has to be active while it initializes, so it is built far to the side where
        // it is not seen, and only then put back and switched off.
        mansion.SetActive(true);
        yield return _mansionView.InitializeRoutine();
        mansion.Position = position;
        mansion.SetActive(false);
    }

    /// <summary>Without a room, or without a window for it, the player stays at home.</summary>
    public void GoOutFromRoom()
    {
        if (_home.View.LoadedRoom is { } room && _mansionView.GoOutFromRoom(room, MyRoom.CurrentRoom, withAnimation: true))
        {
            // Only after the mansion has accepted the room, because a refusal leaves the player in
            // it.
            _home.SuspendRoom();
            _home.RemoveAllCharacters();
        }
        else
        {
            _home.View.EnableRoomTouch();
            _home.ReturnToRoom(autoOpenPopup: false);
        }
    }

    /// <summary>For a story, without a flight.</summary>
    public void ShowFromOutside(RoomAssetView room) => _mansionView.GoOutFromRoom(room, MyRoom.CurrentRoom, withAnimation: false);

    public void GoToLoadedRoom(bool withAnimation, Action? onArrived)
    {
        // The caller has to make sure that a room is loaded.
        var room = _home.View.LoadedRoom!;
        _mansionView.GoToRoom(room, MyRoom.CurrentRoom, withAnimation, () =>
        {
            // The flight may leave room and camera elsewhere; at home both are at the origin.
            _home.WorldCamera.Object.Position = room.Object.Position = Vector2.Zero;
            onArrived?.Invoke();
        });
    }

    /// <summary>Fetches what the room needs and adds its floor to the mansion, as far as either is missing. It cannot be declined.</summary>
    public void OpenDownloadRoomAssetIfNeeded(RoomMasterInfo? room, Action onReady)
    {
        if (room is null)
        {
            onReady();
            return;
        }

        // Chosen before the download: if the mansion already has this floor, onReady follows
        // directly, otherwise the mansion is rebuilt first. That also holds when there is nothing
        // to download.
        var onDownloaded = _mansionView.IsLoaded(room.MansionAssetAddress) ? onReady : () => _home.StartRoutine(ReloadMansionView(onReady));
        var addresses = AssetDownloadManager.GetDownloadAddressesForRoom(room).ToList();
        var size = AssetAddressUtility.CalcTotalDownloadSize(addresses);
        if (size <= 0)
        {
            onDownloaded();
        }
        else if (UrlManager.IsServerShared)
        {
            _home.OpenDialogOkCancel(
                "",
                StringMasterData.Format("UI_DOWNLOAD_CONFIRM_BODY", AssetDownloadManager.GetDownloadSizeText(size)),
                onOk: () => Download(addresses, onDownloaded),
                onCancel: () => OpenDownloadRoomAssetIfNeeded(room, onReady));
        }
        else
        {
            Download(addresses, onDownloaded);
        }
    }

    private IEnumerator ReloadMansionView(Action onFinished)
    {
        // The old floors go first, since the build that follows loads the mansion again as a
        // whole.
        _mansionView.ClearLoadedFloors();
        yield return BuildMansionOutOfSight();
        onFinished();
    }

    private IEnumerator GotoRoomFromMansion(string roomKey)
    {
        // A second tap during loading would start another routine beside this one.
        _mansionView.EnableClick = false;
        if (_home.IsRoomShown(roomKey))
        {
            // The room is still there, so only music and figures are brought back.
            _home.PlayBgm();
            yield return _home.LoadRoomCharacters(removeAllFirst: true, autoOpenPopup: false);
        }
        else
        {
            // Nobody stands in a room before its first scene.
            var hasCharacters = MasterDataAccessor.StoryConditionMaster.GetConditions(roomKey) is not [var first, ..]
                || UserDataAccessorManager.StoryProgressDataAccessor.IsStoryFinished(first.StoryKey);
            RoomLoader.UnLoadAllCharacter();
            // Figures are wanted if the room has no story rows at all or if the story of its first
            // row is finished.
            yield return _home.LoadRoomRoutine(MasterDataAccessor.RoomMaster.GetInfo(roomKey), hasCharacters, isInMansion: true);
        }

        // Asked again because loading can fail; only a room that is really shown can be flown to.
        if (_home.IsRoomShown(roomKey))
        {
            GoToLoadedRoom(withAnimation: true, _home.EnterRoom);
        }
        else
        {
            // The player stays in the mansion and must be able to tap again.
            _mansionView.EnableClick = true;
        }
    }

    private void Download(List<string> addresses, Action onDownloaded)
    {
        var window = _home.PushCanvasTemplate<AssetDownloadWindow>(AssetDownloadWindow.TemplatePath);
        // Set before the start, so that a download that ends at once is not missed.
        window.OnDownloadFinished = hasSucceeded =>
        {
            if (hasSucceeded)
            {
                onDownloaded();
            }
            else
            {
                // After a failure onDownloaded is not called; the dialog leads to the title scene
                // instead.
                _home.OpenDialogOkWithKey(window.FailureKey, MyRoomPresenter.GotoTitleScene);
            }
        };
        window.StartDownload(addresses);
    }
}
