namespace Brindlecourt;

/// <summary>Stands in for the cameras of a phone. No webcam is used: the two devices look at drawings, from a hand that sways.</summary>
public sealed class CameraSource
{
    private const float FrameShare = 0.9f;

    public static CameraSource Current => RunState.Of<CameraSource>();

    public IReadOnlyList<CameraDevice> Devices { get; set; } =
    [
        new("camera/garden", CameraKind.WideAngle, IsFrontFacing: false),
        new("camera/house", CameraKind.WideAngle, IsFrontFacing: true),
    ];

    public bool IsPermitted { get; set; } = true;

    public CameraDevice? RunningDevice { get; private set; }

    public void Start(CameraDevice device) => RunningDevice = device;

    public void Stop() => RunningDevice = null;

    /// <summary>Null while no device runs.</summary>
    public Sprite? GetNewestFrame()
    {
        if (RunningDevice is null)
        {
            return null;
        }

        // The frame is a part of the view. What lies outside of it is also outside of the screen.
        var view = Pictures.Get(RunningDevice.Name);
        var sway = new Vector2((float)Math.Sin(Time.ScreenNow * 0.5), (float)Math.Sin(Time.ScreenNow * 0.37));
        var corner = view.Size * view.Scale * (1f - FrameShare) * (Vector2.One + (0.6f * sway)) / 2f;
        return new Sprite(view.Name, view.Texture, view.Source, view.Size * FrameShare, view.Scale) { Offset = new(-(int)corner.X, -(int)corner.Y) };
    }
}

/// <param name="Name">The key of the picture that it sees.</param>
public sealed record CameraDevice(string Name, CameraKind Kind, bool IsFrontFacing);

public enum CameraKind
{
    WideAngle,
    Telephoto,
    UltraWideAngle,
}
