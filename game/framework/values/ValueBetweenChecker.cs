namespace Brindlecourt;

/// <summary>Tells whether a value lies between two others, bounds included, whichever of them is larger.</summary>
public static class ValueBetweenChecker
{
    public static bool IsBetween(float target, float a, float b) => target >= Math.Min(a, b) && target <= Math.Max(a, b);

    public static bool IsBetween(Vector2 target, Vector2 a, Vector2 b) =>
        IsBetween(target.X, a.X, b.X) && IsBetween(target.Y, a.Y, b.Y);
}
