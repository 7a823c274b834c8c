namespace Brindlecourt;

/// <summary>The picture to share, and its buttons.</summary>
public sealed class ShareToSnsView : WindowView
{
    // In design pixels; the picture shrinks to both.
    private const float BesidePicture = 320f;
    private const float MostHeight = 765f;

    [FromTemplate] private Area _panel = null!;
    [FromTemplate] private Image _image = null!;
    [FromTemplate] private Button _shareButton = null!;
    [FromTemplate] private Button _closeButton = null!;

    public Button ShareButton => _shareButton;

    public Button CloseButton => _closeButton;

    protected override void OnEnabled() => Screen.Resized += FitPanel;

    protected override void OnDisabled() => Screen.Resized -= FitPanel;

    public void UpdateImage(Texture? image)
    {
        _image.Sprite = image is null ? null : Sprite.FromTexture("photograph", image);
        FitPanel();
    }

    private void FitPanel()
    {
        if (_image.Sprite is { Size: var size })
        {
            var scale = MathF.Min((Screen.FullDesignWidth - BesidePicture) / size.X, MostHeight / size.Y);
            _panel.Size += (size * scale) - _image.Object.Area!.Size;
        }
    }
}
