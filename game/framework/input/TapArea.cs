namespace Brindlecourt;

/// <summary>A surface that tells a tap from a drag by how far the finger travels on the real screen. Two fingers never tap.</summary>
public abstract class TapArea : Behaviour, IPointerDown, IPointerUp, IDrag
{
    [FromTemplate] private float _clickThresholdCentimeter = 0.5f;

    private float _remainClickPossibility;
    private Vector2 _lastPosition;

    protected bool CanBeTap => _remainClickPossibility > 0f;

    public void OnPointerDown(PointerEvent e)
    {
        if (Pointer.Touches.Count < 2)
        {
            (_remainClickPossibility, _lastPosition) = (_clickThresholdCentimeter, e.Position);
        }
    }

    public virtual void OnDrag(PointerEvent e) => CountTravel(e);

    public virtual void OnPointerUp(PointerEvent e)
    {
        CountTravel(e);
        if (CanBeTap)
        {
            OnTapped(e);
        }
    }

    protected abstract void OnTapped(PointerEvent e);

    private void CountTravel(PointerEvent e)
    {
        var centimeters = Vector2.Distance(e.Position, _lastPosition) / InputUtility.CalcCentimeterToPixels(1f);
        _remainClickPossibility = Pointer.Touches.Count > 1 ? 0f : _remainClickPossibility - centimeters;
        _lastPosition = e.Position;
    }
}
