namespace Brindlecourt.Engine;

/// <summary>Nothing to see, but its area takes the pointer, also while a window around it is still as good as invisible.</summary>
public class TouchSurface : Visual
{
    public TouchSurface() => TakesPointer = true;

    protected internal override void Draw(Painter painter)
    {
    }
}
