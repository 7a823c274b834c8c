using System.Collections;

namespace Brindlecourt;

/// <summary>Tells a story page by page: types its words, answers taps and the skip button, and ends it.</summary>
public sealed partial class StoryPresenter : WindowPresenter
{
    private const float IDLE_SECONDS = 0.1f;

    [FromTemplate] private StoryWindow _window = null!;
    [FromTemplate] private StoryView _view = null!;
    [FromTemplate] private StoryObject _storyObject = null!;
    [FromTemplate] private UserNameInputWindow _userNameInputTemplate = null!;
    [FromTemplate] private float _textIntervalScaleJa = 1f;
    [FromTemplate] private float _textIntervalScaleEn = 0.5f;

    private readonly StoryState _state = new();
    private readonly StoryMessageBroker _messageBroker = new();
    private readonly StorySound _sound = new();
    private readonly StoryCharacterTemplateCache _characterTemplateCache = new();
    private readonly StoryRoomTemplateCache _roomTemplateCache = new();
    private StoryCommandQueue _commandQueue = null!;
    private StoryTapHandler? _tapHandler;
    private Camera? _worldCamera;
    private float _textIntervalScale;
    private float _textInterval;
    private float _elapsedInterval;
    private bool _isPaused;
    private bool _disableTap;

    public bool ShouldSendEventLog { get; set; }

    public StoryBodyMasterInfo? CurrentPage => _state.CurrentPage;

    /// <summary>Whether nothing more will happen until the player taps.</summary>
    public bool IsWaitingForTap => TakesTaps && (_isPaused ? _tapHandler is not null : _commandQueue.IsEmpty);

    private bool TakesTaps => _state.IsLoaded && !_disableTap && !_view.IsAnimating;

    private bool IsFinished => _state.IsLoaded && _commandQueue.IsEmpty && _state.RemainingPages.Count == 0;

    protected override void OnCreate()
    {
        _textIntervalScale = UserDataAccessorManager.ProfileDataAccessor.CurrentLanguage switch
        {
            "ja" => _textIntervalScaleJa,
            "en" => _textIntervalScaleEn,
            _ => 1f,
        };
        _commandQueue = new StoryCommandQueue(_messageBroker);
        SubscribeToCommands();
        _view.SkipButton.AddSafeClickEvent(OnSkipAllClicked);
        _view.OnTextAreaClicked = OnTextAreaClicked;
    }

    protected override void OnDestroyed()
    {
        _characterTemplateCache.Dispose();
        _roomTemplateCache.Dispose();
    }

    public void LoadStoryData(string roomKey, string storyKey, Camera? worldCamera)
    {
        _worldCamera = worldCamera;
        _state.LoadStory(roomKey, storyKey);
        _sound.ResumeCurrentBgm();
        StartRoutine(PreLoad());
    }

    public override void OnBack() => OnTextAreaClicked();

    private IEnumerator PreLoad()
    {
        _disableTap = true;
        _view.StoryBackground.UpdateImage(_state.RemainingPages.FirstOrDefault()?.Background);
        yield return _characterTemplateCache.LoadCacheRoutine(_state.RemainingPages);
        yield return _roomTemplateCache.LoadCacheRoutine(_state.RemainingPages);

        // All may have been loaded at once, and the owner sets its callbacks only after opening the story.
        yield return null;
        LoadNextSentence();
        yield return StoryRoutine();
    }

    /// <summary>Several ticks fall into one frame, so the pause is looked at after each of them.</summary>
    private IEnumerator StoryRoutine()
    {
        var idle = Wait.Seconds(0f);
        while (!IsFinished)
        {
            if (_isPaused)
            {
                yield return null;
            }
            else if (_view.IsAnimating || _commandQueue.IsEmpty)
            {
                yield return idle.Again(IDLE_SECONDS);
            }
            else
            {
                _elapsedInterval -= _textInterval;
                _commandQueue.Tick();
                ShowMessage();
                while (!_isPaused && !_commandQueue.IsEmpty && _elapsedInterval < _textInterval)
                {
                    yield return null;
                    _elapsedInterval += Time.Delta;
                }
            }
        }
    }

