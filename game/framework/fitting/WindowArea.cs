namespace Brindlecourt;

/// <summary>As wide as the window, so that what is anchored to its sides stands there and not at the edges of the screen.</summary>
public sealed class WindowArea : Behaviour
{
    /// <summary>In design pixels. Rooms are painted so far, and in a still wider window everything stands at their edges.</summary>
    public const float Widest = 2400f;

    protected override void OnCreate() => FitToWindow();

    protected override void OnEnabled() => Screen.Resized += FitToWindow;

    protected override void OnDisabled() => Screen.Resized -= FitToWindow;

    private void FitToWindow()
    {
        var area = Object.Area!;
        area.Size = area.Size with { X = MathF.Min(Screen.FullDesignWidth, Widest) };
    }
}
