namespace Brindlecourt.Engine;

/// <summary>
/// Takes pictures of the world, for albums and for sharing. <see cref="PictureFile"/> makes files of them.
/// </summary>
public static class Photo
{
    /// <summary>Null without a window; then there are no pictures.</summary>
    public static IPhotoLab? Lab { get; set; }

    /// <summary>What a camera sees, without any canvas; or else that one canvas alone.</summary>
    public static Texture? Take(Camera camera, int width, int height, Canvas? canvas = null)
    {
        var list = new DrawList();
        list.Build(camera, width, height, canvas);
        return Lab?.Develop(list, width, height);
    }

    /// <summary>The screen as it is now, in its own size, and what the window shows beside it.</summary>
    public static Texture? TakeScreen() => Lab?.Develop(World.Current.Draw(), Screen.FullWidth, Screen.Height);
}
