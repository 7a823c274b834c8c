using System.Diagnostics.CodeAnalysis;

namespace Brindlecourt.Engine;

/// <summary>The packed content that comes with the game, read by its path below the content folder.</summary>
public static class Resources
{
    private static string? _folder;

    /// <summary>Beside the program when it is installed, in the build's output otherwise. Set to null, it is looked for again.</summary>
    [AllowNull]
    public static string Folder
    {
        get => _folder ??= FindFolder();
        set => _folder = value;
    }

    public static bool Exists(string path) => File.Exists(FullPath(path));

    public static byte[] ReadBytes(string path) => File.ReadAllBytes(FullPath(path));

    public static string ReadText(string path) => File.ReadAllText(FullPath(path));

    public static string FullPath(string path) => Path.Combine(Folder, path);

    private static string FindFolder()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
        {
            var content = Path.Combine(folder.FullName, "content");
            if (File.Exists(Path.Combine(content, "pictures", PictureIndex.FileName)))
            {
                return content;
            }
        }

        throw new DirectoryNotFoundException($"No packed content beside {AppContext.BaseDirectory}. Build tools/content.");
    }
}
