namespace Brindlecourt;

/// <summary>Lets the music follow the scenes: out with the old one, in with the new, and on when both share a piece.</summary>
public static class BGMSwitcher
{
    private const float FadeOutSeconds = 0.5f;

    private static RunValues ThisRun => RunState.Of<RunValues>();

    public static void Init(BGMManager bgmManager)
    {
        ThisRun.BgmManager = bgmManager;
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
            ThisRun.BgmManager.Stop();
        }
        else if (ThisRun.BgmManager.IsOn(bgmAddress))
        {
            return;
        }
        else if (SceneNavigator.CurrentSceneName == SceneName.Puzzle)
        {
            ThisRun.PuzzleStart?.Stop();
            ThisRun.PuzzleStart = ThisRun.BgmManager.StartRoutine(ThisRun.BgmManager.DelayMethod(
                AudioSetting.Entity.PuzzleStartBgmDelay,
                static address => ThisRun.BgmManager.FadeIn(address, AudioSetting.Entity.PuzzleStartBGMFadeInDuration),
                bgmAddress));
        }
        else
        {
            ThisRun.BgmManager.Play(bgmAddress);
        }
    }

    public static void FadeOutIfNeeded()
    {
        // The player leaves before the stage's music has begun.
        ThisRun.PuzzleStart?.Stop();
        var nextScene = SceneNavigator.Instance.NextSceneName;
        var goesOn = nextScene != SceneName.Puzzle && ThisRun.BgmManager.IsOn(GetBGMAddress(nextScene));
        if (!goesOn && (ThisRun.BgmManager.IsPlaying() || ThisRun.BgmManager.IsFading()))
        {
            ThisRun.BgmManager.FadeOut(FadeOutSeconds, shouldFinish: true);
        }
    }

    private static void OnChangeSceneNavigatorState(SceneNavigator.TransitionState state)
    {
        switch (state)
        {
            case SceneNavigator.TransitionState.BeginFadeIn:
                ThisRun.BgmManager.UpdateVolumeRate();
                SEManager.Instance.UpdateVolumeRate();
                PlayIfNeeded();
                break;
            case SceneNavigator.TransitionState.BeginFadeOut:
                FadeOutIfNeeded();
                break;
        }
    }

    private sealed class RunValues
    {
        public BGMManager BgmManager { get; set; } = null!;

        public Routine? PuzzleStart { get; set; }
    }
}
