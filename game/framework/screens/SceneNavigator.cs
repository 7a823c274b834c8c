using R3;

namespace Brindlecourt;

/// <summary>Changes scenes behind a fade, and uncovers the new one when its presenter says that it is ready.</summary>
public sealed class SceneNavigator : SingletonBehaviour<SceneNavigator>
{
    [FromTemplate] private Animator _commonSceneFaderAnimator = null!;
    [FromTemplate] private Animator _puzzleSceneFaderAnimator = null!;

    private readonly ReactiveProperty<TransitionState> _currentState = new(TransitionState.None);
    private Animator? _currentAnimator;
    private Action? _fadeInCallback;

    public enum TransitionState
    {
        None,
        BeginFadeOut,
        EndFadOut,
        BeginFadeIn,

        /// <summary>Never a state of its own: listeners hear it whenever no change is under way any more.</summary>
        EndFadIn,
    }

    public event Action<TransitionState> ChangedState = static _ => { };

    public static string CurrentSceneName => Scenes.CurrentName;

    public string NextSceneName { get; private set; } = "";

    public bool IsTransition => _currentState.Value != TransitionState.None;

    /// <summary>The scene is being covered, and will not be seen again.</summary>
    public bool IsLeaving => _currentState.Value == TransitionState.BeginFadeOut;

    /// <summary>Ignored while another change is under way. The fader keeps all taps to itself, so nobody can ask then.</summary>
    public void Change(string sceneName)
    {
        if (IsTransition)
        {
            return;
        }

        NextSceneName = sceneName;
        var isPuzzle = CurrentSceneName == SceneName.Puzzle || sceneName == SceneName.Puzzle;
        _currentAnimator = isPuzzle ? _puzzleSceneFaderAnimator : _commonSceneFaderAnimator;
        _currentAnimator.Object.SetActive(true);
        _currentState.Value = TransitionState.BeginFadeOut;
        StartRoutine(AnimatorExtension.Play(_currentAnimator, AnimationKey.FADE_OUT, FinishFadeOut));
    }

    /// <summary>Called by a scene that is ready to be seen. Where no fade waits for it, only the callback runs.</summary>
    public void BeginFadeInIfNeeded(Action? callback = null)
    {
        if (_currentState.Value != TransitionState.EndFadOut)
        {
            callback?.Invoke();
            return;
        }

        _fadeInCallback = callback;
        _currentState.Value = TransitionState.BeginFadeIn;
        StartRoutine(AnimatorExtension.Play(_currentAnimator!, AnimationKey.FADE_IN, FinishFadeIn));
    }

    public override void Init()
    {
        base.Init();
        _commonSceneFaderAnimator.Object.SetActive(false);
        _puzzleSceneFaderAnimator.Object.SetActive(false);
        _currentState.Subscribe(static state => Screen.IsCovered = state == TransitionState.EndFadOut);
        _currentState.Subscribe(state => ChangedState(state == TransitionState.None ? TransitionState.EndFadIn : state));
    }

    protected override void OnDestroyed() => _currentState.Dispose();

    private void FinishFadeOut()
    {
        DynamicFontCleaner.Instance?.CleanFonts();
        _currentState.Value = TransitionState.EndFadOut;
        SceneHistory.AddHistory(CurrentSceneName);
        Scenes.Load(NextSceneName);

        // The old scene is gone in the next frame.
        StartRoutine(this.DelayMethod(0f, CacheUtility.ClearMemory));
    }

    private void FinishFadeIn()
    {
        _currentAnimator?.Object.SetActive(false);
        _currentState.Value = TransitionState.None;
        _fadeInCallback?.Invoke();
    }
}
