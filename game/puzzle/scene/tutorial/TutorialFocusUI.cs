namespace Brindlecourt;

/// <summary>Darkens the whole screen, but for a window around one control.</summary>
public sealed class TutorialFocusUI : Visual
{
    private const float Reach = 5000f;

    // A frame whose middle is clear and whose outer edge is solid.
    [FromTemplate] private Sprite _sprite = null!;
    [FromTemplate] private Vector2 _targetPadding = new(10f);

    public void FocusUI(Area focusTarget)
    {
        Object.Area!.Size = focusTarget.Size + _targetPadding;
        Object.Position = focusTarget.Object.ToWorld(focusTarget.Rectangle.Center);
    }

    protected override void Draw(Painter painter)
    {
        var window = Object.Area!.Rectangle;
        var solidCorner = new Rect(0.5f, 0.5f, 1f, 1f);
        painter.DrawSliced(_sprite, window, Color);
        painter.DrawPart(_sprite, solidCorner, new Rect(-Reach, window.Max.Y, 2f * Reach, Reach), Color);
        painter.DrawPart(_sprite, solidCorner, new Rect(-Reach, window.Y - Reach, 2f * Reach, Reach), Color);
        painter.DrawPart(_sprite, solidCorner, window with { X = window.X - Reach, Width = Reach }, Color);
        painter.DrawPart(_sprite, solidCorner, window with { X = window.Max.X, Width = Reach }, Color);
    }
}
