/*
 * Takes the player out to the mansion and back into a room, and fetches what a room needs. Leaving
 * suspends the room and removes its characters. Returning blocks clicks on the mansion, loads the
 * room or just its characters, plays the move and gives touch back on arrival.
 * OpenDownloadRoomAssetIfNeeded runs its callback only once the assets and the mansion floor are
 * there, while a failed download leads to the title.
 */
using System.Collections;

namespace Brindlecourt;

// The way out to the mansion and back into a room.
public sealed partial class MyRoomPresenter
{
    private static readonly Vector2 OutOfSight = new(3000f, 0f);

    private IEnumerator BuildMansionOutOfSight()
    {
        // The position is kept before the mansion is moved away. One standing at (0, 0) is built
        // at (3000, 0) while active, then put back at (0, 0) and switched off.
        var (mansion, position) = (_mansionView.Object, _mansionView.Object.Position);
        mansion.Position = OutOfSight;
        mansion.SetActive(true);
        yield return _mansionView.InitializeRoutine();
        mansion.Position = position;
        mansion.SetActive(false);
    }

    private IEnumerator ReloadMansionView(Action onFinished)
    {
        // The old floors go first, then the mansion is built again. The callback waits for the
        // whole build, so it can rely on the new floors.
        _mansionView.ClearLoadedFloors();
        yield return BuildMansionOutOfSight();
        onFinished();
    }

    private void OnMansionButtonPushed()
    {
        // A clear that was put off ends in the mansion as well.
        if (!OpenDueRoomClear())
        {
            SEManager.Instance.Play(_seGoOutRoom);
            GoOutFromRoom();
        }
    }

    /// <summary>Without a room, or without a window for it, the player stays at home.</summary>
    private void GoOutFromRoom()
    {
        // The second test also performs the move, so it must run only with a loaded room. The room
        // is suspended only after it has succeeded.
        if (_view.LoadedRoom is { } room && _mansionView.GoOutFromRoom(room, MyRoom.CurrentRoom, withAnimation: true))
        {
            SuspendRoom();
            RemoveAllCharacters();
        }
        else
        {
            _view.EnableRoomTouch();
            ReturnToRoom(autoOpenPopup: false);
        }
    }

    private IEnumerator GotoRoomFromMansion(string roomKey)
    {
        _mansionView.EnableClick = false;
        // If the room is still loaded, only its characters are fetched again, since they were
        // removed on the way out.
        if (IsRoomShown(roomKey))
        {
            PlayBgm();
            yield return LoadRoomCharacters(removeAllFirst: true, autoOpenPopup: false);
        }
        else
        {
            // Nobody stands in a room before its first scene.
            var hasCharacters = MasterDataAccessor.StoryConditionMaster.GetConditions(roomKey) is not [var first, ..]
                || Progress.IsStoryFinished(first.StoryKey);
            // A room without story conditions gets characters, and so does one whose first listed
            // story is finished. If that first story is unread, the room is loaded empty.
            RoomLoader.UnLoadAllCharacter();
            yield return LoadRoomRoutine(MasterDataAccessor.RoomMaster.GetInfo(roomKey), hasCharacters, isInMansion: true);
        }

        // If loading did not bring up the room, the player stays in the mansion, so clicks must
        // work again before the routine ends.
        if (!IsRoomShown(roomKey))
        {
            _mansionView.EnableClick = true;
            yield break;
        }

        GoToLoadedRoom(withAnimation: true, () =>
        {
            _view.EnableRoomTouch();
            UpdateStoryBadges();
            // When a story starts, the UI stays hidden and the default popup is left out, as the
            // story takes over.
            if (!PlayStoryIfNeeded())
            {
                _view.ShowUi();
                ShowDefaultCharacterPopup();
            }
        });
    }

    /// <summary>
    /// Needs a loaded room, so callers must make sure of it first. Camera and room are both set to
    /// the origin before onArrived runs.
    /// </summary>
    private void GoToLoadedRoom(bool withAnimation, Action? onArrived)
    {
        var room = _view.LoadedRoom!;
        _mansionView.GoToRoom(room, MyRoom.CurrentRoom, withAnimation, () =>
        {
            _worldCamera.Object.Position = room.Object.Position = Vector2.Zero;
            onArrived?.Invoke();
        });
    }

    /// <summary>Fetches what the room needs and adds its floor to the mansion, as far as either is missing. It cannot be declined.</summary>
    private void OpenDownloadRoomAssetIfNeeded(RoomMasterInfo? room, Action onReady)
    {
        if (room is null)
        {
            onReady();
            return;
        }

        // Chosen before any download: a floor already in the mansion leads straight to onReady, a
        // missing one first has the mansion rebuilt.
        var onDownloaded = _mansionView.IsLoaded(room.MansionAssetAddress) ? onReady : () => StartRoutine(ReloadMansionView(onReady));
        var addresses = AssetDownloadManager.GetDownloadAddressesForRoom(room).ToList();
        var size = AssetAddressUtility.CalcTotalDownloadSize(addresses);
        // With everything already on the device the size is 0, and neither question nor download
        // window appears.
        if (size <= 0)
        {
            onDownloaded();
        }
        else if (UrlManager.IsServerShared)
        {
            // Cancelling calls this method again, which works out the size anew and asks once
            // more. When the server is not shared, the download starts without a question.
            OpenDialogOkCancel(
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

    private void Download(List<string> addresses, Action onDownloaded)
    {
        var window = PushCanvasTemplate<AssetDownloadWindow>(AssetDownloadWindow.TemplatePath);
        // Set before StartDownload, so that even a download finishing at once finds its handler.
        window.OnDownloadFinished = hasSucceeded =>
        {
            if (hasSucceeded)
            {
                onDownloaded();
            }
            else
            {
                OpenDialogOkWithKey(window.FailureKey, GotoTitleScene);
            }
        };
        window.StartDownload(addresses);
    }
}
