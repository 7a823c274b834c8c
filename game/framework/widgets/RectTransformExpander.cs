namespace Brindlecourt;

/// <summary>Lets a cover reach far beyond its parent, so that no motion shows its edge.</summary>
public sealed class RectTransformExpander : Behaviour
{
    private const float Excess = 1000f;

    protected override void OnCreate()
    {
        var area = Object.GetOrAdd<Area>();
        area.FillParent();
        area.Size += new Vector2(2f * Excess);
    }
}
