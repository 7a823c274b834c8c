using static Brindlecourt.StoryBodyMasterInfo;

namespace Brindlecourt;

/// <summary>The stage of a story: three places for figures, the speech bubble with its name plates, and what covers the room.</summary>
public sealed class StoryView : WindowView
{
    [FromTemplate] private Label _message = null!;
    [FromTemplate] private StoryCharacterView _characterLeft = null!;
    [FromTemplate] private StoryCharacterView _characterRight = null!;
    [FromTemplate] private StoryCharacterView _characterCenter = null!;
    [FromTemplate] private StoryBackground _background = null!;
    [FromTemplate] private TouchBlocker _textTouchArea = null!;
    [FromTemplate] private SceneObject _tapIndicator = null!;
    [FromTemplate] private StoryCharacterName[] _characterNames = [];
    [FromTemplate] private StoryOverlay _overlay = null!;
    [FromTemplate] private Button _skipButton = null!;
    [FromTemplate] private SceneObject _bubble = null!;

    public Action? OnTextAreaClicked { get; set; }

    public StoryCharacterView CharacterLeft => _characterLeft;

    public StoryCharacterView CharacterRight => _characterRight;

    public StoryCharacterView CharacterCenter => _characterCenter;

    public StoryBackground StoryBackground => _background;

    public StoryOverlay Overlay => _overlay;

    public Button SkipButton => _skipButton;

    public Label Message => _message;

    /// <summary>The centre never holds up the story.</summary>
    public bool IsAnimating => _characterLeft.IsPlayingMoveAnimation || _characterRight.IsPlayingMoveAnimation || _overlay.IsAnimating;

    protected override void OnCreate()
    {
        _textTouchArea.OnClicked = () => OnTextAreaClicked?.Invoke();
        BeginPage(hasWords: false);
    }

    /// <summary>Empties the bubble at once: the words of the last page must not stand under the next speaker's name.</summary>
    public void BeginPage(bool hasWords)
    {
        _bubble.SetActive(hasWords);
        UpdateMessage("");
        HideTapIndicator();
    }

    public void UpdateMessage(string text, string? wholeText = null) => (_message.Text, _message.WholeText) = (text, wholeText);

    public void ShowTapIndicator() => _tapIndicator.SetActive(true);

    public void HideTapIndicator() => _tapIndicator.SetActive(false);

    public void UpdateSpeakerName(SpeakerFlag speakerFlag, string name)
    {
        foreach (var plate in _characterNames)
        {
            plate.UpdateName(speakerFlag, name);
        }
    }

    /// <summary>Brings the speaker to the front, unless there is nobody else.</summary>
    public void UpdateSpeaker(SpeakerFlag speakerFlag, int totalCharacters)
    {
        _characterLeft.UpdateSpeaker(speakerFlag == SpeakerFlag.Left && totalCharacters > 1);
        _characterRight.UpdateSpeaker(speakerFlag == SpeakerFlag.Right && totalCharacters > 1);
    }

    public void HideCharacters()
    {
        _characterLeft.HideOrDestroy();
        _characterRight.HideOrDestroy();
    }

    public void PlayCharacterMoveAnimation(StoryCommandCharacterMove moveCommand) =>
        SlotOf(moveCommand.MoveCharacter).PlayMoveAnimation(moveCommand);

    public void RemoveCharacter(StoryCharacterRemoveCommand removeCommand) => SlotOf(removeCommand.MoveCharacter).Remove();

    public void PlayUiAnimation(string animationName, Action onFinished) =>
        StartRoutine(WaitUntilAnimationFinished(Animator!, Animator.Key(animationName), onFinished));

    public void Shake(StoryShakeCommand command)
    {
        if (command.ContainBackground)
        {
            _background.Shake(command);
        }

        if (command.ContainLeftCharacter)
        {
            _characterLeft.Shake(command);
        }

        if (command.ContainRightCharacter)
        {
            _characterRight.Shake(command);
        }

        if (command.ContainCenterCharacter)
        {
            _characterCenter.Shake(command);
        }
    }

    private StoryCharacterView SlotOf(TargetCharacter target) => target == TargetCharacter.Left ? _characterLeft : _characterRight;
}
