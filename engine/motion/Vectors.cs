using System.Numerics;

namespace Brindlecourt.Engine;

public static class Vectors
{
    /// <summary>The vector at length 1. One without a length has no direction either and stays zero.</summary>
    public static Vector2 ToDirection(this Vector2 vector) => vector == Vector2.Zero ? vector : Vector2.Normalize(vector);
}
