using System.Numerics;

namespace Brindlecourt.Engine;

/// <summary>
/// A pane in front of the camera whose content is laid out in design pixels and drawn in the order of its tree. It fills the
/// screen, stands in the world all the same, and does not follow the camera's walks.
/// </summary>
public sealed class Canvas : DrawGroup
{
    protected internal override void OnCreate()
    {
        Object.LocalScale = Vector2.One / Sprite.PixelsPerUnit;
        var area = Object.GetOrAdd<Area>();
        area.Size = Screen.DesignSize;
    }

    protected internal override void OnEnabled()
    {
        Screen.Resized += FillScreen;
        FillScreen();
    }

    protected internal override void OnDisabled() => Screen.Resized -= FillScreen;

    private void FillScreen() => Object.Area!.Size = Screen.DesignSize;
}
