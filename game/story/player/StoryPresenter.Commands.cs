using System.Collections;

namespace Brindlecourt;

// What the story player does when a command has its turn.
public sealed partial class StoryPresenter
{
    private readonly StoryShaker _cameraShaker = new();
    private bool _isRoomChanging;

    public void OnExitRoomObjectProcess()
    {
        if (!_isRoomChanging)
        {
            return;
        }

        _isRoomChanging = false;
        _view.PlayOpenAnimation(() => StartRoutine(GoOn()));

        IEnumerator GoOn()
        {
            // After a skip figures may still be coming and going, and the tap would be dropped.
            while (_view.IsAnimating)
            {
                yield return null;
            }

            ResumeStoryRoutine();
            _disableTap = false;
            OnTextAreaClicked();
        }
    }

    private void SubscribeToCommands()
    {
        _messageBroker.Subscribe<StorySelectCommand>(Select);
        _messageBroker.Subscribe<StoryJumpCommand>(command => JumpTo(command.JumpTargetKey));
        _messageBroker.Subscribe<StoryNextCommand>(_ => TurnPage());
        _messageBroker.Subscribe<StoryGotoRoomCommand>(command => _window.OnGotoRoom?.Invoke(command.RoomKey));
        _messageBroker.Subscribe<StoryGoOutCommand>(_ => _window.OnGoOutFromRoom?.Invoke());
        _messageBroker.Subscribe<StoryRoomObjectCommand>(_ => ChangeRoom());
        _messageBroker.Subscribe<StoryRoomCharacterCommand>(command => _window.OnControlRoomCharacter?.Invoke(command));
        _messageBroker.Subscribe<StoryWaitCommand>(command => Object.CallAfter(command.Duration, Pause()).OnScreenTime());
        _messageBroker.Subscribe<StoryWaitTapCommand>(_ => WaitForTap(new StoryTapHandler(ResumeAfterTap)));
        _messageBroker.Subscribe<StoryTextSpeedCommand>(command => _textInterval = command.Interval);
        _messageBroker.Subscribe<StorySeCommand>(command => StorySound.PlaySe(command.SeName, command.Volume, command.Pitch));
        _messageBroker.Subscribe<StoryBgmFadeOutCommand>(command => _sound.FadeOutBgm(command.Duration));
        _messageBroker.Subscribe<StoryShakeCommand>(Shake);
        _messageBroker.Subscribe<StoryOverlayCommand>(
            command => _view.Overlay.PlayAnimation(command.StartColor, command.EndColor, command.Duration));
        _messageBroker.Subscribe<StoryCommandCharacterMove>(_view.PlayCharacterMoveAnimation);
        _messageBroker.Subscribe<StoryCharacterRemoveCommand>(_view.RemoveCharacter);
        _messageBroker.Subscribe<StoryCharacterNameCommand>(Rename);
        _messageBroker.Subscribe<StoryUiAnimationCommand>(command => _view.PlayUiAnimation(command.AnimationName, Pause()));
        _messageBroker.Subscribe<StoryObjectCommand>(command => _storyObject.OnReceiveCommand(command, Pause()));
        _messageBroker.Subscribe<StoryUserNameInputCommand>(AskForName);
    }

    /// <returns>What ends the pause.</returns>
    private Action Pause()
    {
        PauseStoryRoutine();
        return ResumeStoryRoutine;
    }

    private void WaitForTap(StoryTapHandler handler)
    {
        PauseStoryRoutine();
        _tapHandler = handler;
        _view.ShowTapIndicator();
    }

    private void ResumeAfterTap()
    {
        if (!_commandQueue.IsEmpty)
        {
            _view.HideTapIndicator();
        }

        ResumeStoryRoutine();
    }

    private void Select(StorySelectCommand command) => WaitForTap(new StoryTapHandler(
        () => OpenSelectDialog(command.Selections),
        () =>
        {
            // In this order, for the skip may end at a command that pauses the story again.
            ResumeStoryRoutine();
            SkipAll();
        }));

    private void OpenSelectDialog(IReadOnlyList<StorySelection> selections)
    {
        // Nothing could close a dialog without a choice.
        if (selections.Count == 0)
        {
            TurnPage();
            return;
        }

        _disableTap = true;
        _view.HideTapIndicator();
        var dialog = PushCanvasTemplate<StorySelectDialog>(StorySelectDialog.GetTemplatePath(selections.Count));
        dialog.ShowSelections([.. selections.Select(selection => StringMasterData.Get(selection.TextKey))]);
        dialog.OnSelected = index =>
        {
            _state.AddSelectedLog(selections[index].TextKey);
            JumpTo(selections[index].JumpTargetKey);
        };
    }

    private void JumpTo(string rowKey)
    {
        _state.JumpTo(rowKey);
        TurnPage();
    }

    /// <summary>In the next frame, for the command that asks for it is still in the queue.</summary>
    private void TurnPage()
    {
        _disableTap = true;
        PauseStoryRoutine();
        StartRoutine(this.DelayMethod(0f, () =>
        {
            LoadNextSentence();
            ResumeStoryRoutine();
        }));
    }

    private void ChangeRoom()
    {
        if (_window.OnEnterRoomObjectProcess is not { } changeRoom)
        {
            return;
        }

        _disableTap = _isRoomChanging = true;
        PauseStoryRoutine();
        StartRoutine(this.DelayMethod(0f, () =>
        {
            _view.PlayCloseAnimation(static () => { });
            changeRoom(_state.StoryKey);
        }));
    }

    private void Shake(StoryShakeCommand command)
    {
        _view.Shake(command);
        if (command.ContainRoom && _worldCamera is { IsAlive: true })
        {
            _cameraShaker.Shake(_worldCamera.Object, command, scale: 1f / Sprite.PixelsPerUnit);
        }
    }

    private void Rename(StoryCharacterNameCommand command)
    {
        if (command.IsOverridden)
        {
            _state.OverrideCharacterName(command.TargetCharacterKey, command.OverrideName);
        }
        else
        {
            _state.ClearOverrideCharacterName(command.TargetCharacterKey);
        }

        _view.UpdateSpeakerName(_state.CurrentSpeaker, _state.GetSpeakerName());
    }

    private void AskForName(StoryUserNameInputCommand command)
    {
        if (command.IsOpenImmediate)
        {
            OpenUserNameInput();
        }
        else
        {
            WaitForTap(new StoryTapHandler(OpenUserNameInput, OpenUserNameInput));
        }
    }

    private void OpenUserNameInput()
    {
        var window = PushCanvasTemplate(_userNameInputTemplate);
        window.HideCancel();
        window.OnAfterDestroyed += Pause();
    }
}
