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
    public CameraFrame? GetNewestFrame()
    {
        var sway = new Vector2((float)Math.Sin(Time.ScreenNow * 0.5), (float)Math.Sin(Time.ScreenNow * 0.37));
        return RunningDevice is null ? null : new CameraFrame(Pictures.Get(RunningDevice.Name), FrameShare, 0.6f * sway * (1f - FrameShare) / 2f);
    }
}

/// <summary>The part of a drawing that a camera sees.</summary>
/// <param name="Share">Of the drawing's width and height.</param>
/// <param name="Shift">From the drawing's middle to the frame's, as a share of its size.</param>
public readonly record struct CameraFrame(Sprite View, float Share, Vector2 Shift);

/// <param name="Name">The key of the picture that it sees.</param>
public sealed record CameraDevice(string Name, CameraKind Kind, bool IsFrontFacing);

public enum CameraKind
{
    WideAngle,
    Telephoto,
    UltraWideAngle,
}
