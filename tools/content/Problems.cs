namespace Brindlecourt.Content;

/// <summary>What is wrong with the content, in the form that the build shows as errors of the file.</summary>
public sealed class Problems
{
    private readonly List<string> _lines = [];

    public int Count => _lines.Count;

    public IReadOnlyList<string> Lines => _lines;

    /// <param name="advice">What is wrong and what would be right.</param>
    public void Add(string file, int line, string advice) => _lines.Add($"{file}({line}): error CONTENT: {advice}");
}
