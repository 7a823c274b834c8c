namespace Brindlecourt;

/// <summary>What a window shows of its room: shutters closed or open, and the wall around it worn or fresh.</summary>
public sealed class MansionFloorAnimation : Behaviour
{
    private const float FreshenSeconds = 1f;

    [FromTemplate] private Animator _animator = null!;
    [FromTemplate] private SpriteRenderer _wall = null!;
    [FromTemplate] private SpriteRenderer _wornWall = null!;

    private MansionFloor.State _restingState;
    private Tween? _freshening;

    /// <summary>0 is worn, 1 is fresh.</summary>
    public float NormalColorWeight => 1f - _wornWall.Alpha;

    public static string AnimationNameOf(MansionFloor.State state) => state.ToString().ToLowerInvariant();

    protected override void OnCreate() => _wornWall.Sprite = _wall.Sprite is { } wall ? Pictures.Get(wall.Name + WornPicture.Ending) : null;

    /// <summary>An animator forgets its state while the mansion is not shown.</summary>
    protected override void OnEnabled() => UpdateState(_restingState);

    /// <summary>Null when the window lacks that animation.</summary>
    public float? SecondsOf(MansionFloor.State state) => _animator.SecondsOf(AnimationNameOf(state));

    public void UpdateState(MansionFloor.State state)
    {
        _restingState = state switch
        {
            MansionFloor.State.Open => MansionFloor.State.Opened,
            MansionFloor.State.Clear => MansionFloor.State.Cleared,
            _ => state,
        };
        _animator.Play(AnimationNameOf(state));
        _freshening?.Stop();
        UpdateNormalColorWeight(state == MansionFloor.State.Cleared ? 1f : 0f);
        if (state == MansionFloor.State.Clear)
        {
            _freshening = Object.ChangeValue(0f, 1f, FreshenSeconds, UpdateNormalColorWeight);
        }
    }

    private void UpdateNormalColorWeight(float weight) => _wornWall.Alpha = 1f - weight;
}
