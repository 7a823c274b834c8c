using System.Collections;

namespace Brindlecourt;

/// <summary>A figure that stands in a room, passes the time, and says a line when it is tapped.</summary>
public sealed class RoomCharacter : Behaviour, IRoomClickable
{
    private const string PopupPath = "Prefab/MyRoom/RoomCharacterPopup";

    [FromTemplate] private FigurePlayer _skeleton = null!;
    [FromTemplate] private SortingGroup _sortingGroup = null!;

    // Where the tip of the bubble's tail stands. Below the figure's own place, the bubble hangs down from there.
    [FromTemplate] private Vector2 _popupOffset;

    private RoomCharacterPopup? _popup;
    private SkeletonCharacterAnimation? _animation;
    private RoomCharacterStateMachine? _state;
    private Routine? _turningBack;

    public IReadOnlyList<string> CandidateBodyAnimations { get; set; } = [];

    public IReadOnlyList<string> CandidateFaceAnimations { get; set; } = [];

    public float RandomAnimationIntervalMin { get; set; } = 5f;

    public float RandomAnimationIntervalMax { get; set; } = 10f;

    public string PreviousPopupText { get; private set; } = "";

    /// <summary>The row with its lines; none for a figure that a story has placed.</summary>
    public RoomCharacterMasterInfo? PositionMaster { get; set; }

    public string PositionName { get; set; } = "";

    public RoomCharacterPopup Popup => _popup ??= MakePopup();

    public bool IsShowingPopup => _popup is { Object.IsActiveItself: true };

    public FigurePlayer Skeleton => _skeleton;

    public Vector2 PopupOffset => _popupOffset;

    public SkeletonCharacterAnimation CharacterAnimation => _animation ??= new SkeletonCharacterAnimation(_skeleton);

    public int SortingOrder => _sortingGroup.SortingOrder;

    public bool IsFlipped
    {
        get => _skeleton.IsFlipped;
        set => _skeleton.IsFlipped = value;
    }

    public RoomCharacterPopup.PaddingFlag PopupPaddingFlag
    {
        set => Popup.PopupPaddingFlag = value;
    }

    protected override void OnEnabled() => _state?.OnEnabled();

    protected override void OnDisabled() => _state?.OnDisabled();

    protected override void OnDestroyed() => _state?.OnFinished();

    public void UpdateSortingOrder(int order) => _sortingGroup.SortingOrder = order;

    /// <summary>It looks at the player for as long as the bubble stays.</summary>
    public void ShowPopup(string text)
    {
        PreviousPopupText = text;
        Popup.Show(StringMasterData.ReplaceUserName(text), Object);
        UpdateDirection(front: true);
        _turningBack = StartRoutine(TurnBack());
    }

    public void UpdateDirection(bool front)
    {
        _turningBack?.Stop();
        CharacterAnimation.SetDirection(front ? CharacterDirection.Front : CharacterDirection.Side);
    }

    public void OnTapped() => _state?.OnTapped();

    public void CancelPopup() => _state?.OnCancelPopup();

    public void ChangeState(RoomCharacterStateMachine state)
    {
        _state?.OnFinished();
        _state = state;
        state.OnStarted();
    }

    public void ChangeToIdleState() => ChangeState(new RoomCharacterStateMachineIdle(this));

    /// <summary>For a story: it keeps this pose and face, and takes no taps. Either name may be empty.</summary>
    public void ChangeAnimationState(string bodyAnimationName, string faceName)
    {
        ChangeState(new RoomCharacterStateMachineAnimation(this, bodyAnimationName, faceName));
        _skeleton.Refresh();
    }

    public void HidePopupIfNeeded()
    {
        if (IsShowingPopup)
        {
            Popup.Hide();
        }
    }

    private RoomCharacterPopup MakePopup()
    {
        var popup = Templates.Make<RoomCharacterPopup>(PopupPath, Object);
        popup.PlaceAt(_popupOffset);
        popup.OnTapped += ChangeToIdleState;
        return popup;
    }

    private IEnumerator TurnBack()
    {
        yield return Wait.ScreenSeconds(Popup.DisplayDuration);
        CharacterAnimation.SetDirection(CharacterDirection.Side);
    }
}
