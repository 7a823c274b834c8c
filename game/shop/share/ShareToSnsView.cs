namespace Brindlecourt;

/// <summary>The picture to share, and its buttons.</summary>
public sealed class ShareToSnsView : WindowView
{
    [FromTemplate] private Image _image = null!;
    [FromTemplate] private Button _shareButton = null!;
    [FromTemplate] private Button _closeButton = null!;

    public Button ShareButton => _shareButton;

    public Button CloseButton => _closeButton;

    public void UpdateImage(Texture? image) => _image.Sprite = image is null ? null : Sprite.FromTexture("photograph", image);
}
