using System.Numerics;

namespace Brindlecourt.Engine;

/// <summary>
/// A pane in front of the camera whose content is laid out in design pixels and drawn in the order of its tree. It fills the
/// screen, stands in the world all the same, and does not follow the camera's walks. A canvas within another one only has an
/// order of its own.
/// </summary>
public sealed class Canvas : DrawGroup
{
    [FromTemplate] private bool _isInWorld;

    /// <summary>Such a canvas keeps the size and scale that it was given, and the camera sees it like any thing of the world.</summary>
    public bool IsInWorld => _isInWorld;

    protected internal override void OnEnabled()
    {
        Object.GetOrAdd<Area>();
        Screen.Resized += FillScreen;
        FillScreen();
    }

    protected internal override void OnDisabled() => Screen.Resized -= FillScreen;

    private void FillScreen()
    {
        if (!_isInWorld && Object.Parent?.GetAbove<Canvas>() is null)
        {
            Object.LocalScale = Vector2.One / Sprite.PixelsPerUnit;
            Object.Area!.Size = Screen.DesignSize;
        }
    }
}
