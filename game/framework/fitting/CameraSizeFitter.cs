namespace Brindlecourt;

/// <summary>Lets its camera see the whole design on every screen: as wide on a narrow one, as high on a wide one.</summary>
public sealed class CameraSizeFitter : Behaviour
{
    private const int REFERENCE_WIDTH = 750;
    private const int REFERENCE_HEIGHT = 1334;

    private Camera? _camera;

    public Camera Camera => _camera ??= Get<Camera>()!;

    /// <summary>Half of the height that is seen, in units of the world.</summary>
    public static float FittingSize(int screenWidth, int screenHeight) =>
        screenHeight * REFERENCE_WIDTH > screenWidth * REFERENCE_HEIGHT
            ? screenHeight * REFERENCE_WIDTH / (2f * Sprite.PixelsPerUnit * screenWidth)
            : REFERENCE_HEIGHT / (2f * Sprite.PixelsPerUnit);

    public void UpdateCameraSize(int screenWidth, int screenHeight) => Camera.HalfHeight = FittingSize(screenWidth, screenHeight);

    protected override void OnCreate() => FitToScreen();

    protected override void OnEnabled() => Screen.Resized += FitToScreen;

    protected override void OnDisabled() => Screen.Resized -= FitToScreen;

    private void FitToScreen() => UpdateCameraSize(Screen.Width, Screen.Height);
}