    private void LoadNextSentence()
    {
        _disableTap = false;
        if (_state.TakeNextPage() is not { } page)
        {
            return;
        }

        _elapsedInterval = _textInterval = StoryConstants.TextSpeedMiddle * _textIntervalScale;
        _sound.UpdateBgm(page.BGMName);
        _view.CharacterLeft.LoadCharacter(Cast(page.LeftCharacter, page.LeftAnimation, page.LeftFace, page.LeftDirection));
        _view.CharacterRight.LoadCharacter(Cast(page.RightCharacter, page.RightAnimation, page.RightFace, page.RightDirection));
        _view.CharacterCenter.LoadCharacter(Cast(page.CenterCharacter, page.CenterAnimation, page.CenterFace, page.CenterDirection));
        _view.StoryBackground.UpdateImage(page.Background);
        _view.UpdateSpeakerName(page.Speaker, _state.GetSpeakerName());
        _view.UpdateSpeaker(page.Speaker, page.TotalCharacterCount);
        _commandQueue.Load(page.Body);
        _view.BeginPage(_commandQueue.HasWords);

        // On the last page a tap does the same.
        _view.SkipButton.Object.SetActive(_state.RemainingPages.Count > 0);
    }

    private StoryCharacterPose? Cast(string characterKey, string bodyAnimation, string face, CharacterDirection direction) =>
        _characterTemplateCache.GetTemplate(characterKey) is { } template
            ? new StoryCharacterPose(characterKey, template, bodyAnimation, face, direction)
            : null;

    private void ShowMessage()
    {
        _view.UpdateMessage(_commandQueue.GetMessage(), _commandQueue.WholeMessage);
        if (_commandQueue.IsEmpty)
        {
            _view.ShowTapIndicator();
        }
    }

    private void OnTextAreaClicked()
    {
        if (!TakesTaps)
        {
            return;
        }

        if (_tapHandler is { } handler)
        {
            _tapHandler = null;
            handler.OnTapped();
        }
        else if (_isPaused)
        {
            return;
        }
        else if (IsFinished)
        {
            OnFinished();
        }
        else if (_commandQueue.IsEmpty)
        {
            LoadNextSentence();
        }
        else
        {
            SkipToTextEnd();
        }
    }

    private void SkipToTextEnd()
    {
        _elapsedInterval = _textInterval;
        _commandQueue.SkipToPageEnd();
        ShowMessage();
        _view.ShowTapIndicator();
    }

    private void OnSkipAllClicked()
    {
        if (!TakesTaps || IsFinished)
        {
            return;
        }

        if (!_isPaused)
        {
            SkipAll();
        }
        else if (_tapHandler is { OnSkipAllTapped: { } skip })
        {
            _tapHandler = null;
            skip();
        }
    }

    private void SkipAll()
    {
        while (!IsFinished)
        {
            if (_commandQueue.IsEmpty)
            {
                LoadNextSentence();
            }

            if (!_commandQueue.SkipAll())
            {
                ShowMessage();
                return;
            }
        }

        _state.IsSkipped = true;
        OnFinished();
    }

    private void PauseStoryRoutine() => _isPaused = true;

    private void ResumeStoryRoutine() => (_isPaused, _elapsedInterval) = (false, _textInterval);

    private void OnFinished()
    {
        _disableTap = true;

        // A paid story has counted as finished since its last step was paid.
        var progress = UserDataAccessorManager.StoryProgressDataAccessor;
        if (!progress.IsStoryFinished(_state.StoryKey))
        {
            progress.FinishStory(_state.StoryKey);
        }

        if (ShouldSendEventLog)
        {
            AnalyticsManager.Instance.SendStoryEvent(_state.StoryKey, _state.IsSkipped, _state.SelectedLog);
        }

        _view.HideCharacters();
        _sound.RestoreCurrentBgm();
        RemoveFromStack();
    }
}

/// <summary>What the next tap does in a pause.</summary>
/// <param name="OnSkipAllTapped">None for a pause that the skip button cannot end.</param>
public sealed record StoryTapHandler(Action OnTapped, Action? OnSkipAllTapped = null);
