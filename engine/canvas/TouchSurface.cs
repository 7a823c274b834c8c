namespace Brindlecourt.Engine;

/// <summary>Nothing to see, but its area takes the pointer.</summary>
public class TouchSurface : Visual
{
    public TouchSurface() => TakesPointer = true;

    protected internal override void Draw(Painter painter)
    {
    }
}
