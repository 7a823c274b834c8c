namespace Brindlecourt.Content;

/// <summary>What is wrong with the content, in the form that the build shows as errors of the file.</summary>
public sealed class Problems
{
    private readonly List<string> _lines = [];

    /// <summary>How many of them stop the build.</summary>
    public int Count { get; private set; }

    public IReadOnlyList<string> Lines => _lines;

    /// <param name="advice">What is wrong and what would be right.</param>
    public void Add(string file, int line, string advice)
    {
        Count++;
        _lines.Add($"{file}({line}): error CONTENT: {advice}");
    }

    /// <summary>Tells of something doubtful, with which the game can still be played.</summary>
    public void Warn(string file, int line, string advice) => _lines.Add($"{file}({line}): warning CONTENT: {advice}");
}
