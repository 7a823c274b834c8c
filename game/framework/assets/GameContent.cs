namespace Brindlecourt;

/// <summary>The packed content: what every program that shows the game opens first.</summary>
public static class GameContent
{
    private static SoundLibrary? _sounds;

    public static void Open()
    {
        Pictures.Open(Resources.FullPath("pictures"));
        Font.Open(Resources.FullPath("fonts"));
        Templates.Register(typeof(GameContent).Assembly);
        _sounds = new SoundLibrary(Resources.FullPath("sound"));
        Assets.Register<SoundClip>(_sounds.Load);
    }

    public static bool HasSound(string address) => _sounds?.Contains(address) ?? false;
}
