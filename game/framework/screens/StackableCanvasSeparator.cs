namespace Brindlecourt;

/// <summary>Lies behind a window and keeps all taps from what is beneath.</summary>
public sealed class StackableCanvasSeparator : Behaviour, IPointerDown, IPointerClick
{
    public void OnPointerDown(PointerEvent pointer)
    {
    }

    public void OnPointerClick(PointerEvent pointer)
    {
    }
}
