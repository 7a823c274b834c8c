using System.Numerics;

namespace Brindlecourt.Engine;

/// <summary>What a finger or the mouse does, from the press to the lift. Places are pixels from the lower left corner.</summary>
public sealed class PointerEvent
{
    /// <summary>The finger; null for the wheel.</summary>
    public Touch? Touch { get; internal init; }

    public Vector2 Position { get; internal set; }

    public Vector2 PressPosition { get; internal init; }

    /// <summary>The movement since the event before.</summary>
    public Vector2 Delta { get; internal set; }

    /// <summary>Steps of the wheel; up and right are positive.</summary>
    public Vector2 Scroll { get; internal init; }

    public bool IsDragging { get; internal set; }

    /// <summary>What was hit, before anybody above it was asked.</summary>
    public SceneObject? Target { get; internal init; }

    /// <summary>The camera that sees the target; null for what stands on a canvas.</summary>
    public Camera? Camera { get; internal init; }

    /// <summary>The place in the world, in the plane of the target.</summary>
    public Vector2 WorldPosition => Engine.Camera.ScreenToWorld(Camera, Position);
}
