namespace Brindlecourt;

/// <summary>Lies over the room and finds the furniture or the figure that a tap is meant for.</summary>
public sealed class RoomTouchArea : TapArea
{
    public event Action<IRoomClickable>? OnClicked;

    /// <summary>Of all such things under the pointer, the one in front.</summary>
    public static T? GetClosest<T>(PointerEvent e)
        where T : class, IRoomClickable
    {
        var hits = new List<Collider>();
        Collider.FindAt(Camera.ScreenToWorld(Camera.Main, e.Position), hits);
        return hits.Select(hit => hit.Object.GetAbove<T>()).OfType<T>().MaxBy(clickable => clickable.SortingOrder);
    }

    protected override void OnTapped(PointerEvent e)
    {
        if (GetClosest<IRoomClickable>(e) is { } clickable)
        {
            OnClicked?.Invoke(clickable);
        }
    }
}
