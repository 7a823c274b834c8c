namespace Brindlecourt;

/// <summary>The system that the game names to its server.</summary>
public static class OsType
{
    public enum Type
    {
        None = 0,
        iOS = 1,
        Android = 2,
    }

    /// <summary>The server knows no desktop; it treats one as Android.</summary>
    public static Type CurrentOsType => Type.Android;
}
