using System.Collections;

namespace Brindlecourt;

/// <summary>A bubble as large as its line. It opens, stays for a while, in sight and pointing at its speaker, and closes.</summary>
public abstract class SpeechBubble : Behaviour
{
    private const float MostTextWidth = 380f;

    [FromTemplate] private Label _text = null!;
    [FromTemplate] private Area _frameRect = null!;
    [FromTemplate] private SceneObject _edge = null!;
    [FromTemplate] private Animator _animator = null!;
    [FromTemplate] private Button _popupButton = null!;
    [FromTemplate] private float _displayDuration = 5f;

    private SceneObject? _speaker;
    private Routine? _animationRoutine;

    public float DisplayDuration => _displayDuration;

    public string Text => _text.Text;

    /// <summary>Kept free at the edge of the screen, in units of the world.</summary>
    protected virtual float LeftMargin => 0f;

    protected virtual float RightMargin => 0f;

    /// <summary>How far to the right of its speaker its middle stands while there is room, in units of the world.</summary>
    protected virtual float Lean => 0f;

    protected override void OnCreate() => _popupButton.AddSafeClickEvent(OnPopupPushed);

    protected override void OnLayout()
    {
        AdjustPosition();
        AdjustEdgePosition();
    }

    /// <summary>Puts the tip of the tail there. Below its speaker, the bubble hangs down from the tip.</summary>
    public void PlaceAt(Vector2 offset)
    {
        var upright = new Vector2(1f, offset.Y < 0f ? -1f : 1f);
        Object.LocalPosition = offset;
        Object.LocalScale = Vector2.Abs(Object.LocalScale) * upright;
        _text.Object.LocalScale = upright;
    }

    public void Hide() => Run(PlayHideAnimation());

    public void Show(string message, SceneObject speaker)
    {
        _speaker = speaker;
        Object.SetActive(true);
        _text.Text = message;

        // One pixel more, or rounding could break the longest line again.
        var margins = _frameRect.Size - _text.Object.Area!.Size;
        _frameRect.Size = _text.GetContentSize(MostTextWidth) + margins + Vector2.UnitX;
        Run(PlayAnimation());
    }

    protected abstract void OnPopupPushed();

    private void Run(IEnumerator animation)
    {
        _animationRoutine?.Stop();
        _animationRoutine = StartRoutine(animation);
    }

    private IEnumerator PlayAnimation()
    {
        yield return _animator.PlayToEnd(AnimationKey.OPEN);
        yield return Wait.Seconds(_displayDuration);
        yield return PlayHideAnimation();
    }

    private IEnumerator PlayHideAnimation()
    {
        yield return _animator.PlayToEnd(AnimationKey.CLOSE);
        Object.SetActive(false);
    }

    private static (float Left, float Right) SidesOf(Area area) =>
        (area.Object.ToWorld(area.Rectangle.Min).X, area.Object.ToWorld(area.Rectangle.Max).X);

    private void AdjustPosition()
    {
        var frame = _frameRect.Object;
        frame.Position = frame.Position with { X = Object.Position.X + Lean };
        var (left, right) = SidesOf(_frameRect);
        var leftmost = Camera.ScreenToWorld(Camera.Main, Vector2.Zero).X + LeftMargin;
        var rightmost = Camera.ScreenToWorld(Camera.Main, new Vector2(Screen.Width, 0f)).X - RightMargin;
        frame.Position += new Vector2(right > rightmost ? rightmost - right : MathF.Max(0f, leftmost - left), 0f);
    }

    private void AdjustEdgePosition()
    {
        var speakerX = (_speaker ?? Object).Position.X;
        var (left, right) = SidesOf(_edge.Parent!.Area!);
        var x = MathF.Max(left, MathF.Min(speakerX, right));
        _edge.Position = _edge.Position with { X = x };
        _edge.LocalScale = new Vector2(x < speakerX ? -1f : 1f, 1f);
    }
}
