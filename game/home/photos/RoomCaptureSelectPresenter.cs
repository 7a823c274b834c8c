namespace Brindlecourt;

/// <summary>Leads from the picture menu to the share window, or by way of the permission to the camera.</summary>
public sealed class RoomCaptureSelectPresenter : WindowPresenter
{
    public const string PERMISSION_REQUESTED_PREF_KEY = "brindlecourt.permission.camera.requested";

    private const string CameraWindowPath = "Prefab/MyRoom/RoomDeviceCameraWindow";

    [FromTemplate] private RoomCaptureSelectView _view = null!;
    [FromTemplate] private RoomCaptureSelectTouchArea _touchArea = null!;

    private readonly List<CharacterAssetInfo> _characters = [];

    public Action<PointerEvent>? OnClicked { get; set; }

    private static string ShareMessage => StringMasterData.Get("SNS_SHARE_MESSAGE");

    private static bool WasPermissionRequested => PlayerPreferences.Get(PERMISSION_REQUESTED_PREF_KEY, 0) == 1;

    protected override void OnCreate()
    {
        _view.OnClickedCloseButton = OnBack;
        _view.OnClickedCaptureButton = () => OpenShareWindow()?.Show(ShareMessage);
        _view.OnClickedCameraButton = OnOpenCamera;
        _touchArea.OnClicked = e => OnClicked?.Invoke(e);
    }

    public void AddCharacter(CharacterAssetInfo characterInfo) => _characters.Add(characterInfo);

    public override void OnBack() => RemoveFromStack();

    private ShareToSnsWindow? OpenShareWindow() => SwapCanvasTemplate<ShareToSnsWindow>(ShareToSnsWindow.TemplatePath);

    private void OnOpenCamera()
    {
        if (CameraSource.Current.IsPermitted)
        {
            OpenDeviceCamera();
        }
        else if (!WasPermissionRequested || PlatformUtility.ShouldShowRequestCameraPermissionRationale())
        {
            OpenDialogOkWithKey("CAMERA_PERMISSION_MESSAGE", OpenDeviceCamera);
        }
        else
        {
            OpenDialogOkCancelWithKey(
                "", "CAMERA_PERMISSION_DENIED_MESSAGE", "UI_APP_SETTING_BUTTON", "UI_DIALOG_CANCEL", PlatformUtility.OpenAppSetting, onCancel: null);
        }
    }

    private void OpenDeviceCamera()
    {
        var isPermitted = PlatformUtility.RequestAccessCamera(StringMasterData.Get("CAMERA_PERMISSION_MESSAGE"));
        if (!WasPermissionRequested)
        {
            PlayerPreferences.Set(PERMISSION_REQUESTED_PREF_KEY, 1);
        }

        if (!isPermitted)
        {
            return;
        }

        var camera = PushCanvasTemplate<RoomDeviceCameraWindow>(CameraWindowPath);
        _characters.ForEach(camera.AddCharacter);
        camera.OnClosed = OnBack;
        camera.OnCaptured = photograph => OpenShareWindow()?.Show(ShareMessage, photograph);
        camera.OnAfterCloseAnimation = () =>
        {
            if (IsAlive && IsTopCanvas())
            {
                _view.PlayOpenAnimation(static () => { });
            }
        };
        camera.Show([.. CameraSource.Current.Devices.Where(device => device.Kind is CameraKind.WideAngle or CameraKind.Telephoto)]);
    }
}
