using System.Numerics;

namespace Brindlecourt.Engine;

/// <summary>Looks at the world. Without one, the screen shows the design's size around the origin.</summary>
public sealed class Camera : Behaviour
{
    private static readonly Rect Whole = new(0f, 0f, 1f, 1f);
    private static readonly List<Camera> Running = [];

    [FromTemplate] private float _halfHeight;
    [FromTemplate] private bool _isForPhotos;

    /// <summary>The camera that looks at the world for the screen, the one switched on last; null while there is none.</summary>
    public static Camera? Main => Running.Count > 0 ? Running[^1] : null;

    /// <summary>Half of the height that is seen, in units of the world; 0 shows as much as the canvases do.</summary>
    public float HalfHeight
    {
        get => _halfHeight;
        set => _halfHeight = value;
    }

    /// <summary>The part of the screen that it fills, from (0, 0) at the lower left to (1, 1).</summary>
    public Rect Viewport { get; set; } = Whole;

    /// <summary>Width over height of what it fills.</summary>
    public float Aspect => Viewport.Width * Screen.Width / (Viewport.Height * Screen.Height);

    /// <summary>From the world to pixels of the screen, whose y points down, as the camera sees it.</summary>
    public static Matrix3x2 ViewOf(Camera? camera) => ViewOf(camera, new Vector2(Screen.Width, Screen.Height));

    /// <summary>The pixel of the screen, counted from the lower left corner, that shows a place in the world.</summary>
    public static Vector2 WorldToScreen(Camera? camera, Vector2 world)
    {
        var pixel = Vector2.Transform(world, ViewOf(camera));
        return new Vector2(pixel.X, Screen.Height - pixel.Y);
    }

    /// <summary>The place in the world under a pixel of the screen, counted from the lower left corner.</summary>
    public static Vector2 ScreenToWorld(Camera? camera, Vector2 pixel)
    {
        Matrix3x2.Invert(ViewOf(camera), out var inverse);
        return Vector2.Transform(new Vector2(pixel.X, Screen.Height - pixel.Y), inverse);
    }

    protected internal override void OnEnabled()
    {
        if (!_isForPhotos)
        {
            Running.Add(this);
        }
    }

    protected internal override void OnDisabled() => Running.Remove(this);

    internal static Matrix3x2 ViewOf(Camera? camera, Vector2 size)
    {
        var viewport = camera?.Viewport ?? Whole;
        var halfHeight = camera is { HalfHeight: > 0f } ? camera.HalfHeight : Screen.ToDesign(size).Y / 2f / Sprite.PixelsPerUnit;
        var scale = viewport.Height * size.Y / 2f / halfHeight;
        var middle = viewport.Center * size;
        var center = camera?.Object.Position ?? Vector2.Zero;
        return new Matrix3x2(scale, 0f, 0f, -scale, middle.X - (center.X * scale), size.Y - middle.Y + (center.Y * scale));
    }

    /// <summary>What the camera may draw on, in pixels from the upper left; null for all of a picture of this size.</summary>
    internal static Rect? ClipOf(Camera? camera, Vector2 size) => camera is null || camera.Viewport == Whole ? null : new Rect(
        camera.Viewport.X * size.X,
        (1f - camera.Viewport.Y - camera.Viewport.Height) * size.Y,
        camera.Viewport.Width * size.X,
        camera.Viewport.Height * size.Y);
}
