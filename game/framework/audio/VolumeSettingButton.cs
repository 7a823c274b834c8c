namespace Brindlecourt;

/// <summary>A button that shows whether the music or the effects are on.</summary>
public sealed class VolumeSettingButton : Behaviour
{
    [FromTemplate] private Image _image = null!;
    [FromTemplate] private Sprite _validSprite = null!;
    [FromTemplate] private Sprite _invalidSprite = null!;

    public event Action ButtonClickedEvent
    {
        add => Get<Button>()!.Clicked += value;
        remove => Get<Button>()!.Clicked -= value;
    }

    public void OnChangeVolume(float volume) => _image.Sprite = volume > 0f ? _validSprite : _invalidSprite;
}
