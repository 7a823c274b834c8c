namespace Brindlecourt.Engine;

/// <summary>The files of the packed content that ships with the program.</summary>
public static class Resources
{
    /// <summary>The packed content; every path is relative to it.</summary>
    public static string Folder { get; set; } = Path.Combine(AppContext.BaseDirectory, "content");

    public static bool Exists(string path) => File.Exists(Path.Combine(Folder, path));

    public static byte[] ReadBytes(string path) => File.ReadAllBytes(Path.Combine(Folder, path));
}
