namespace Brindlecourt;

/// <summary>Scales a canvas that was laid out for another size than the usual design, by its width or its height.</summary>
public sealed class CanvasScaleFitter : Behaviour
{
    [FromTemplate] private Vector2 _referenceResolution = new(Screen.DesignWidth, Screen.DesignHeight);

    /// <summary>0 when the width decides, 1 when the height does: whichever keeps the whole layout in sight.</summary>
    public static float CalcMatch(Vector2 safeArea, Vector2 reference) => safeArea.X * reference.Y > safeArea.Y * reference.X ? 1f : 0f;

    protected override void OnEnabled()
    {
        Screen.Resized += Fit;
        Fit();
    }

    protected override void OnDisabled() => Screen.Resized -= Fit;

    private void Fit()
    {
        var screen = new Vector2(Screen.Width, Screen.Height);
        var pixelsPerUnit = CalcMatch(Screen.SafeArea.Size, _referenceResolution) == 1f
            ? screen.Y / _referenceResolution.Y
            : screen.X / _referenceResolution.X;
        Object.LocalScale = new Vector2(pixelsPerUnit / (Screen.PixelsPerDesignPixel * Sprite.PixelsPerUnit));
        Object.Area!.Size = screen / pixelsPerUnit;
    }
}
