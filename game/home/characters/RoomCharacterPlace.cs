namespace Brindlecourt;

/// <summary>Where a figure may stand in a room, and what it does there. Its object's name is the position key.</summary>
public sealed class RoomCharacterPlace : Behaviour
{
    [FromTemplate] private int _sortingOrder = 300;
    [FromTemplate] private float _animationIntervalMin = 5f;
    [FromTemplate] private float _animationIntervalMax = 10f;
    [FromTemplate] private bool _isFlipped;
    [FromTemplate] private List<string> _candidateBodyAnimations = [];
    [FromTemplate] private List<string> _candidateFaceAnimations = [];

    /// <summary>In a wide window figures stand farther out, and leave the furniture in sight.</summary>
    [FromTemplate] private float _wideShift;

    private RoomCharacter? _character;
    private float _x;

    protected override void OnCreate()
    {
        _x = Object.LocalPosition.X;
        FitToWindow();
    }

    protected override void OnEnabled() => Screen.Resized += FitToWindow;

    protected override void OnDisabled() => Screen.Resized -= FitToWindow;

    /// <summary>The figure that stood here goes.</summary>
    public RoomCharacter PlaceCharacter(RoomCharacterMasterInfo? position, SceneObject template)
    {
        RemoveCharacter();
        _character = template.Copy(Object).Get<RoomCharacter>()!;
        _character.PositionMaster = position;
        _character.PositionName = Object.Name;
        _character.IsFlipped = _isFlipped;
        _character.UpdateSortingOrder(_sortingOrder);
        _character.UpdateDirection(front: false);
        _character.CandidateBodyAnimations = _candidateBodyAnimations;
        _character.CandidateFaceAnimations = _candidateFaceAnimations;
        _character.RandomAnimationIntervalMin = _animationIntervalMin;
        _character.RandomAnimationIntervalMax = _animationIntervalMax;
        _character.ChangeToIdleState();
        return _character;
    }

    public void RemoveCharacter()
    {
        _character?.Object.Destroy();
        _character = null;
    }

    private void FitToWindow() => Object.LocalPosition = Object.LocalPosition with { X = _x + (Screen.IsWide ? _wideShift : 0f) };
}
