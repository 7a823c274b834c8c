namespace Brindlecourt;

/// <summary>A box that stands for several rewards at once.</summary>
public sealed class PresentBoxIcon : Behaviour
{
    [FromTemplate] private PresentBoxIconSetting _setting = null!;
    [FromTemplate] private Image _image = null!;

    public void UpdateIcon(PresentBoxIconType type) => _image.Sprite = _setting.SpriteByType(type);
}
