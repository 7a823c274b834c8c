namespace Brindlecourt;

/// <summary>How far the view may go once this floor is there.</summary>
public sealed class MansionFloorBounds : Behaviour
{
    [FromTemplate] private Vector2 _min;
    [FromTemplate] private Vector2 _max;

    /// <summary>In the world.</summary>
    public Rect Bounds => Rect.Between(Object.ToWorld(_min), Object.ToWorld(_max));
}
