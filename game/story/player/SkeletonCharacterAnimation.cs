namespace Brindlecourt;

/// <summary>Lets a figure make a gesture, pull a face and look somewhere, each on a track of its own.</summary>
public sealed class SkeletonCharacterAnimation
{
    private const string LOOP_SUFFIX = "_loop";
    private const string EVENT_PLAY_SE = "se";
    private const string DefaultBody = "idle_loop";
    private const string DefaultFace = "face_default";

    private static readonly Dictionary<string, CharacterDirection> Views = new()
    {
        ["view_side"] = CharacterDirection.Side,
        ["view_front"] = CharacterDirection.Front,
        ["view_side_up"] = CharacterDirection.SideUp,
        ["view_side_down"] = CharacterDirection.SideDown,
        ["view_front_up"] = CharacterDirection.FrontUp,
        ["view_front_down"] = CharacterDirection.FrontDown,
    };

    private static readonly Dictionary<CharacterDirection, CharacterDirection> ALTERNATIVE_DIRECTIONS = new()
    {
        [CharacterDirection.Side] = CharacterDirection.Front,
        [CharacterDirection.Front] = CharacterDirection.Side,
        [CharacterDirection.SideUp] = CharacterDirection.Side,
        [CharacterDirection.SideDown] = CharacterDirection.Side,
        [CharacterDirection.FrontUp] = CharacterDirection.Front,
        [CharacterDirection.FrontDown] = CharacterDirection.Front,
    };

    private readonly Dictionary<string, FigureAnimation> _bodyAnimations = [];
    private readonly Dictionary<string, FigureAnimation?> _nextBodyAnimations = [];
    private readonly Dictionary<string, FigureAnimation> _faces = [];
    private readonly Dictionary<CharacterDirection, FigureAnimation> _direction = [];
    private readonly FigurePlayer _state;

    public SkeletonCharacterAnimation(FigurePlayer state)
    {
        _state = state;
        foreach (var animation in state.Animations)
        {
            if (DirectionOf(animation.Name) is { } direction)
            {
                _direction[direction] = animation;
            }
            else
            {
                (animation.Name.Contains("face_", StringComparison.Ordinal) ? _faces : _bodyAnimations)[animation.Name] = animation;
            }
        }

        foreach (var name in _bodyAnimations.Keys.Where(name => !name.Contains(LOOP_SUFFIX, StringComparison.Ordinal)))
        {
            _nextBodyAnimations[name] = _bodyAnimations.GetValueOrDefault(name + LOOP_SUFFIX) ?? _bodyAnimations.GetValueOrDefault(DefaultBody);
        }
    }

    public enum TrackType
    {
        Body,
        Face,
        Direction,
    }

    /// <summary>The direction that an animation such as "view_side" stands for.</summary>
    public static CharacterDirection? DirectionOf(string animationName) => Views.TryGetValue(animationName, out var view) ? view : null;

    /// <summary>A gesture that does not loop is followed by its own loop, or by standing still. Null for an unknown name.</summary>
    public FigureEntry? PlayBodyAnimation(string name)
    {
        if (!_bodyAnimations.TryGetValue(name, out var animation))
        {
            return null;
        }

        var entry = _state.Play((int)TrackType.Body, animation, IsLoopBodyAnimation(name));
        entry.Called += OnProcessEvent;
        if (_nextBodyAnimations.GetValueOrDefault(name) is { } next)
        {
            _state.Queue((int)TrackType.Body, next, IsLoopBodyAnimation(next.Name)).Called += OnProcessEvent;
        }

        return entry;
    }

    public FigureEntry? PlayDefaultBodyAnimation() => PlayBodyAnimation(DefaultBody);

    public bool IsBodyAnimationPlayed(string name) => _state.GetCurrent((int)TrackType.Body)?.Animation.Name == name;

    public bool IsLoopBodyAnimation(string name) => !_nextBodyAnimations.ContainsKey(name);

    /// <summary>In seconds, with one pass of what follows it.</summary>
    public float GetBodyAnimationDuration(string name) =>
        (_bodyAnimations.GetValueOrDefault(name)?.Seconds ?? 0f) + (_nextBodyAnimations.GetValueOrDefault(name)?.Seconds ?? 0f);

    public void ChangeFace(string name) => Loop(TrackType.Face, _faces.GetValueOrDefault(name));

    public void ChangeDefaultFace() => ChangeFace(DefaultFace);

    public void SetDirection(CharacterDirection direction) =>
        Loop(TrackType.Direction, _direction.GetValueOrDefault(direction) ?? _direction.GetValueOrDefault(ALTERNATIVE_DIRECTIONS[direction]));

    private static void OnProcessEvent(string name, string text)
    {
        if (name == EVENT_PLAY_SE)
        {
            SEManager.Instance?.Play(text);
        }
    }

    private void Loop(TrackType track, FigureAnimation? animation)
    {
        if (animation is not null)
        {
            _state.Play((int)track, animation, loops: true);
        }
    }
}
