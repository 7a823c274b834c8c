namespace Brindlecourt.Engine;

/// <summary>Takes pictures of the world, for albums and for sharing.</summary>
public static class Photo
{
    /// <summary>
    /// Draws a list into a picture of this size. The window does it; a program without a window may bring somebody of its own.
    /// </summary>
    public static Func<DrawList, int, int, Texture>? Develop { get; set; }

    /// <summary>What a camera sees, without any canvas. Null when there is nobody to draw it.</summary>
    public static Texture? Take(Camera camera, int width, int height)
    {
        var list = new DrawList();
        list.Build(camera, width, height);
        return Develop?.Invoke(list, width, height);
    }

    /// <summary>The screen as it is now, in its own size.</summary>
    public static Texture? TakeScreen() => Develop?.Invoke(World.Current.Draw(), Screen.Width, Screen.Height);
}
