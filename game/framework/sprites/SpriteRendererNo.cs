/*
 * Draws a number in the world and keeps its chain of outlines in step with it. Each change is
 * applied to this number first and then handed to its outline, which does the same with its own
 * until one has none. Layer and order are kept in fields that InitComponent copies onto a
 * renderer, so a field must be set before InitComponents is called.
 */
namespace Brindlecourt;

/// <summary>A number in the world. Its outline is another number behind it, which may have an outline of its own.</summary>
public sealed class SpriteRendererNo : SpriteNo<SpriteRenderer>
{
    [FromTemplate] private SortingLayer _sortingLayerName;
    [FromTemplate] private int _sortingOrder;
    [FromTemplate] private SpriteRendererNo? _outline;

    public void ChangeSortingLayerName(SortingLayer sortingLayerName)
    {
        _sortingLayerName = sortingLayerName;
        InitComponents();
        _outline?.ChangeSortingLayerName(sortingLayerName);
    }

    /// <param name="sortingOrder">That of the outline; the number itself comes one above it.</param>
    public void ChangeSortingOrder(int sortingOrder)
    {
        // Every link adds one to what it is given and hands on one less. Given 10, the number
        // takes 11, its outline is given 9 and takes 10, and an outline of that takes 9.
        _sortingOrder = sortingOrder + 1;
        InitComponents();
        _outline?.ChangeSortingOrder(sortingOrder - 1);
    }

    public override void ChangeColor(Color color)
    {
        base.ChangeColor(color);
        _outline?.ChangeColor(color);
    }

    public override void ChangeLayout(LayoutType layoutType)
    {
        base.ChangeLayout(layoutType);
        _outline?.ChangeLayout(layoutType);
    }

    public override void ChangeSpan(float textSpan)
    {
        base.ChangeSpan(textSpan);
        _outline?.ChangeSpan(textSpan);
    }

    protected override void SetText(string text, bool isForcibly = false)
    {
        base.SetText(text, isForcibly);
        _outline?.SetText(text, isForcibly);
    }

    protected override void InitComponent(SpriteRenderer component)
    {
        component.SortingLayer = _sortingLayerName;
        component.SortingOrder = _sortingOrder;
        component.Masking = Masking.VisibleOutside;
    }

    protected override void UpdateComponent(SpriteRenderer component, Sprite sprite, Color color)
    {
        component.Sprite = sprite;
        component.Color = color;
    }
}
