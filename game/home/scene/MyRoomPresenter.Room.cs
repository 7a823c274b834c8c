/*
 * Loads the room that the player sees, puts its figures in it, photographs it, and turns taps into
 * speech bubbles or the furniture window. LoadRoomRoutine is the core: it fetches the template,
 * makes the room current, replaces the view and, if asked, hands over to LoadRoomCharacters, whose
 * routine waits for the figures one after another. MyRoom holds the key of the current room and
 * _view the loaded one, and a load changes the key just before the view. The running character
 * routine is kept in _loadCharacterRoutine, so that a new load or a removal can stop it.
 */
using System.Collections;

namespace Brindlecourt;

// The room on the screen with its figures, and what a tap in it does.
public sealed partial class MyRoomPresenter
{
    private const string MascotKey = "Tamblin";
    private const float CharacterFadeSeconds = 0.2f;

    // The list shows the room at most so large, compared with the screen.
    private const float PhotographScale = 0.82f;

    private static RoomMasterInfo? CurrentRoomMaster => MasterDataAccessor.RoomMaster.GetInfo(MyRoom.CurrentRoom);

    /// <summary>
    /// Looks up the current room at the moment of the call, so LoadRoomRoutine calls it after the
    /// key has changed; earlier it would ask for the music of the room being left.
    /// </summary>
    public override void PlayBgm() => BGMSwitcher.Play(MyRoom.CurrentOrDefaultRoomMaster.BGMAddress);

    /// <summary>
    /// The key alone is not enough: InitializeRoutine makes a room current before a view of it is
    /// loaded.
    /// </summary>
    public bool IsRoomShown(string roomKey) => _view.LoadedRoom is not null && MyRoom.CurrentRoom == roomKey;

    /// <summary>Without its figures. Of a room that is not on the screen there is the photograph from its window, which outlines nothing.</summary>
    /// <param name="names">Of furniture and dirt to be outlined.</param>
    public RoomPicture? PhotographRoom(string roomKey, IEnumerable<string> names)
    {
        if (!IsRoomShown(roomKey))
        {
            return _roomCapture.FindPhotograph(roomKey) is { } old ? new RoomPicture(old, []) : null;
        }

        var room = _view.LoadedRoom!;
        // The figures turn transparent for this one shot and then get back the alpha they had,
        // which may be partway through a fade by FadeCharacters.
        var characterAlpha = room.CharacterAlpha;
        room.CharacterAlpha = 0f;
        // The casts cut fractions off: a screen of 1080 by 1920 gives a photograph of 885 by 1574.
        var photograph = Photo.Take(_worldCamera, (int)(Screen.Width * PhotographScale), (int)(Screen.Height * PhotographScale));
        room.CharacterAlpha = characterAlpha;
        return photograph is null ? null : new RoomPicture(photograph, [.. names.Select(room.GetOutline)]);
    }

    /// <summary>A room that cannot be loaded changes nothing.</summary>
    public IEnumerator LoadRoomRoutine(RoomMasterInfo? room, bool loadCharacter, bool isInMansion)
    {
        if (room is null)
        {
            yield break;
        }

        // Compared before the key changes below. Loading the current room again unloads and frees
        // nothing, which is the case when the scene starts.
        var isAnotherRoom = MyRoom.CurrentRoom != room.RoomKey;
        if (isAnotherRoom)
        {
            RoomLoader.UnLoadRoom(MyRoom.CurrentRoom);
        }

        // Its photograph stands in the window by now, and two rooms at once would be the peak of the game's memory.
        var left = isAnotherRoom && isInMansion ? _view.LoadedRoom : null;
        left?.Object.SetActive(false);
        TextureMemory.LetGo(left?.SpriteAtlas.Pages ?? []);

        var load = RoomLoader.LoadRoomAsync(room);
        yield return load;
        if (load.Result is not { } template)
        {
            // Brings back the room hidden above. Outside the mansion there is nothing to bring
            // back, because the old room was not hidden while the new one loaded.
            left?.Object.SetActive(true);
            yield break;
        }

        // The key changes only once a template is there. Callers such as
        // PlayStoryWithUpdateRoomObject rely on this: they compare it with the key they asked for
        // to learn whether the load worked.
        MyRoom.ChangeCurrentRoom(room.RoomKey);
        // In the mansion a room needs the position and the mask order of its own window; without
        // the mansion it takes the loader's defaults.
        _view.SetRoom(isInMansion
            ? RoomLoader.InstantiateRoom(room, _view.RoomObjectRoot, template, _mansionView.GetRoomPositionInMansion(room.RoomKey),
                isMaskEnabled: true, _mansionView.GetRoomSpriteMaskOrder(room.RoomKey))
            : RoomLoader.InstantiateRoom(room, _view.RoomObjectRoot, template));
        if (isAnotherRoom)
        {
            TextureMemory.FreeUnused();
        }

        if (loadCharacter)
        {
            yield return LoadRoomCharacters(removeAllFirst: true, autoOpenPopup: !isInMansion);
        }

        PlayBgm();
    }

