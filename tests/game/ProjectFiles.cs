using System.Runtime.CompilerServices;

namespace Brindlecourt.Tests;

/// <summary>The project as it lies on the disk, for what only its pages and sources can tell.</summary>
internal static class ProjectFiles
{
    public static string PathOf(string path) => Path.Combine(Path.GetDirectoryName(ThisFile())!, "../..", path);

    private static string ThisFile([CallerFilePath] string file = "") => file;
}
