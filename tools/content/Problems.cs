using Brindlecourt.Engine;

namespace Brindlecourt.Content;

/// <summary>What is wrong with the content, in the form that the build shows as errors of the file.</summary>
public sealed class Problems
{
    private readonly List<string> _lines = [];

    public int Count => _lines.Count;

    public IReadOnlyList<string> Lines => _lines;

    /// <summary>Tells a mistake in a packed copy at the file that people write, and only once however many files need it.</summary>
    public void Add(ContentException mistake, string source, string output)
    {
        var line = Write(Path.Combine(source, Path.GetRelativePath(output, mistake.File)), mistake.Line, mistake.Advice);
        if (!_lines.Contains(line))
        {
            _lines.Add(line);
        }
    }

    /// <param name="advice">What is wrong and what would be right.</param>
    public void Add(string file, int line, string advice) => _lines.Add(Write(file, line, advice));

    private static string Write(string file, int line, string advice) => $"{file}({line}): error CONTENT: {advice}";
}
