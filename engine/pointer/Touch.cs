using System.Numerics;

namespace Brindlecourt.Engine;

/// <summary>A finger on the screen, or the mouse while its button is held. Places are pixels from the lower left corner.</summary>
public sealed class Touch
{
    private const double SwingSeconds = 0.1;

    private readonly List<(double Time, Vector2 Position)> _trail = [];

    internal Touch(int id, Vector2 position)
    {
        Id = id;
        Position = PressPosition = position;
        IsBegun = true;
        _trail.Add((Time.ScreenNow, position));
    }

    /// <summary>0 for the mouse.</summary>
    public int Id { get; }

    public Vector2 Position { get; private set; }

    /// <summary>Where it went down. It may have moved on within that very frame.</summary>
    public Vector2 PressPosition { get; }

    /// <summary>The movement of this frame. In the frame in which it lifts: that of its last moments, for what glides on.</summary>
    public Vector2 Delta { get; private set; }

    /// <summary>How long that movement took.</summary>
    public float DeltaSeconds { get; private set; }

    /// <summary>It went down in this frame.</summary>
    public bool IsBegun { get; private set; }

    /// <summary>It lifts in this frame, in which it still counts.</summary>
    public bool IsLifted { get; private set; }

    internal void BeginFrame()
    {
        IsBegun = false;
        Delta = Vector2.Zero;
        DeltaSeconds = Time.ScreenDelta;
        while (_trail.Count > 1 && _trail[0].Time < Time.ScreenNow - SwingSeconds)
        {
            _trail.RemoveAt(0);
        }
    }

    internal void Move(Vector2 position)
    {
        // Until this frame it rested where it was.
        _trail.Add((Time.ScreenNow - Time.ScreenDelta, Position));
        _trail.Add((Time.ScreenNow, position));
        Delta += position - Position;
        Position = position;
    }

    internal void Lift()
    {
        IsLifted = true;
        Delta = Position - _trail[0].Position;
        DeltaSeconds = (float)(Time.ScreenNow - _trail[0].Time);
    }
}
