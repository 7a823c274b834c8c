/*
 * Takes the player from the story list through a story and on to the next screen.
 * PlayStoryWithUpdateRoomObject and PlayStory bring up the story's room, and OpenStoryWindow
 * connects the window's commands to the room and the mansion. When that window goes,
 * OnStoryFinished picks what follows: a room clear, a tutorial, the list again, a review request
 * or the plain room. Callbacks drive the flow, so each path has to call its continuation, or the
 * screen stays without its buttons or the story stands still.
 */
using System.Collections;

namespace Brindlecourt;

// From the list of steps through a story, and what it does to the room, to whatever follows it.
public sealed partial class MyRoomPresenter
{
    private const string RoomClearWindowPath = "Prefab/MyRoom/RoomClearWindow";

    private void OpenStoryListWindow()
    {
        var list = PushCanvasTemplate<StoryListWindow>(StoryListWindow.TemplatePath);
        list.LoadStoryList();
        list.OnStoryStarted = story =>
        {
            // The list is about to go because a story begins. With the handler still attached, its
            // closing would bring back the buttons and figures, or open a room clear, under the
            // story.
            list.OnBeforeDestroyed -= OnStoryListClosed;
            PlayStoryWithUpdateRoomObject(story);
        };
        list.OnPlayPuzzle = () =>
        {
            list.OnBeforeDestroyed -= OnStoryListClosed;
            OpenPuzzleConfirmWindow();
        };
        list.OnBeforeDestroyed += OnStoryListClosed;
        _view.HideUiWithoutResourceHeader();
        _view.ShowHeader();
    }

    private void OnStoryListClosed()
    {
        // A room clear that is due takes precedence and leads out to the mansion itself. The
        // search stops at the first room whose window opens, so one closing of the list opens one
        // at most.
        if (!OpenDueRoomClear())
        {
            ReturnToRoom(autoOpenPopup: false);
        }
    }

    private void ReturnToRoom(bool autoOpenPopup)
    {
        _view.ShowUi();
        UpdateStoryBadges();
        LoadRoomCharacters(removeAllFirst: false, autoOpenPopup);
    }

    /// <summary>A free story that waits in this room plays by itself.</summary>
    private bool PlayStoryIfNeeded()
    {
        // An open window, no unread free story, or a story of another room each leave the screen
        // to the caller, who then shows the buttons or looks for something else.
        if (CanvasStack.HasCanvas || Progress.GetUnconditionalStoryKeyNotRead() is not { } story || story.RoomKey != MyRoom.CurrentRoom)
        {
            return false;
        }

        PlayStory(story);
        return true;
    }

    /// <summary>A story whose first page changes the room has that done before its window opens.</summary>
    private void PlayStoryWithUpdateRoomObject(StoryConditionMasterInfo story)
    {
        if (!MasterDataAccessor.GetOrLoadStoryBodyMaster(story.RoomKey).IsStoryStartWithRoomObjectCommand(story.StoryKey))
        {
            PlayStory(story);
            return;
        }

        // Blocks touches while the room changes without a story window above it. Each callback
        // below lifts the block before it goes on.
        _touchBlocker.SetActive(true);
        RemoveAllCharacters();
        if (story.RoomKey == MyRoom.CurrentRoom)
        {
            UpdateRoomObject(story, () =>
            {
                _touchBlocker.SetActive(false);
                PlayStory(story);
            });
            return;
        }

        // From room A with a story of room B, this loads B and calls the method again; the keys
        // then match and the branch above changes the furniture.
        LoadRoomWithFadeOut(story.RoomKey, () =>
        {
            _touchBlocker.SetActive(false);
            // A failed load leaves the old key in place. Without this check the method would call
            // itself and try the same load without end.
            if (story.RoomKey == MyRoom.CurrentRoom)
            {
                PlayStoryWithUpdateRoomObject(story);
            }
            else
            {
                ReturnToRoom(autoOpenPopup: false);
            }
        });
    }

    private void PlayStory(StoryConditionMasterInfo story)
    {
        // Clears the room for the story. It also stops figures that are still loading, which would
        // otherwise turn up in the middle of it.
        RemoveAllCharacters();
        _view.HideUi();
        if (story.RoomKey == MyRoom.CurrentRoom)
        {
            OpenStoryWindow(story);
        }
        else
        {
            LoadRoomWithFadeOut(story.RoomKey, () => OpenStoryWindow(story));
        }
    }

