using System.Collections;

namespace Brindlecourt;

/// <summary>One of the three places of a story. The figure that a page asks for comes in as soon as the place is free.</summary>
public sealed class StoryCharacterView : Behaviour
{
    [FromTemplate] private Animator _animator = null!;
    [FromTemplate] private bool _isFlipped;
    [FromTemplate] private SceneObject _skeletonRoot = null!;
    [FromTemplate] private SceneObject _hangingRoot = null!;
    [FromTemplate] private SceneObject _mover = null!;
    [FromTemplate] private float _stepWidth = 100f;

    private readonly StoryShaker _shaker = new();
    private StoryCharacter? _loaded;
    private SkeletonCharacterAnimation? _animation;
    private StoryCharacterPose? _wanted;
    private Routine? _moveAnimationRoutine;
    private Tween? _step;
    private int _steps;
    private long _loadedInFrame;
    private bool _isLeaving;

    /// <summary>Empty while nobody is there.</summary>
    public string LoadedCharacterKey { get; private set; } = "";

    public bool IsPlayingMoveAnimation => _moveAnimationRoutine is { IsRunning: true };

    /// <param name="pose">None to leave the place empty.</param>
    public void LoadCharacter(StoryCharacterPose? pose)
    {
        // A skip asks several times in one frame. The exit goes on, and the figure that was asked for last enters after it.
        _wanted = pose;
        if (_isLeaving)
        {
            return;
        }

        if ((pose?.CharacterKey ?? "") != LoadedCharacterKey)
        {
            _moveAnimationRoutine?.Stop();
            _moveAnimationRoutine = StartRoutine(ChangeCharacter());
        }
        else if (pose is not null)
        {
            Show(IsPlayingMoveAnimation ? pose.WhileEntering : pose);
        }
    }

    public void HideOrDestroy() => LoadCharacter(null);

    /// <summary>At once, without an exit.</summary>
    public void Remove()
    {
        _moveAnimationRoutine?.Stop();
        Unload();
    }

    public void UpdateSpeaker(bool isSpeaker) => _animator.SetFlag(AnimationKey.IsFront, isSpeaker);

    /// <summary>Goes at most one step from where it came in, so a step the other way brings it back.</summary>
    public void PlayMoveAnimation(StoryCommandCharacterMove moveCommand)
    {
        _steps = Math.Clamp(_steps + (moveCommand.MoveDirection == StoryCommandCharacterMove.Direction.Right ? 1 : -1), -1, 1);
        _step?.Stop();
        _step = _mover.MoveLocalXTo(_steps * _stepWidth, moveCommand.Duration).With(Curve.InOutQuad);
    }

    public void Shake(StoryShakeCommand command)
    {
        if (_loaded is not null)
        {
            _shaker.Shake(_loaded.Object, command);
        }
    }

    private IEnumerator ChangeCharacter()
    {
        // Somebody who has not been seen yet needs no exit.
        var replaces = _loaded is not null && _loadedInFrame != Time.Frame;
        if (replaces)
        {
            _isLeaving = true;
            yield return _animator.PlayToEnd(AnimationKey.OUT);
        }

        Unload();
        if (_wanted is null)
        {
            yield break;
        }

        Load(_wanted);
        Show(replaces ? _wanted.WhileEntering with { Direction = CharacterDirection.Side } : _wanted.WhileEntering);
        yield return _animator.PlayToEnd(AnimationKey.IN);
        Show(_wanted.IsLoop ? _wanted with { BodyAnimation = "" } : _wanted);
    }

    private void Load(StoryCharacterPose pose)
    {
        _loaded = pose.Template.Object.Copy(pose.Template.IsHanging ? _hangingRoot : _skeletonRoot).Get<StoryCharacter>()!;
        _loaded.Figure.IsFlipped = _isFlipped;
        _animation = new SkeletonCharacterAnimation(_loaded.Figure);
        _loadedInFrame = Time.Frame;
        LoadedCharacterKey = pose.CharacterKey;
    }

    private void Unload()
    {
        _loaded?.Object.Destroy();
        _step?.Stop();
        _mover.LocalPosition = _mover.LocalPosition with { X = 0f };
        (_loaded, _animation, _steps, _isLeaving, LoadedCharacterKey) = (null, null, 0, false, "");
    }

    /// <summary>An empty gesture or face leaves the one that is there.</summary>
    private void Show(StoryCharacterPose pose)
    {
        _animation!.PlayBodyAnimation(pose.BodyAnimation);
        _animation.ChangeFace(pose.Face);
        _animation.SetDirection(pose.Direction);
        _loaded!.Figure.Refresh();
    }
}

/// <summary>Who a page asks for in one place, and how.</summary>
public sealed record StoryCharacterPose(
    string CharacterKey, StoryCharacter Template, string BodyAnimation, string Face, CharacterDirection Direction)
{
    public bool IsLoop => BodyAnimation.Contains("_loop", StringComparison.Ordinal);

    /// <summary>A gesture that plays only once waits until the figure has come in.</summary>
    public StoryCharacterPose WhileEntering => IsLoop ? this : this with { BodyAnimation = "idle_loop" };
}
