namespace Brindlecourt;

/// <summary>The way to the special sale, with the picture and the name of the one that runs.</summary>
public sealed class SpecialSaleButton : TimerButtonBase
{
    [FromTemplate] private Label _text = null!;
    [FromTemplate] private Image _image = null!;
    [FromTemplate] private Sprite[] _sprites = [];

    public void UpdateSaleText(string text) => _text.Text = text;

    /// <summary>A number that only newer tables know gives the last picture.</summary>
    public void UpdateImage(int index) => _image.Sprite = _sprites[Math.Clamp(index, 0, _sprites.Length - 1)];
}
