using System.Collections;

namespace Brindlecourt;

/// <summary>From the list of steps through a story, and what it does to the room, to whatever follows it.</summary>
/// <param name="touchBlocker">Lies over the screen while a room changes before its story begins.</param>
public sealed class MyRoomStories(MyRoomPresenter home, MyRoomMansion mansion, SceneObject touchBlocker)
{
    private const string RoomClearWindowPath = "Prefab/MyRoom/RoomClearWindow";

    public static bool IsStoryListForcedAfterPuzzle => SceneHistory.PreviousScene == SceneName.Puzzle && IsStoryListForced;

    private static StoryProgressDataAccessor Progress => UserDataAccessorManager.StoryProgressDataAccessor;

    private static MyRoomDataAccessor MyRoom => UserDataAccessorManager.MyRoomDataAccessor;

    /// <summary>A beginner is led from every stage and every story straight to the next step.</summary>
    private static bool IsStoryListForced =>
        !Progress.IsStoryFinished(MasterDataAccessor.ConstMasterData.GetConstString("force_open_story_list_condition_story_key"));

    public void OpenStoryListWindow()
    {
        var list = home.PushCanvasTemplate<StoryListWindow>(StoryListWindow.TemplatePath);
        list.PhotographRoom = home.PhotographRoom;
        list.LoadStoryList();
        list.OnStoryStarted = story =>
        {
            list.OnBeforeDestroyed -= OnStoryListClosed;
            PlayStoryWithUpdateRoomObject(story);
        };
        list.OnPlayPuzzle = () =>
        {
            list.OnBeforeDestroyed -= OnStoryListClosed;
            home.OpenPuzzleConfirmWindow();
        };
        list.OnBeforeDestroyed += OnStoryListClosed;
        home.View.HideUiWithoutResourceHeader();
        home.View.ShowHeader();
    }

    /// <summary>For a beginner who comes from a stage, and for every player who comes from a replay.</summary>
    public bool OpenStoryListIfNeeded()
    {
        if (!IsStoryListForcedAfterPuzzle && !Progress.NeedOpenStoryListWindow)
        {
            return false;
        }

        Progress.NeedOpenStoryListWindow = false;
        OpenStoryListWindow();
        return true;
    }

    /// <summary>A free story that waits in this room plays by itself.</summary>
    public bool PlayStoryIfNeeded()
    {
        if (home.CanvasStack.HasCanvas || Progress.GetUnconditionalStoryKeyNotRead() is not { } story || story.RoomKey != MyRoom.CurrentRoom)
        {
            return false;
        }

        PlayStory(story);
        return true;
    }

    /// <summary>Not only of the current room: the last story walks down to the hall before its own room is cleared.</summary>
    public bool OpenDueRoomClear() => MasterDataAccessor.RoomMaster.InfoList.Any(room => OpenRoomClearIfNeeded(room.RoomKey));

    public bool OpenTutorialIfNeeded(TutorialMasterInfo.TimingFlag timingFlag, string conditionKey)
    {
        if (UserDataAccessorManager.TutorialDataAccessor.GetTutorialMasterIfNeeded(timingFlag, conditionKey) is not { } tutorial)
        {
            return false;
        }

        var lesson = home.PushCanvas(TutorialImageDialog.Create(tutorial));
        lesson.OnAfterCloseAnimation += () => home.ReturnToRoom(autoOpenPopup: false);
        if (UserDataAccessorManager.PuzzleDataAccessor.CurrentStageNo == 1)
        {
            // A new player has nothing else to do, and wants to play at last.
            lesson.LeadTo("UI_TO_PUZZLE", static () => PuzzleStartConfirmationPresenter.EnterStage(supportItems: default));
        }

        return true;
    }

    private void OnStoryListClosed()
    {
        if (!OpenDueRoomClear())
        {
            home.ReturnToRoom(autoOpenPopup: false);
        }
    }

    /// <summary>A story whose first page changes the room has that done before its window opens.</summary>
    private void PlayStoryWithUpdateRoomObject(StoryConditionMasterInfo story)
    {
        if (!MasterDataAccessor.GetOrLoadStoryBodyMaster(story.RoomKey).IsStoryStartWithRoomObjectCommand(story.StoryKey))
        {
            PlayStory(story);
            return;
        }

        touchBlocker.SetActive(true);
        home.RemoveAllCharacters();
        if (story.RoomKey == MyRoom.CurrentRoom)
        {
            UpdateRoomObject(story, () =>
            {
                touchBlocker.SetActive(false);
                PlayStory(story);
            });
            return;
        }

        home.LoadRoomWithFadeOut(story.RoomKey, () =>
        {
            touchBlocker.SetActive(false);
            if (story.RoomKey == MyRoom.CurrentRoom)
            {
                PlayStoryWithUpdateRoomObject(story);
            }
            else
            {
                home.ReturnToRoom(autoOpenPopup: false);
            }
        });
    }

    private void PlayStory(StoryConditionMasterInfo story)
    {
        home.RemoveAllCharacters();
        home.View.HideUi();
        if (story.RoomKey == MyRoom.CurrentRoom)
        {
            OpenStoryWindow(story);
        }
        else
        {
            home.LoadRoomWithFadeOut(story.RoomKey, () => OpenStoryWindow(story));
        }
    }

