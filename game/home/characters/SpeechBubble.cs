using System.Collections;

namespace Brindlecourt;

/// <summary>A bubble as large as its line. It opens, stays for a while and closes; its template begins inactive.</summary>
public abstract class SpeechBubble : Behaviour
{
    private const float MostTextWidth = 380f;

    [FromTemplate] private Label _text = null!;
    [FromTemplate] private Area _frameRect = null!;
    [FromTemplate] private Animator _animator = null!;
    [FromTemplate] private Button _popupButton = null!;
    [FromTemplate] private float _displayDuration = 5f;

    private Routine? _animationRoutine;

    public float DisplayDuration => _displayDuration;

    public string Text => _text.Text;

    protected Area FrameRect => _frameRect;

    protected override void OnCreate() => _popupButton.AddSafeClickEvent(OnPopupPushed);

    /// <summary>Puts the tip of the tail there. Below its speaker, the bubble hangs down from the tip.</summary>
    public void PlaceAt(Vector2 offset)
    {
        var upright = new Vector2(1f, offset.Y < 0f ? -1f : 1f);
        Object.LocalPosition = offset;
        Object.LocalScale = Vector2.Abs(Object.LocalScale) * upright;
        _text.Object.LocalScale = upright;
    }

    public void Hide() => Run(PlayHideAnimation());

    protected void Open(string message)
    {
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
}
