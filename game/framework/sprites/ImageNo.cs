/*
 * Draws each digit as an Image, which the base class sets up and refreshes through the two
 * overrides.
 */
namespace Brindlecourt;

/// <summary>A number on a canvas.</summary>
public sealed class ImageNo : SpriteNo<Image>
{
    [FromTemplate] private bool _raycastTarget;

    /// <summary>Whether the digits take the pointer.</summary>
    public void ChangeRaycastTarget(bool raycastTarget)
    {
        _raycastTarget = raycastTarget;
        // Reaches the digits in use; the others get the value from InitComponent when they are
        // taken.
        InitComponents();
    }

    protected override void InitComponent(Image component) => component.TakesPointer = _raycastTarget;

    protected override void UpdateComponent(Image component, Sprite sprite, Color color)
    {
        component.Sprite = sprite;
        component.Color = color;
        component.TakeNaturalSize();
    }
}
