namespace Brindlecourt;

/// <summary>Takes a picture to share, in the size of the design or as wide as the window shows the room, and without any buttons.</summary>
public sealed class RoomCaptureForShare : Behaviour
{
    public const string TemplatePath = "Prefab/MyRoom/RoomCaptureForShare";

    [FromTemplate] private Camera _captureCamera = null!;

    /// <param name="canvas">What to photograph in place of the room.</param>
    public Texture? Capture(Canvas? canvas = null)
    {
        var width = canvas is null && Screen.IsWide ? MathF.Min(Screen.FullDesignWidth, WindowArea.Widest) : Screen.DesignWidth;
        return Photo.Take(_captureCamera, (int)width, (int)Screen.DesignHeight, canvas);
    }
}
