using Brindlecourt.Engine;

namespace Brindlecourt.Content;

/// <summary>What is wrong with the content, in the form that the build shows as errors of the file.</summary>
public sealed class Problems
{
    private readonly List<string> _lines = [];

    /// <summary>How many of them stop the build.</summary>
    public int Count { get; private set; }

    public IReadOnlyList<string> Lines => _lines;

    /// <summary>Tells a mistake in a packed copy at the file that people write, and only once however many files need it.</summary>
    public void Add(ContentException mistake, string source, string output)
    {
        var line = Write(Path.Combine(source, Path.GetRelativePath(output, mistake.File)), mistake.Line, "error", mistake.Advice);
        if (!_lines.Contains(line))
        {
            Add(line);
        }
    }

    /// <param name="advice">What is wrong and what would be right.</param>
    public void Add(string file, int line, string advice) => Add(Write(file, line, "error", advice));

    /// <summary>Tells of something doubtful, with which the game can still be played.</summary>
    public void Warn(string file, int line, string advice) => _lines.Add(Write(file, line, "warning", advice));

    private static string Write(string file, int line, string kind, string advice) => $"{file}({line}): {kind} CONTENT: {advice}";

    private void Add(string line)
    {
        Count++;
        _lines.Add(line);
    }
}
