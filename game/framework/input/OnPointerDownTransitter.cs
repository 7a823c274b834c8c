namespace Brindlecourt;

/// <summary>Tells somebody else of a finger that goes down on its object.</summary>
public sealed class OnPointerDownTransitter : Behaviour, IPointerDown
{
    public Action<PointerEvent>? PointerDownEvent { get; set; }

    public void OnPointerDown(PointerEvent e) => PointerDownEvent?.Invoke(e);
}
