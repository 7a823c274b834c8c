using System.Numerics;

namespace Brindlecourt.Engine;

public sealed partial class SceneObject
{
    public Vector2 LocalPosition { get; set; }

    /// <summary>Degrees against the clock.</summary>
    public float LocalAngle { get; set; }

    public Vector2 LocalScale { get; set; } = Vector2.One;

    /// <summary>The object's rectangle on a canvas; null for what stands freely in the world.</summary>
    public Area? Area { get; private set; }

    public Matrix3x2 LocalMatrix
    {
        get
        {
            if (LocalAngle == 0f)
            {
                return new Matrix3x2(LocalScale.X, 0f, 0f, LocalScale.Y, LocalPosition.X, LocalPosition.Y);
            }

            var matrix = Matrix3x2.CreateScale(LocalScale) * Matrix3x2.CreateRotation(float.DegreesToRadians(LocalAngle));
            matrix.Translation = LocalPosition;
            return matrix;
        }
    }

    public Matrix3x2 WorldMatrix => Parent is null ? LocalMatrix : LocalMatrix * Parent.WorldMatrix;

    public Vector2 Position
    {
        get => Parent is null ? LocalPosition : Parent.ToWorld(LocalPosition);
        set => LocalPosition = Parent is null ? value : Parent.ToLocal(value);
    }

    public float Angle
    {
        get => Parent is null ? LocalAngle : Parent.Angle + (LocalAngle * Parent.TurnDirection);
        set => LocalAngle = Parent is null ? value : (value - Parent.Angle) * Parent.TurnDirection;
    }

    public Vector2 Scale
    {
        get => Parent is null ? LocalScale : LocalScale * Parent.Scale;
        set => LocalScale = Parent is null ? value : Divide(value, Parent.Scale);
    }

    /// <summary>-1 below an odd number of mirrored axes, where turns run the other way.</summary>
    private float TurnDirection => LocalScale.X * LocalScale.Y < 0f ? -(Parent?.TurnDirection ?? 1f) : Parent?.TurnDirection ?? 1f;

    public Vector2 ToWorld(Vector2 local) => Vector2.Transform(local, WorldMatrix);

    /// <summary>The object's own coordinates of a point of the world; its origin while the object is scaled to nothing.</summary>
    public Vector2 ToLocal(Vector2 world) =>
        Matrix3x2.Invert(WorldMatrix, out var inverse) ? Vector2.Transform(world, inverse) : Vector2.Zero;

    private static Vector2 Divide(Vector2 value, Vector2 by) =>
        new(by.X == 0f ? 0f : value.X / by.X, by.Y == 0f ? 0f : value.Y / by.Y);
}
