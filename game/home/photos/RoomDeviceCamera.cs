namespace Brindlecourt;

/// <summary>Runs one of the cameras at a time and shows what it sees.</summary>
public sealed class RoomDeviceCamera : Behaviour
{
    [FromTemplate] private RoomDeviceCameraRenderer _renderer = null!;

    private IReadOnlyList<CameraDevice> _devices = [];
    private int _currentIndex = -1;

    public int CameraCount => _devices.Count;

    protected override void OnUpdate()
    {
        if (_currentIndex >= 0)
        {
            _renderer.UpdateCameraImage(CameraSource.Current.GetNewestFrame(), _devices[_currentIndex]);
        }
    }

    protected override void OnDestroyed() => CameraSource.Current.Stop();

    public void InitializeDevice(IReadOnlyList<CameraDevice> devices)
    {
        _devices = devices;
        if (CameraCount > 0)
        {
            ActivateCamera(0);
        }
    }

    public void ChangeNextCamera()
    {
        if (CameraCount > 1)
        {
            ActivateCamera((_currentIndex + 1) % CameraCount);
        }
    }

    private void ActivateCamera(int index)
    {
        CameraSource.Current.Stop();
        CameraSource.Current.Start(_devices[index]);
        _currentIndex = index;
    }
}
