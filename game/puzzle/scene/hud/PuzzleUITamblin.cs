namespace Brindlecourt;

/// <summary>The butler, who comes forward when a stage ends, and warns players who are about to throw something away.</summary>
public sealed class PuzzleUITamblin : SingletonBehaviour<PuzzleUITamblin>
{
    private const int BodyTrack = 0;
    private const int FaceTrack = 1;

    [FromTemplate] private FigurePlayer _figure = null!;
    [FromTemplate] private Animator _animator = null!;

    /// <summary>Moves him away from the board's edge, as he cannot be in two places.</summary>
    [FromTemplate] private Animator? _onlookerAnimator;

    [FromTemplate] private SceneObject _popUp = null!;
    [FromTemplate] private Label _title = null!;
    [FromTemplate] private Label _message = null!;
    [FromTemplate] private PuzzleGiveUpConfirmItemContainer _itemContainer = null!;

    [FromTemplate] private TamblinAnimation _continueAnimation = null!;
    [FromTemplate] private TamblinAnimation _popUpAnimation = null!;
    [FromTemplate] private TamblinAnimation _retryAnimation = null!;
    [FromTemplate] private TamblinAnimation _clearAnimation = null!;
    [FromTemplate] private TamblinAnimation _rewardAnimation = null!;
    [FromTemplate] private TamblinAnimation _hideAnimation = null!;

    private Routine? _motion;

    public override void Init()
    {
        base.Init();
        _figure.Object.SetActive(false);
        _popUp.SetActive(false);
    }

    public void ShowWhenContinue() => Show(_continueAnimation);

    public void ShowWhenClear() => Show(_clearAnimation);

    /// <summary>Makes room for what happens on the board.</summary>
    public void StepBack() => _animator.Play(AnimationKey.BACK);

    public void PlayAnimationWhenReward()
    {
        PlayAnimation(_rewardAnimation);
        _animator.Play(AnimationKey.FRONT);
    }

    public void Hide()
    {
        _popUp.SetActive(false);
        if (_figure.Object.IsActive)
        {
            PlayAnimation(_hideAnimation);

            // After a clear there is no board to look over any more.
            if (PuzzlePresenter.CurrentState != PuzzlePresenter.State.Cleared)
            {
                _onlookerAnimator?.Play(AnimationKey.SHOW);
            }

            Move(AnimationKey.HIDE, () => _figure.Object.SetActive(false));
        }
    }

    /// <summary>Shows what giving up would cost, beyond a life. False when that is nothing, or when the player has seen it.</summary>
    public bool ShowPopUpIfNeeded(PuzzleScore score)
    {
        _itemContainer.ClearItems();
        if (!PuzzleModeHandlerLocator.Handler!.AddContinueConfirmContainer(_itemContainer, _title, _message, score)
            || _popUp.IsActiveItself)
        {
            return false;
        }

        _popUp.SetActive(true);
        PlayAnimation(_popUpAnimation);
        return true;
    }

    public void HidePopUp()
    {
        PlayAnimation(_retryAnimation);
        _popUp.SetActive(false);
    }

    private void Show(TamblinAnimation animation)
    {
        PlayAnimation(animation);
        _onlookerAnimator?.Play(AnimationKey.HIDE);
        Move(AnimationKey.SHOW, () => _animator.Play(AnimationKey.IDLE));
    }

    private void Move(int animationKey, Action callback)
    {
        _motion?.Stop();
        _motion = StartRoutine(_animator.Play(animationKey, callback));
    }

    private void PlayAnimation(TamblinAnimation animation)
    {
        _figure.Object.SetActive(true);
        _figure.Play(BodyTrack, animation.BodyAnimationName, loops: true);
        if (animation.FaceAnimationName.Length > 0)
        {
            _figure.Play(FaceTrack, animation.FaceAnimationName, loops: true);
        }
        else
        {
            _figure.Stop(FaceTrack);
        }
    }
}
