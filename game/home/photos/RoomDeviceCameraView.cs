namespace Brindlecourt;

/// <summary>The buttons of the camera window, in front of all its figures.</summary>
public sealed class RoomDeviceCameraView : WindowView
{
    [FromTemplate] private Button _captureButton = null!;
    [FromTemplate] private Button _changeCameraButton = null!;
    [FromTemplate] private Button _closeButton = null!;
    [FromTemplate] private Button _backButton = null!;
    [FromTemplate] private Canvas _uiCanvas = null!;

    public Action? OnClickCapture { get; set; }

    public Action? OnClickChangeCamera { get; set; }

    public Action? OnClickClose { get; set; }

    public Action? OnClickBack { get; set; }

    protected override void OnCreate()
    {
        _captureButton.AddSafeClickEvent(() => OnClickCapture?.Invoke());
        _changeCameraButton.AddSafeClickEvent(() => OnClickChangeCamera?.Invoke());
        _closeButton.AddSafeClickEvent(() => OnClickClose?.Invoke());
        _backButton.AddSafeClickEvent(() => OnClickBack?.Invoke());
    }

    public void UpdateChangeCameraButton(bool visible) => _changeCameraButton.Object.SetActive(visible);

    public void UpdateSortingOrder(int baseSortingOrder) => _uiCanvas.SortingOrder += baseSortingOrder;

    public void HideUi() => _uiCanvas.Object.SetActive(false);
}
