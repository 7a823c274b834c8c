namespace Brindlecourt;

/// <summary>As wide as the window, so that what is anchored to its sides stands there and not at the edges of the screen.</summary>
public sealed class WindowArea : Behaviour
{
    // Rooms are painted so far, and in a still wider window everything stands at their edges.
    private const float Widest = 2400f;

    /// <summary>In design pixels.</summary>
    public static float Width => MathF.Min(Screen.FullDesignWidth, Widest);

    protected override void OnCreate() => FitToWindow();

    protected override void OnEnabled() => Screen.Resized += FitToWindow;

    protected override void OnDisabled() => Screen.Resized -= FitToWindow;

    private void FitToWindow()
    {
        var area = Object.Area!;
        area.Size = area.Size with { X = Width };
    }
}