    /// <param name="onLoaded">Called as the screen begins to clear, also when the room could not be loaded.</param>
    public void LoadRoomWithFadeOut(string roomKey, Action onLoaded)
    {
        _fader.Object.SetActive(true);
        // The load starts from the fade's callback, so the change of rooms happens behind the
        // fader.
        _fader.FadeOut(() => StartRoutine(LoadRoomWithFadeIn(roomKey, onLoaded)));
    }

    public Routine LoadRoomCharacters(bool removeAllFirst, bool autoOpenPopup)
    {
        // Two runs at once could both find the same figure missing and place it twice, so the
        // earlier one is stopped first.
        _loadCharacterRoutine?.Stop();
        return _loadCharacterRoutine = StartRoutine(LoadRoomCharactersRoutine(removeAllFirst, autoOpenPopup));
    }

    /// <summary>For a piece of furniture that a story has just brought.</summary>
    public void ChooseFirstLook(RoomObjectHolder holder, Action onChosen)
    {
        var window = PushCanvasTemplate(_roomObjectChangeTemplate);
        // With neither cancelling nor a touch outside, OK is the way on. The story waits for
        // onChosen, and a window closed otherwise would leave it waiting.
        window.IsCancellable = false;
        window.OnVariationChanged = ShowVariation;
        window.OnOk = () =>
        {
            KeepVariation(holder.Object.Name, holder.CurrentIndex, isFirst: true);
            onChosen();
        };
        window.Show(holder, enableTouchOutside: false);
    }

    /// <summary>After a window that has hidden the buttons, or changed the figures' lines.</summary>
    public void ReturnToRoom(bool autoOpenPopup)
    {
        _view.ShowUi();
        UpdateStoryBadges();
        LoadRoomCharacters(removeAllFirst: false, autoOpenPopup);
    }

    /// <summary>Coming in from the mansion.</summary>
    public void EnterRoom()
    {
        _view.EnableRoomTouch();
        UpdateStoryBadges();
        // A story that starts takes the screen for itself, so the buttons and the mascot's bubble
        // appear only when none does.
        if (!_stories.PlayStoryIfNeeded())
        {
            _view.ShowUi();
            ShowDefaultCharacterPopup();
        }
    }

    /// <summary>Also those who are still on their way.</summary>
    public void RemoveAllCharacters()
    {
        // Stopped before the removal, or the routine would go on placing figures in the emptied
        // room.
        _loadCharacterRoutine?.Stop();
        _view.LoadedRoom?.RemoveAllCharacters();
    }

    private static void ShowVariation(RoomObjectHolder holder, int index)
    {
        if (holder.ShowVariation(index))
        {
            holder.PlayChangedAnimation();
        }
    }

    private static void KeepVariation(string name, int index, bool isFirst)
    {
        // Stored under the key of the current room, so this must run before another room becomes
        // current.
        MyRoom.SetRoomObjectVariation(MyRoom.CurrentRoom, name, index);
        AnalyticsManager.Instance.SendRoomObjectEvent(MyRoom.CurrentRoom, name, index, isFirst);
    }

    private IEnumerator LoadRoomWithFadeIn(string roomKey, Action onLoaded)
    {
        // For a key without master data the load ends at once, and the fader still clears and
        // onLoaded still runs.
        yield return LoadRoomRoutine(MasterDataAccessor.RoomMaster.GetInfo(roomKey), loadCharacter: false, isInMansion: false);
        _fader.FadeIn(() => _fader.Object.SetActive(false));
        onLoaded();
    }

