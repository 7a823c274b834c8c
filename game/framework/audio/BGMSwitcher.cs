namespace Brindlecourt;

/// <summary>Lets the music follow the scenes: out with the old one, in with the new, and on when both share a piece.</summary>
public static class BGMSwitcher
{
    private const float FadeOutSeconds = 0.5f;

    private static BGMManager _bgmManager = null!;
    private static Routine? _puzzleStart;

    public static void Init(BGMManager bgmManager)
    {
        _bgmManager = bgmManager;
        PlayIfNeeded();
        SceneNavigator.Instance.ChangedState += OnChangeSceneNavigatorState;
    }

    public static void PlayIfNeeded() => PlayIfNeeded(SceneNavigator.CurrentSceneName);

    /// <summary>Rooms begin their music themselves, once it is known which one they are.</summary>
    public static void PlayIfNeeded(string sceneName)
    {
        switch (sceneName)
        {
            case SceneName.Puzzle:
                PuzzleBGMDeterminer.GetCurrentBGMAddress(Play);
                break;
            case SceneName.MyRoom or SceneName.StoryReplay:
                break;
            default:
                Play(GetBGMAddress(sceneName));
                break;
        }
    }

    public static string GetBGMAddress(string sceneName) => sceneName is SceneName.MyRoom or SceneName.StoryReplay
        ? UserDataAccessorManager.MyRoomDataAccessor.CurrentOrDefaultRoomMaster.BGMAddress
        : AssetAddressUtility.BgmNameToAddress("Title");

    /// <summary>Begins a piece, unless it is on already. "" ends the music.</summary>
    public static void Play(string bgmAddress)
    {
        if (bgmAddress.Length == 0)
        {
            _bgmManager.Stop();
        }
        else if (_bgmManager.IsOn(bgmAddress))
        {
            return;
        }
        else if (SceneNavigator.CurrentSceneName == SceneName.Puzzle)
        {
            _puzzleStart?.Stop();
            _puzzleStart = _bgmManager.StartRoutine(_bgmManager.DelayMethod(
                AudioSetting.Entity.PuzzleStartBgmDelay,
                static address => _bgmManager.FadeIn(address, AudioSetting.Entity.PuzzleStartBGMFadeInDuration),
                bgmAddress));
        }
        else
        {
            _bgmManager.Play(bgmAddress);
        }
    }

    public static void FadeOutIfNeeded()
    {
        // The player leaves before the stage's music has begun.
        _puzzleStart?.Stop();
        var nextScene = SceneNavigator.Instance.NextSceneName;
        var goesOn = nextScene != SceneName.Puzzle && _bgmManager.IsOn(GetBGMAddress(nextScene));
        if (!goesOn && (_bgmManager.IsPlaying() || _bgmManager.IsFading()))
        {
            _bgmManager.FadeOut(FadeOutSeconds, shouldFinish: true);
        }
    }

    private static void OnChangeSceneNavigatorState(SceneNavigator.TransitionState state)
    {
        switch (state)
        {
            case SceneNavigator.TransitionState.BeginFadeIn:
                _bgmManager.UpdateVolumeRate();
                SEManager.Instance.UpdateVolumeRate();
                PlayIfNeeded();
                break;
            case SceneNavigator.TransitionState.BeginFadeOut:
                FadeOutIfNeeded();
                break;
        }
    }
}
