using System.Numerics;

namespace Brindlecourt.Engine;

/// <summary>Looks at the world. Without one, the screen shows the design's size around the origin.</summary>
public sealed class Camera : Behaviour
{
    /// <summary>Half of the height that is seen while the whole design fits the screen exactly.</summary>
    public const float DesignHalfHeight = Screen.DesignHeight / 2f / Sprite.PixelsPerUnit;

    [FromTemplate] private float _halfHeight;

    /// <summary>The camera that looks at the world; null while there is none.</summary>
    public static Camera? Main { get; private set; }

    /// <summary>Half of the height that is seen, in units of the world; 0 shows as much as the canvases do.</summary>
    public float HalfHeight
    {
        get => _halfHeight;
        set => _halfHeight = value;
    }

    protected internal override void OnEnabled() => Main = this;

    protected internal override void OnDisabled() => Main = ReferenceEquals(Main, this) ? null : Main;

    /// <summary>From the world to pixels of the screen, whose y points down, as the camera sees it.</summary>
    public static Matrix3x2 ViewOf(Camera? camera)
    {
        var halfHeight = camera is { HalfHeight: > 0f } ? camera.HalfHeight : Screen.DesignSize.Y / 2f / Sprite.PixelsPerUnit;
        var scale = Screen.Height / 2f / halfHeight;
        var center = camera?.Object.Position ?? Vector2.Zero;
        return new Matrix3x2(
            scale, 0f, 0f, -scale,
            (Screen.Width / 2f) - (center.X * scale), (Screen.Height / 2f) + (center.Y * scale));
    }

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
}
