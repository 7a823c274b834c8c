using System.Numerics;

namespace Brindlecourt.Engine;

/// <summary>A visual or a whole group as it was found in the tree.</summary>
internal struct DrawEntry
{
    public Visual? Visual;
    public DrawGroup? Group;
    public DrawContext Context;
}

/// <summary>What an object inherits from those above it while the tree is walked.</summary>
internal struct DrawContext
{
    /// <summary>From the object's coordinates to pixels of the screen.</summary>
    public Matrix3x2 Matrix;
    public float Alpha;
    public bool IsOnCanvas;
    public bool TakesPointer;
    public Rect? Clip;
}
