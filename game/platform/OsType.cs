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

    /// <summary>The server knows no desktop; it serves one like the second kind of phone.</summary>
    public static Type CurrentOsType => Type.Android;
}
