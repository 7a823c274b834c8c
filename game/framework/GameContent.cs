namespace Brindlecourt;

/// <summary>The packed content: what every program that shows the game opens first.</summary>
public static class GameContent
{
    public static void Open()
    {
        Pictures.Open(Resources.FullPath("pictures"));
        Font.Open(Resources.FullPath("fonts"));
        Templates.Register(typeof(GameContent).Assembly);
        Assets.Register<SoundClip>(new SoundLibrary(Resources.FullPath("sound")).Load);
    }
}
