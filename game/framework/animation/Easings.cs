namespace Brindlecourt;

public static class Easings
{
    public static float CubicEaseOut(float p) => 1f + ((p - 1f) * (p - 1f) * (p - 1f));
}
