namespace Brindlecourt;

/// <summary>Takes a picture to share, in the size of the design and without any buttons.</summary>
public sealed class RoomCaptureForShare : Behaviour
{
    public const string TemplatePath = "Prefab/MyRoom/RoomCaptureForShare";

    [FromTemplate] private Camera _captureCamera = null!;

    /// <param name="canvas">What to photograph in place of the room.</param>
    public Texture? Capture(Canvas? canvas = null) => Photo.Take(_captureCamera, (int)Screen.DesignWidth, (int)Screen.DesignHeight, canvas);
}
