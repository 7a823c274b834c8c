using System.Numerics;

namespace Brindlecourt.Engine;

/// <summary>A visual at its place in the drawing order.</summary>
public struct DrawItem
{
    public Visual Visual;

    /// <summary>From the visual's own coordinates to pixels of the screen, counted from the upper left.</summary>
    public Matrix3x2 Matrix;

    /// <summary>How much of it those above let through.</summary>
    public float Alpha;

    public bool IsOnCanvas;

    /// <summary>Whether the pointer can reach it.</summary>
    public bool TakesPointer;

    /// <summary>The part of the screen in which it shows; null for all.</summary>
    public Rect? Clip;

    /// <summary>Its place, or that of the canvas or group that it is drawn with.</summary>
    public SortingPlace Place;
}