    private void OpenStoryWindow(StoryConditionMasterInfo story)
    {
        var window = home.PushCanvasTemplate<StoryWindow>(StoryWindow.TemplatePath);
        window.OnBeforeDestroyed += () => OnStoryFinished(story);
        window.OnEnterRoomObjectProcess = _ => UpdateRoomObject(story, window.OnExitRoomObjectProcess);

        // The story does not wait for a [goto], so what it does next would meet the room that is being left.
        Routine? walk = null;
        window.OnGotoRoom = roomKey => walk = home.StartRoutine(OnGotoRoomByStoryCommand(roomKey));
        window.OnGoOutFromRoom = () => AfterWalk(mansion.ShowFromOutside);
        window.OnControlRoomCharacter = order => AfterWalk(room => room.ControlCharacter(order, home.CharacterPopupFlag));
        window.LoadStoryData(story.RoomKey, story.StoryKey, home.WorldCamera, sendEventLog: true);

        void AfterWalk(Action<RoomAssetView> act) => home.StartRoutine(WaitForWalk(act));

        IEnumerator WaitForWalk(Action<RoomAssetView> act)
        {
            if (walk is { IsRunning: true })
            {
                yield return walk;
            }

            if (window.IsAlive && home.View.LoadedRoom is { } room)
            {
                act(room);
            }
        }
    }

    private void OnStoryFinished(StoryConditionMasterInfo story)
    {
        // A story may end while it looks at the house from outside.
        if (mansion.IsActive)
        {
            mansion.GoToLoadedRoom(withAnimation: false, onArrived: null);
        }

        home.PlayBgm();
        GoOnAfter(story);

        // Whoever reads quickly clicks once too often, and right there the next button comes up.
        InputGuard.Cover(home.CanvasStack.TopCanvas?.Object ?? home.Object, InputGuard.SurpriseSeconds);
    }

    private void GoOnAfter(StoryConditionMasterInfo story)
    {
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
            home.View.LoadedRoom?.ChangeAllCharacterToIdleState();
            home.ReturnToRoom(autoOpenPopup: true);
        }
    }

    private void OpenReviewRequestIfNeeded()
    {
        var dialog = home.OpenDialogOkCancelWithKey("UI_DIALOG_REQUEST_REVIEW", PlatformUtility.RequestReview, onCancel: null);
        dialog.OnAfterCloseAnimation += () => home.ReturnToRoom(autoOpenPopup: true);
    }

    /// <summary>Exactly one of the changes carries the story on: the furniture, or else the new dirt, or else the old.</summary>
    private void UpdateRoomObject(StoryConditionMasterInfo story, Action onFinished)
    {
        var (addsObject, addsDirt, removesDirt) = (story.AddObject.Length > 0, story.AddDirty.Length > 0, story.RemoveObject.Length > 0);
        if (home.View.LoadedRoom is not { } room || !(addsObject || addsDirt || removesDirt))
        {
            onFinished();
            return;
        }

        MyRoom.UpdateModifiedFlag(story.RoomKey, isModified: true);
        if (removesDirt)
        {
            room.RemoveDirtyObject(story.RemoveObject, addsObject || addsDirt ? null : onFinished);
        }

        if (addsDirt)
        {
            room.AddDirtyObject(story.AddDirty, addsObject ? null : onFinished);
        }

        if (addsObject)
        {
            var holder = room.FindRoomObject(story.AddObject);
            room.PlaceRoomObject(story.AddObject, holder is null ? onFinished : () => home.ChooseFirstLook(holder, onFinished));
        }
    }

    private IEnumerator OnGotoRoomByStoryCommand(string roomKey)
    {
        var isInMansion = mansion.IsActive;
        yield return home.LoadRoomRoutine(MasterDataAccessor.RoomMaster.GetInfo(roomKey), loadCharacter: false, isInMansion);

        // It may hold a keepsake of this story by now.
        MyRoom.UpdateModifiedFlag(roomKey, isModified: true);
        if (isInMansion && mansion.IsActive)
        {
            mansion.GoToLoadedRoom(withAnimation: false, onArrived: null);
        }
    }

    /// <summary>It ends in the mansion, where the room lights up and the next one opens.</summary>
    private bool OpenRoomClearIfNeeded(string roomKey)
    {
        if (MasterDataAccessor.RoomMaster.GetInfo(roomKey) is not { } room || !Progress.IsRoomClearDue(roomKey))
        {
            return false;
        }

        home.View.HideUi();
        var window = home.PushCanvasTemplate<RoomClearWindow>(RoomClearWindowPath);
        window.Show(room);
        EventTracker.Instance.SendRoomClearEvent(room);
        window.OnAfterCloseAnimation += () =>
        {
            AutoBackupManager.Instance.StartBackup();
            mansion.OpenDownloadRoomAssetIfNeeded(MasterDataAccessor.RoomMaster.GetNextRoomMaster(room), () => GoOutFromClearedRoom(roomKey));
        };
        return true;
    }

    /// <summary>Only the window that is left gets a new photograph and the camera, so it must be the one that lights up.</summary>
    private void GoOutFromClearedRoom(string roomKey)
    {
        if (roomKey == MyRoom.CurrentRoom)
        {
            mansion.GoOutFromRoom();
        }
        else
        {
            home.LoadRoomWithFadeOut(roomKey, mansion.GoOutFromRoom);
        }
    }
}
