namespace Brindlecourt;

/// <summary>Hands words and picture to the platform, by way of a file that lasts as long as the window.</summary>
public sealed class ShareToSnsPresenter : WindowPresenter
{
    private const int JpegQuality = 75;

    [FromTemplate] private ShareToSnsView _view = null!;
    [FromTemplate] private RoomCaptureForShare _roomCapture = null!;

    private string _postMessage = "";
    private Texture? _postImage;
    private string? _savedImagePath;

    public static string TemporalImagePath => Path.Combine(PlatformUtility.GetWritablePath(), "__7c1f4be09a6d42f3b58e0d27c94a61e5__.jpg");

    protected override void OnCreate()
    {
        _view.ShareButton.AddSafeClickEvent(OnShareImage);
        _view.CloseButton.AddSafeClickEvent(OnBack);
    }

    protected override void OnDestroyed() => DeleteTemporalImage();

    public void Show(string message)
    {
        var capture = _roomCapture.Object.Copy();
        Show(message, capture.Get<RoomCaptureForShare>()!.Capture());
        capture.Destroy();
    }

    public void Show(string message, Texture? imageToPost)
    {
        (_postMessage, _postImage) = (message, imageToPost);
        _view.UpdateImage(imageToPost);
    }

    public override void OnBack() => RemoveFromStack();

    private void OnShareImage()
    {
        _savedImagePath ??= SaveImageToTemporalPath();
        PlatformUtility.ShareImage(_postMessage, _savedImagePath, StringMasterData.Get("SNS_SHARE_PERMISSION_MESSAGE"));
    }

    private string? SaveImageToTemporalPath() =>
        _postImage is not null && FileUtility.WriteAllBytes(TemporalImagePath, PictureFile.ToJpeg(_postImage, JpegQuality)) == FileSaveResult.Success
            ? TemporalImagePath
            : null;

    private void DeleteTemporalImage()
    {
        if (_savedImagePath is not null)
        {
            FileUtility.DeleteFile(_savedImagePath);
        }
    }
}
