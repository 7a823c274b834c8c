namespace Brindlecourt;

/// <summary>As wide as the window, so that what is anchored to its sides stands there and not at the edges of the screen.</summary>
public sealed class WindowArea : Behaviour
{
    /// <summary>In design pixels. In a still wider window its edges stand here.</summary>
    [FromTemplate] private float _widest = float.PositiveInfinity;

    protected override void OnCreate() => FitToWindow();

    protected override void OnEnabled() => Screen.Resized += FitToWindow;

    protected override void OnDisabled() => Screen.Resized -= FitToWindow;

    private void FitToWindow()
    {
        var area = Object.Area!;
        area.Size = area.Size with { X = MathF.Min(Screen.FullWidth / Screen.PixelsPerDesignPixel, _widest) };
    }
}