    /// <summary>A figure that stands in the room already stays, with the lines of this point of the story.</summary>
    private IEnumerator LoadRoomCharactersRoutine(bool removeAllFirst, bool autoOpenPopup)
    {
        // The view is held for the whole run, so the check after each wait asks about this very
        // room and not about one that has replaced it.
        if (_view.LoadedRoom is not { } view || CurrentRoomMaster is not { } room)
        {
            yield break;
        }

        if (removeAllFirst)
        {
            view.RemoveAllCharacters();
        }

        foreach (var (load, master) in RoomLoader.LoadRoomCharactersAsync(room))
        {
            yield return load;
            // The room may have gone during the wait, and a figure must not be placed in a dead
            // view.
            if (!view.IsAlive)
            {
                yield break;
            }

            if (view.FindCharacter(master.CharacterKey) is { } character)
            {
                // The figure keeps the position it has taken; only the data for that position is
                // looked up again.
                character.PositionMaster = RoomLoader.GetCharacterPositionMaster(room.RoomKey, master.CharacterKey, character.PositionName);
            }
            else
            {
                view.PlaceCharacter(load.Result, RoomLoader.GetCharacterPositionMaster(room.RoomKey, master.CharacterKey), CharacterPopupFlag);
            }
        }

        if (autoOpenPopup)
        {
            ShowDefaultCharacterPopup();
        }
    }

    private void ShowDefaultCharacterPopup()
    {
        if (_view.LoadedRoom?.FindCharacter(MascotKey) is { } mascot)
        {
            OnRoomCharacterClicked(mascot);
        }
    }

    private void OnRoomClicked(IRoomClickable clickable)
    {
        // Furniture is tried first. A clickable that is no furniture view becomes null in the cast
        // and goes on to the check for a figure.
        if (RoomObjectHolder.GetHolder(clickable as RoomObjectViewBase) is { } holder)
        {
            OnRoomObjectClicked(holder);
        }
        else if (clickable is RoomCharacter character)
        {
            OnRoomCharacterClicked(character);
        }
    }

    /// <summary>A window would cut off their heads.</summary>
    private void FadeCharacters()
    {
        if (_view.LoadedRoom is { } room)
        {
            // The share of a full fade that this frame covers: a frame of 0.05 seconds gives 0.25,
            // so four such frames hide or show the figures. The clamp below catches the overshoot
            // of a long frame.
            var step = Time.ScreenDelta / CharacterFadeSeconds;
            room.CharacterAlpha = Math.Clamp(room.CharacterAlpha + (CanvasStack.CoversScene ? -step : step), 0f, 1f);
        }
    }

    private void OnRoomCharacterClicked(RoomCharacter character)
    {
        // Done before the tap is passed on, since afterwards it would also close a bubble that the
        // tap has opened.
        _view.LoadedRoom?.HideAllCharacterPopup();
        character.OnTapped();
    }

    private void OnRoomObjectClicked(RoomObjectHolder holder)
    {
        if (!IsEnableToHandleButton())
        {
            return;
        }

        var (window, history) = (PushCanvasTemplate(_roomObjectChangeTemplate), new RoomObjectChangeHistory());
        window.OnVariationChanged = (changed, index) =>
        {
            // Read before ShowVariation changes it. The new index is read back from the holder
            // too, so the history keeps what is shown and not merely what was asked for.
            var old = changed.CurrentIndex;
            ShowVariation(changed, index);
            history.Add(changed.Object.Name, old, changed.CurrentIndex);
        };
        window.OnOk = () =>
        {
            // Until OK the changes are only shown; here they are stored and reported, one entry
            // for each that the history returns.
            foreach (var (name, variation) in history.AllChangedVariations)
            {
                KeepVariation(name, variation, isFirst: false);
            }
        };
        window.OnCancel = () =>
        {
            foreach (var (_, variation) in history.AllOriginalVariations)
            {
                ShowVariation(holder, variation);
            }
        };
        window.OnBeforePoppedFromStack += _view.ShowUi;
        window.Show(holder, enableTouchOutside: true);
        holder.PlayClickedAnimation();
        _view.LoadedRoom?.HideAllCharacterPopup();
        _view.HideUi();
    }
}
