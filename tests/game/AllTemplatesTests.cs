namespace Brindlecourt.Tests;

public sealed class AllTemplatesTests : IDisposable
{
    private readonly TestGame _game = new();

    public static TheoryData<string> Paths()
    {
        var folder = Resources.FullPath("templates");
        return [.. Directory.GetFiles(folder, "*.xml", SearchOption.AllDirectories)
            .Select(file => Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/'))
            .Order(StringComparer.Ordinal)];
    }

    public void Dispose() => _game.Dispose();

    [Theory]
    [MemberData(nameof(Paths))]
    public void Every_template_can_be_made(string path)
    {
        if (Templates.Load<object>(path) is SceneObject original)
        {
            original.Copy();
            _game.World.Run(0.1);
        }
    }
}
