using System.Numerics;

namespace Brindlecourt.Engine;

/// <summary>How a joint of a figure differs from the drawing at this moment.</summary>
public struct JointPose()
{
    /// <summary>The part that shows, or none.</summary>
    public FigurePart? Part;

    /// <summary>In degrees, clockwise.</summary>
    public float Turn;

    /// <summary>In design pixels; y points up.</summary>
    public Vector2 Shift;

    public Vector2 Scale = Vector2.One;
}