    private void OpenStoryWindow(StoryConditionMasterInfo story)
    {
        var window = PushCanvasTemplate<StoryWindow>(StoryWindow.TemplatePath);
        window.OnBeforeDestroyed += () => OnStoryFinished(story);
        // The story pauses for its change of furniture, and the window's exit callback is what
        // lets it continue.
        window.OnEnterRoomObjectProcess = _ => UpdateRoomObject(story, window.OnExitRoomObjectProcess);

        // The story does not wait for a [goto], so what it does next would meet the room that is being left.
        Routine? walk = null;
        window.OnGotoRoom = roomKey => walk = StartRoutine(OnGotoRoomByStoryCommand(roomKey));
        window.OnGoOutFromRoom = () => AfterWalk(room => _mansionView.GoOutFromRoom(room, MyRoom.CurrentRoom, withAnimation: false));
        window.OnControlRoomCharacter = order => AfterWalk(room => room.ControlCharacter(order, _characterPopupFlag));
        // Comes last, so that the handlers are in place before the story's data is loaded.
        window.LoadStoryData(story.RoomKey, story.StoryKey, _worldCamera, sendEventLog: true);

        void AfterWalk(Action<RoomAssetView> act) => StartRoutine(WaitForWalk(act));

        IEnumerator WaitForWalk(Action<RoomAssetView> act)
        {
            // Waits only for a walk that is still under way; with none, or one that has ended, the
            // order is carried out without a wait.
            if (walk is { IsRunning: true })
            {
                yield return walk;
            }

            // The room is read after the wait, so the order reaches the one walked to. The window
            // may have closed meanwhile, and then the order is dropped.
            if (window.IsAlive && _view.LoadedRoom is { } room)
            {
                act(room);
            }
        }
    }

    private void OnStoryFinished(StoryConditionMasterInfo story)
    {
        // A story may end while it looks at the house from outside.
        if (_mansionView.IsActive)
        {
            GoToLoadedRoom(withAnimation: false, onArrived: null);
        }

        // The story may have ended in another room or with other music, so the current room's is
        // asked for again.
        PlayBgm();
        // The order matters: a room clear that opens keeps the tutorial from being looked up, and
        // either one keeps the list and the buttons away, since both find their own way back when
        // they close.
        if (OpenRoomClearIfNeeded(story.RoomKey) || OpenTutorialIfNeeded(TutorialMasterInfo.TimingFlag.AfterStory, story.StoryKey))
        {
            return;
        }

        if (IsStoryListForced)
        {
            OpenStoryListWindow();
        }
        else if (MasterDataAccessor.ConstMasterData.GetConstString("review_request_story") == story.StoryKey)
        {
            OpenReviewRequestIfNeeded();
        }
        else
        {
            _view.LoadedRoom?.ChangeAllCharacterToIdleState();
            ReturnToRoom(autoOpenPopup: true);
        }
    }

    private void OpenReviewRequestIfNeeded()
    {
        var dialog = OpenDialogOkCancelWithKey("UI_DIALOG_REQUEST_REVIEW", PlatformUtility.RequestReview, onCancel: null);
        // Tied to the closing and not to a button, so the player returns to the room after either
        // answer.
        dialog.OnAfterCloseAnimation += () => ReturnToRoom(autoOpenPopup: true);
    }

    /// <summary>Exactly one of the changes carries the story on: the furniture, or else the new dirt, or else the old.</summary>
    private void UpdateRoomObject(StoryConditionMasterInfo story, Action onFinished)
    {
        var (addsObject, addsDirt, removesDirt) = (story.AddObject.Length > 0, story.AddDirty.Length > 0, story.RemoveObject.Length > 0);
        // With no room or nothing to change the story still has to go on, so the callback runs at
        // once.
        if (_view.LoadedRoom is not { } room || !(addsObject || addsDirt || removesDirt))
        {
            onFinished();
            return;
        }

        MyRoom.UpdateModifiedFlag(story.RoomKey, isModified: true);
        if (removesDirt)
        {
            // With old dirt to remove and new dirt to add, this gets null and the new dirt carries
            // onFinished. If furniture comes as well, both get null. Passing it twice would move
            // the story on twice.
            room.RemoveDirtyObject(story.RemoveObject, addsObject || addsDirt ? null : onFinished);
        }

        if (addsDirt)
        {
            room.AddDirtyObject(story.AddDirty, addsObject ? null : onFinished);
        }

        if (addsObject)
        {
            var holder = room.FindRoomObject(story.AddObject);
            // Furniture that has a holder lets the player choose its look first, and onFinished
            // then waits for OK; without one it runs when the piece is placed.
            room.PlaceRoomObject(story.AddObject, holder is null ? onFinished : () => ChooseFirstLook(holder, onFinished));
        }
    }

