namespace Brindlecourt.Content;

/// <summary>A scene as people wrote it.</summary>
internal sealed record StoryScene(string Key, int Line)
{
    public List<StoryPage> Pages { get; } = [];

    /// <summary>The key of the page that a label or a number stands for.</summary>
    public string KeyOf(string label) => $"{Key}_{label}";
}
