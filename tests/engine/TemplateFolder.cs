namespace Brindlecourt.Tests;

/// <summary>Templates that a test writes for itself.</summary>
public sealed class TemplateFolder : IDisposable
{
    private static int _count;

    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("templates");

    public TemplateFolder()
    {
        Resources.Folder = _folder.FullName;
        Templates.Register(typeof(TemplateFolder).Assembly);
    }

    /// <returns>The path to make it by.</returns>
    public string Write(string xml)
    {
        // Templates are read once, so each needs a name of its own.
        var path = $"Test/{Interlocked.Increment(ref _count)}";
        var file = Path.Combine(_folder.FullName, "templates", path + ".xml");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, xml);
        return path;
    }

    public void Dispose()
    {
        Resources.Folder = null!;
        _folder.Delete(recursive: true);
    }
}