    private void ChooseFirstLook(RoomObjectHolder holder, Action onChosen)
    {
        var window = PushCanvasTemplate(_roomObjectChangeTemplate);
        window.IsCancellable = false;
        window.OnVariationChanged = ShowVariation;
        window.OnOk = () =>
        {
            // The index is stored even if the player has changed nothing, so the first look is on
            // record before the story moves on.
            KeepVariation(holder.Object.Name, holder.CurrentIndex, isFirst: true);
            onChosen();
        };
        window.Show(holder, enableTouchOutside: false);
    }

    private IEnumerator OnGotoRoomByStoryCommand(string roomKey)
    {
        var isInMansion = _mansionView.IsActive;
        yield return LoadRoomRoutine(MasterDataAccessor.RoomMaster.GetInfo(roomKey), loadCharacter: false, isInMansion);
        // The load takes time and the story may have left the mansion by then, so both the state
        // before and the state now must say that it is shown.
        if (isInMansion && _mansionView.IsActive)
        {
            GoToLoadedRoom(withAnimation: false, onArrived: null);
        }
    }

    /// <summary>Not only of the current room: the last story walks down to the hall before its own room is cleared.</summary>
    private bool OpenDueRoomClear() => MasterDataAccessor.RoomMaster.InfoList.Any(room => OpenRoomClearIfNeeded(room.RoomKey));

    /// <summary>It ends in the mansion, where the room lights up and the next one opens.</summary>
    private bool OpenRoomClearIfNeeded(string roomKey)
    {
        if (MasterDataAccessor.RoomMaster.GetInfo(roomKey) is not { } room || !Progress.IsRoomClearDue(roomKey))
        {
            return false;
        }

        _view.HideUi();
        var window = PushCanvasTemplate<RoomClearWindow>(RoomClearWindowPath);
        window.Show(room);
        EventTracker.Instance.SendRoomClearEvent(room);
        // The backup starts once the clear window has closed, and the walk out waits in the
        // callback of the next room's download.
        window.OnAfterCloseAnimation += () =>
        {
            AutoBackupManager.Instance.StartBackup();
            OpenDownloadRoomAssetIfNeeded(MasterDataAccessor.RoomMaster.GetNextRoomMaster(room), () => GoOutFromClearedRoom(roomKey));
        };
        return true;
    }

    /// <summary>Only the window that is left gets a new photograph and the camera, so it must be the one that lights up.</summary>
    private void GoOutFromClearedRoom(string roomKey)
    {
        // If the last story ended in the hall, the cleared room is loaded first, because going out
        // starts from the current room.
        if (roomKey == MyRoom.CurrentRoom)
        {
            GoOutFromRoom();
        }
        else
        {
            LoadRoomWithFadeOut(roomKey, GoOutFromRoom);
        }
    }

    private bool OpenTutorialIfNeeded(TutorialMasterInfo.TimingFlag timingFlag, string conditionKey)
    {
        if (UserDataAccessorManager.TutorialDataAccessor.GetTutorialMasterIfNeeded(timingFlag, conditionKey) is not { } tutorial)
        {
            return false;
        }

        var lesson = PushCanvas(TutorialImageDialog.Create(tutorial));
        lesson.OnAfterCloseAnimation += () => ReturnToRoom(autoOpenPopup: false);
        // At stage 1 the lesson gets a way straight into the puzzle; at later stages closing it
        // just leads back to the room.
        if (UserDataAccessorManager.PuzzleDataAccessor.CurrentStageNo == 1)
        {
            // A new player has nothing else to do, and wants to play at last.
            lesson.LeadTo("UI_TO_PUZZLE", static () => PuzzleStartConfirmationPresenter.EnterStage(supportItems: default));
        }

        return true;
    }
}
