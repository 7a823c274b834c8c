/*
 * Adds one line of text to a section, either its chords or the part of one voice. Add cuts off the
 * name, and Read unfolds repeated bars, parses them with the BarReader and checks that they fit
 * into the section. Chords come back in a new record, while a voice's part is put into the
 * section's own dictionary, so callers must go on with the section returned. The chords must be
 * there before any voice.
 */
namespace Brindlecourt.Sound;

/// <summary>Reads the lines of sections: the chords, and what each voice does in them.</summary>
internal sealed class PartReader(IReadOnlyDictionary<string, ScoreVoice> voices)
{
    /// <summary>
    /// Outlives the call so that a line with '&amp;' goes on with the last length read before it.
    /// </summary>
    private BarReader _bars = new(4);

    /// <summary>The section with one more line.</summary>
    public ScoreSection Add(ScoreSection section, string text, int line, int meter)
    {
        var (name, bars) = text.IndexOf(' ') is > 0 and var end ? (text[..end], text[end..].Trim()) : (text, "");
        var continues = bars.StartsWith('&');
        if (!continues)
        {
            // Lengths hold until the next one, but not from voice to voice.
            _bars = new BarReader(meter);
        }

        if (name == "chords")
        {
            return section with { Chords = Read(section, [], bars, line, _bars.ReadChords) };
        }

        var voice = voices.GetValueOrDefault(name)
            ?? throw new FormatException($"There is no voice '{name}'. Known are {string.Join(' ', voices.Keys)}.");
        if (section.Chords.Count == 0)
        {
            throw new FormatException("A section begins with its 'chords'.");
        }

        // Useful after 'like': the copied section has its own dictionary, so the other section
        // keeps the voice.
        if (bars == "off")
        {
            section.Parts.Remove(name);
            return section;
        }

        var above = !continues ? []
            : section.Parts.GetValueOrDefault(name) ?? throw new FormatException($"'{name}' has no line to continue.");
        var part = Read(section, above, bars.TrimStart('&'), line, _bars.ReadBar);
        // Performance reads Low without a check for these tones, so this test must stay ahead of
        // it.
        if (voice.Low == null && part.SelectMany(bar => bar.Items).SelectMany(item => item.Tones).Any(tone => tone.NeedsChord))
        {
            throw new FormatException($"'{name}' takes notes from the chords and needs its lowest one, like 'low G3'.");
        }

        section.Parts[name] = part;
        return section;
    }

    private static List<ScoreBar<T>> Read<T>(
        ScoreSection section, List<ScoreBar<T>> above, string text, int line, Func<string, int, ScoreBar<T>> read)
    {
        // A line may have fewer bars than the section, since playing starts it again, but not
        // more. "2* C5:4 | D5:4" counts as three bars.
        List<ScoreBar<T>> bars = [.. above, .. text.Split('|').SelectMany(Repeat).Select(bar => read(bar, line))];
        return bars.Count <= section.Bars
            ? bars
            : throw new FormatException($"The line has {bars.Count} bars, the section {section.Bars}.");
    }

    /// <summary>"3* C5:4" is the same bar three times.</summary>
    private static IEnumerable<string> Repeat(string bar) => bar.Split('*') is [var times, var repeated]
        ? Enumerable.Repeat(repeated, (int)Words.ToPositive(times, "*"))
        : [bar];
}
