using System.Numerics;

namespace Brindlecourt.Engine;

/// <summary>A part of a texture on the screen. Its corners run from the upper left clockwise, in screen pixels.</summary>
public struct Quad
{
    public Texture Texture;
    public Vector2 A;
    public Vector2 B;
    public Vector2 C;
    public Vector2 D;
    public Vector2 UvMin;
    public Vector2 UvMax;
    public Color Color;

    /// <summary>Adds its light to what lies below, as sparks and glows do.</summary>
    public bool IsAdditive;
}
