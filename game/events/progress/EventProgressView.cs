namespace Brindlecourt;

/// <summary>The place of the tower's and the order's widget.</summary>
public sealed class EventProgressView : WindowView
{
    [FromTemplate] private SceneObject _eventButtonRoot = null!;

    public SceneObject EventButtonRoot => _eventButtonRoot;
}
