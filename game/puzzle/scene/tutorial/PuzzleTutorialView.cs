using System.Collections;

namespace Brindlecourt;

/// <summary>What a lesson shows: the dark cover with its bright cells or its bright counter, the speech bubble and the hand.</summary>
public sealed class PuzzleTutorialView : Behaviour
{
    private const float HandSeconds = 0.6f;
    private const float HandRestSeconds = 0.35f;

    [FromTemplate] private Animator _animator = null!;
    [FromTemplate] private PuzzleTutorialMessage _message = null!;
    [FromTemplate] private SceneObject _topMessageAnchor = null!;
    [FromTemplate] private SceneObject _bottomMessageAnchor = null!;
    [FromTemplate] private Button _allTouch = null!;
    [FromTemplate] private SceneObject _stageCover = null!;
    [FromTemplate] private SpriteMask _stageMask = null!;
    [FromTemplate] private PuzzleTutorialFocus _focus = null!;
    [FromTemplate] private SceneObject _moveHand = null!;
    [FromTemplate] private Area _goalAnchor = null!;
    [FromTemplate] private Area _actionCountAnchor = null!;
    [FromTemplate] private Area _gaugeAnchor = null!;

    /// <summary>The butler leaves the board's edge while he speaks, as he cannot be in two places.</summary>
    [FromTemplate] private Animator? _onlookerAnimator;

    private PuzzleStage _stage = null!;
    private Sequence? _handMotion;

    /// <summary>What the player has to tap to go on; none while a move is asked for.</summary>
    public SceneObject? TapTarget => _allTouch.Object.IsActive ? _allTouch.Object : _focus.TapTarget;

    protected override void OnEnabled() => _onlookerAnimator?.Play(AnimationKey.HIDE);

    protected override void OnDisabled()
    {
        // After the stage he comes forward, and not back to the board.
        if (_onlookerAnimator is { IsAlive: true } && PuzzlePresenter.CurrentState == PuzzlePresenter.State.Playing)
        {
            _onlookerAnimator.Play(AnimationKey.SHOW);
        }
    }

    public void Init(PuzzleStage stage, Action onAllTouched)
    {
        _stage = stage;
        _allTouch.AddSafeClickEvent(onAllTouched);
    }

    /// <summary>Shows the bubble alone; a mask follows.</summary>
    public void Show(string text, bool isTop)
    {
        Object.SetActive(true);
        HideMask();
        _message.SetMessage(text);
        _message.IsTapAsked = false;
        ChangeMessagePosition(isTop);
        _animator.Play(AnimationKey.SHOW);
    }

    public IEnumerator Hide()
    {
        _allTouch.Object.SetActive(false);
        _focus.DisableTouch();
        HideHand();
        if (Object.IsActiveItself)
        {
            yield return _animator.Play(AnimationKey.HIDE, HideMask);
        }
    }

    public void EnableAllTouch()
    {
        _allTouch.Object.SetActive(true);
        _message.IsTapAsked = true;
    }

    public void UpdateMask(PuzzleBasicOperationType basicOperationType) => _focus.Show(basicOperationType switch
    {
        PuzzleBasicOperationType.Clear => _goalAnchor,
        PuzzleBasicOperationType.ActionCount => _actionCountAnchor,
        _ => _gaugeAnchor,
    });

    public void ShowSubItemMask(PuzzleSubItemUI subItemUI) => _focus.Show(subItemUI.Object.Area!, subItemUI.OnClick);

    public void CreateStageMask(List<Vector2Int> positions)
    {
        PuzzleStageMaskCreator.Create(_stageMask, _stage, positions);
        SetStageMaskActive(true);
    }

    /// <summary>The bubble goes to the other half of the screen.</summary>
    public void CreateStageMask(Func<PuzzleSlot, bool> isTargetSlot)
    {
        var meanRow = PuzzleStageMaskCreator.Create(_stageMask, _stage, slot => slot != null && isTargetSlot(slot));
        SetStageMaskActive(true);
        ChangeMessagePosition(_stage.SlotSet.SlotPositionToWorldPosition(new Vector2Int(0, (int)MathF.Round(meanRow))).Y < 0f);
    }

    /// <summary>The hand goes from the first cell to the last, again and again.</summary>
    public void ShowHand(List<Vector2Int> positions)
    {
        var places = positions.ConvertAll(_stage.SlotSet.SlotPositionToWorldPosition);
        _moveHand.SetActive(true);
        _moveHand.Position = places[0];
        _moveHand.Get<Animator>()!.Play(places.Count > 1 ? AnimationKey.MOVE : AnimationKey.TAPPED);
        _handMotion = new Sequence(_moveHand);
        _handMotion.Join(_moveHand.ChangeValue(0f, 1f, HandSeconds, share => _moveHand.Position = Vector2.Lerp(places[0], places[^1], share))
            .With(Curve.InOutCubic));
        _handMotion.Pause(HandRestSeconds);
        _handMotion.RepeatForever();
    }

    private void ChangeMessagePosition(bool isTop) => _message.Object.Position = (isTop ? _topMessageAnchor : _bottomMessageAnchor).Position;

    private void HideHand()
    {
        _handMotion?.Stop();
        _handMotion = null;
        _moveHand.SetActive(false);
    }

    private void HideMask()
    {
        SetStageMaskActive(false);
        _focus.Object.SetActive(false);
    }

    private void SetStageMaskActive(bool isActive)
    {
        _stageCover.SetActive(isActive);
        _stageMask.Object.SetActive(isActive);
    }
}
