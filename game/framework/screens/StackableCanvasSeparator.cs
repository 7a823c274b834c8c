namespace Brindlecourt;

/// <summary>Lies behind a window and keeps all taps from what is beneath.</summary>
public sealed class StackableCanvasSeparator : Behaviour, IPointerDown, IPointerClick
{
    /// <summary>Lays another one over the window, which takes no more taps, but still keeps them from what lies beneath.</summary>
    public static SceneObject Cover(SceneObject window)
    {
        var cover = new SceneObject("Cover", window);
        cover.AddComponent<Area>().FillParent();
        cover.AddComponent<TouchSurface>();
        cover.AddComponent<StackableCanvasSeparator>();
        return cover;
    }

    public void OnPointerDown(PointerEvent pointer)
    {
    }

    public void OnPointerClick(PointerEvent pointer)
    {
    }
}
