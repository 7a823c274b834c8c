namespace Brindlecourt.Engine;

/// <summary>A name and what follows its colon, with the lines below that are indented.</summary>
internal sealed record PoseLine(string File, int Number, string Name, string Text)
{
    public IEnumerable<string> Items => Text.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);

    public static List<PoseLine> ReadAll(string file)
    {
        var lines = new List<PoseLine>();
        foreach (var (index, text) in System.IO.File.ReadLines(file).Index())
        {
            if (text.TrimStart() is "" or ['#', ..])
            {
                continue;
            }

            if (char.IsWhiteSpace(text[0]) && lines.Count > 0)
            {
                lines[^1] = lines[^1] with { Text = $"{lines[^1].Text} {text.Trim()}" };
                continue;
            }

            var colon = text.IndexOf(':', StringComparison.Ordinal);
            lines.Add(new PoseLine(file, index + 1, (colon < 0 ? text : text[..colon]).Trim(), colon < 0 ? "" : text[(colon + 1)..]));
        }

        return lines;
    }

    public ContentException Error(string advice) => new(File, Number, advice);
}
