namespace Brindlecourt;

/// <summary>Keeps its area within the part of the screen that nothing covers.</summary>
public sealed class SafeArea : Behaviour
{
    /// <param name="safeArea">In pixels from the lower left corner.</param>
    public void ApplySafeArea(int screenWidth, int screenHeight, Rect safeArea)
    {
        var isNumber = !float.IsNaN(safeArea.Min.X + safeArea.Min.Y + safeArea.Max.X + safeArea.Max.Y);
        if (isNumber && (screenWidth, screenHeight) != ((int)safeArea.Width, (int)safeArea.Height))
        {
            var screen = new Vector2(screenWidth, screenHeight);
            Object.Area!.SetAnchors(safeArea.Min / screen, safeArea.Max / screen);
        }
    }

    protected override void OnCreate() => FitToScreen();

    protected override void OnEnabled() => Screen.Resized += FitToScreen;

    protected override void OnDisabled() => Screen.Resized -= FitToScreen;

    private void FitToScreen() => ApplySafeArea(Screen.Width, Screen.Height, Screen.SafeArea);
}
