using System.Numerics;
using System.Runtime.CompilerServices;

namespace Brindlecourt.Engine;

/// <summary>
/// Something to press. It lights up under the mouse, shows the pressed or the worn picture, moves its label with it, gives way under the finger and springs
/// back.
/// </summary>
public sealed class Button : Behaviour, IPointerDown, IPointerUp, IPointerClick, IPointerOver
{
    private const float PressedScale = 0.94f;
    private const float PressSeconds = 0.05f;
    private const float ReleaseSeconds = 0.18f;
    private const float DisabledLabelAlpha = 0.65f;
    private const float LightUnderMouse = 0.14f;

    private static readonly Vector2 LabelDrop = new(0f, -8f);

    // From the pressed size as far beyond the usual one, and back to it.
    private static readonly Curve SpringBack = new([new(0f, 0f, 0f, 4f), new(0.5f, 2f, 0f, 0f), new(1f, 1f, 0f, 0f)]);

    private static readonly ConditionalWeakTable<Sprite, Sprite> WornSprites = [];

    [FromTemplate] private Image? _image;
    [FromTemplate] private SceneObject? _label;
    [FromTemplate] private Sprite? _pressedSprite;
    [FromTemplate] private Sprite? _disabledSprite;
    [FromTemplate] private bool _isInteractable = true;
    [FromTemplate] private string _sound = "";

    // Copies inherit these two, or the copy of a worn button would take its look for the usual one.
    [FromTemplate] private Sprite? _usualSprite;
    [FromTemplate] private Sprite? _shownSprite;

    private readonly List<Label> _texts = [];
    private Vector2 _usualScale;
    private Tween? _motion;
    private bool _isPressed;
    private bool _isUnderMouse;

    /// <summary>Any button was clicked: the time to play its sound.</summary>
    public static event Action<Button>? AnyClicked;

    public event Action? Clicked;

    /// <summary>The picture that shows the button's state: its own unless the template names another.</summary>
    public Image? Image => _image ??= Get<Image>();

    /// <summary>The address of its own sound; empty for the one that all buttons have.</summary>
    public string Sound => _sound;

    public bool IsInteractable
    {
        get => _isInteractable;
        set
        {
            _isInteractable = value;
            ShowState();
        }
    }

    public void OnPointerDown(PointerEvent e)
    {
        if (_isInteractable && !_isPressed)
        {
            _isPressed = true;
            _usualScale = _motion is { IsRunning: true } ? _usualScale : Object.LocalScale;
            Move(_usualScale * PressedScale, PressSeconds, Curve.OutQuad);
            DropLabel(LabelDrop);
            ShowState();
        }
    }

    public void OnPointerUp(PointerEvent e)
    {
        if (_isPressed)
        {
            Release();
            Move(_usualScale, ReleaseSeconds, SpringBack);
        }
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (_isInteractable)
        {
            AnyClicked?.Invoke(this);
            Clicked?.Invoke();
        }
    }

    public void OnPointerOver(bool isOver)
    {
        _isUnderMouse = isOver;
        ShowState();
    }

    /// <summary>As a quick finger does.</summary>
    public void Press()
    {
        var e = new PointerEvent();
        OnPointerDown(e);
        OnPointerUp(e);
        OnPointerClick(e);
    }

    protected internal override void OnCreate() => _label ??= Object.Find("Label");

    protected internal override void OnEnabled() => ShowState();

    protected internal override void OnDisabled()
    {
        _isUnderMouse = false;
        if (_isPressed)
        {
            Release();
        }

        if (_motion is { IsRunning: true })
        {
            _motion.Stop();
            Object.LocalScale = _usualScale;
        }
    }

    private void Release()
    {
        _isPressed = false;
        DropLabel(-LabelDrop);
        ShowState();
    }

    private void Move(Vector2 scale, float seconds, Curve ease)
    {
        // What has no picture has nothing to show by it, and would slip from under a finger at its edge.
        if (Image is null)
        {
            return;
        }

        _motion?.Stop();
        _motion = Object.ScaleTo(scale, seconds).With(ease).OnScreenTime();
    }

    private void DropLabel(Vector2 way)
    {
        if (_label is { IsAlive: true })
        {
            _label.LocalPosition += way;
        }
    }

    private void ShowState()
    {
        if (_label is { IsAlive: true } && (_label.Get<Opacity>() ?? (_isInteractable ? null : _label.AddComponent<Opacity>())) is { } opacity)
        {
            opacity.Alpha = _isInteractable ? 1f : DisabledLabelAlpha;
            _texts.Clear();
            _label.GetAllBelow(_texts, includesInactive: true);
            foreach (var text in _texts)
            {
                text.IsWorn = !_isInteractable;
            }
        }

        if (Image is not { IsAlive: true } image)
        {
            return;
        }

        image.Light = _isUnderMouse && _isInteractable && !_isPressed ? LightUnderMouse : 0f;

        // Somebody may have given the button another picture meanwhile.
        if (image.Sprite != _shownSprite)
        {
            _usualSprite = image.Sprite;
        }

        image.Sprite = _shownSprite = _usualSprite is null ? null
            : !_isInteractable ? _disabledSprite ?? WornSprites.GetValue(_usualSprite, static usual => WornPicture.Make(usual, saturation: 0f))
            : _isPressed ? _pressedSprite ?? FindPressed(_usualSprite)
            : _usualSprite;
    }

    /// <summary>A button's pressed picture lies beside the usual one.</summary>
    private static Sprite FindPressed(Sprite usual)
    {
        var name = usual.Name + "_pressed";
        return Pictures.Has(name) ? Pictures.Get(name) : usual;
    }
}
