namespace Brindlecourt.Engine;

/// <summary>A <see cref="Button"/> that switches something on and off and shows which of the two it is.</summary>
public sealed class Toggle : Behaviour
{
    [FromTemplate] private bool _isOn;
    [FromTemplate] private Sprite? _onSprite;
    [FromTemplate] private Sprite? _offSprite;

    /// <summary>It is the other way round now, by a tap or by code.</summary>
    public event Action<bool>? Changed;

    public bool IsOn
    {
        get => _isOn;
        set
        {
            if (_isOn != value)
            {
                _isOn = value;
                Show();
                Changed?.Invoke(value);
            }
        }
    }

    protected internal override void OnCreate()
    {
        Object.GetOrAdd<Button>().Clicked += Flip;
        Show();
    }

    private void Flip() => IsOn = !IsOn;

    private void Show()
    {
        if (Get<Button>()?.Image is { } image && (_isOn ? _onSprite : _offSprite) is { } sprite)
        {
            image.Sprite = sprite;
        }
    }
}
