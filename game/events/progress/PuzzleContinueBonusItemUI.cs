namespace Brindlecourt;

/// <summary>Something that the player gets, or would lose, as a picture with a number.</summary>
public sealed class PuzzleContinueBonusItemUI : Behaviour
{
    [FromTemplate] private Image _image = null!;
    [FromTemplate] private Label _text = null!;

    /// <param name="text">How many; empty for a single one.</param>
    public void Init(Sprite? icon, string text) => (_image.Sprite, _text.Text) = (icon, text);
}
