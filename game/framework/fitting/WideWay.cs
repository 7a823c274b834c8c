namespace Brindlecourt;

/// <summary>
/// Stands below an object that comes in from the left edge of the upright screen, and lets it come from the edge of a wide window in
/// the same time.
/// </summary>
public sealed class WideWay : Behaviour
{
    protected override void OnLayout()
    {
        var moved = Object.Parent!;
        var farther = (Screen.FullDesignWidth / Screen.DesignWidth) - 1f;
        Object.LocalPosition = new Vector2(MathF.Min(0f, moved.LocalPosition.X) * farther, 0f);
    }
}
