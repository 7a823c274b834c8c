/*
 * Gathers the game's texts from the .tsv files in the content folder's "texts" into one
 * dictionary, from a key to its texts in the order of Language.All. ReadAll takes the files one
 * after another, Read tests the first line and splits the others, and FindFault both judges a line
 * and stores it when it passes. A faulty line is reported and left out, so Keys and In show only
 * texts that passed. Keys must be unique across all files, not just within one.
 */
using System.Text;
using System.Text.RegularExpressions;

namespace Brindlecourt.Content;

/// <summary>All texts of the game: lines with a key and the text in each language, side by side between tabs.</summary>
internal sealed partial class SourceTexts
{
    /// <summary>
    /// In finds a text by the index of its language in Language.All, so the columns must stand in
    /// just that order.
    /// </summary>
    private static readonly string Header = string.Join('\t', ["key", .. Language.All]);

    private readonly Dictionary<string, string[]> _texts = [];

    public IReadOnlyCollection<string> Keys => _texts.Keys;

    public IEnumerable<StringMasterInfo> In(string language) => _texts.Select(
        text => new StringMasterInfo { Key = text.Key, Value = text.Value[Array.IndexOf(Language.All, language)] });

    public static SourceTexts ReadAll(string contentFolder, Problems problems)
    {
        var texts = new SourceTexts();
        var folder = Path.Combine(contentFolder, "texts");
        // The fixed order decides which of two lines with the same key is stored and which is
        // reported.
        foreach (var file in Directory.Exists(folder) ? Directory.GetFiles(folder, "*.tsv").Order(StringComparer.Ordinal).ToArray() : [])
        {
            texts.Read(file, problems);
        }

        return texts;
    }

    private void Read(string file, Problems problems)
    {
        var lines = File.ReadAllLines(file);
        if (lines is not [var header, ..] || header != Header)
        {
            problems.Add(file, 1, $"The first line must be '{Header.Replace("\t", "<tab>", StringComparison.Ordinal)}'.");
            return;
        }

        for (var i = 1; i < lines.Length; i++)
        {
            if (lines[i] is not ("" or ['#', ..]) && FindFault(lines[i].Split('\t')) is { } advice)
            {
                problems.Add(file, i + 1, advice);
            }
        }
    }

    private string? FindFault(string[] columns)
    {
        if (columns.Length != Language.All.Length + 1)
        {
            return $"A line is a key and its text in each of {Language.All.Length} languages, with one tab between them.";
        }

        var key = columns[0];
        var texts = columns[1..].Select(text => text.Replace("\\n", "\n", StringComparison.Ordinal)).ToArray();
        // A text may be empty in all languages, but not in some. Storing comes last, since TryAdd
        // changes the dictionary and a line with another fault must not take the key.
        return texts.Select(text => text == "").Distinct().Count() > 1 ? $"'{key}' has no text in one language."
            : !texts.All(IsWellFormed) ? $"'{key}' has a brace that belongs to no gap. A gap looks like {{0}}."
            : texts.Select(Gaps).Distinct().Count() > 1 ? $"'{key}' needs the same gaps in all languages: {Gaps(texts[0])}."
            : !_texts.TryAdd(key, texts) ? $"There already is a text '{key}'. Give one of them another key."
            : null;
    }

    private static bool IsWellFormed(string text)
    {
        try
        {
            CompositeFormat.Parse(text);
            return true;
        }
        catch (FormatException)
        {
            return false;
        }
    }

    /// <summary>
    /// Order and repetition do not count: "{1} of {0}, {1}" and "{0} {1}" both give "{0} {1}". What
    /// follows the number does, so "{0:N0}" differs from "{0}".
    /// </summary>
    private static string Gaps(string text) =>
        string.Join(' ', Gap().Matches(text).Select(match => match.Value).Distinct().Order(StringComparer.Ordinal));

    [GeneratedRegex(@"\{\d+[^}]*\}")]
    private static partial Regex Gap();
}
