namespace Brindlecourt;

/// <summary>Takes a picture to share, without any buttons: in the size of the design, or as large but lying when the room fills a wide window.</summary>
public sealed class RoomCaptureForShare : Behaviour
{
    public const string TemplatePath = "Prefab/MyRoom/RoomCaptureForShare";

    [FromTemplate] private Camera _captureCamera = null!;

    /// <param name="canvas">What to photograph in place of the room.</param>
    public Texture? Capture(Canvas? canvas = null)
    {
        var (width, height) = (Screen.DesignWidth, Screen.DesignHeight);
        if (canvas is null && Screen.IsWide)
        {
            (width, height) = (WindowArea.Width * width / height, width);
        }

        return Photo.Take(_captureCamera, (int)width, (int)height, canvas);
    }
}
