namespace Brindlecourt;

/// <summary>The camera's picture with the figures of the room standing in it.</summary>
public sealed class RoomDeviceCameraWindow : BaseWindow<RoomDeviceCameraPresenter, RoomDeviceCameraView>
{
    public Action<Texture?>? OnCaptured { get; set; }

    /// <summary>The player wants to leave the picture menu too.</summary>
    public Action? OnClosed { get; set; }

    public void AddCharacter(CharacterAssetInfo characterInfo) => Presenter.AddCharacter(characterInfo);

    public void Show(IReadOnlyList<CameraDevice> cameraDevices)
    {
        Presenter.OnCaptured = photograph => OnCaptured?.Invoke(photograph);
        Presenter.OnClosed = () => OnClosed?.Invoke();
        Presenter.Show(cameraDevices);
    }
}
