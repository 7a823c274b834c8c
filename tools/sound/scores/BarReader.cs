/*
 * Turns the text of one bar into items for a voice or into chords, and refuses a bar whose lengths
 * do not add up to the meter. A voice's items go through ReadItem and ReadTone, and chords through
 * Chord.Parse. Only items share state: a length holds for the words after it, also in later bars
 * read by the same instance, so bars must be read in order.
 */
using System.Globalization;

namespace Brindlecourt.Sound;

/// <summary>Reads the bars of a line, like "D5:1 B4 E5 | E5:2 -:1".</summary>
internal sealed class BarReader(int meter)
{
    private double _beats = 1;

    public ScoreBar<ScoreItem> ReadBar(string text, int line)
    {
        // ReadItem changes _beats, so ToList reads each word just once before the lengths are
        // summed.
        var items = Split(text).Select(ReadItem).ToList();
        CheckLength(text, items.Sum(item => item.Beats));
        return new ScoreBar<ScoreItem>(line, items);
    }

    public ScoreBar<ScoreChord> ReadChords(string text, int line)
    {
        var words = Split(text);
        // A chord without a length gets an equal share of the whole bar: with a meter of 3, "C G"
        // gives 1.5 beats each. The cast prevents an integer division.
        var chords = words.Select(word => word.Split(':')).Select(parts => new ScoreChord(
            Chord.Parse(parts[0]),
            parts.Length > 1 ? Words.ToPositive(parts[1], parts[0]) : (double)meter / words.Length)).ToList();
        CheckLength(text, chords.Sum(chord => chord.Beats));
        return new ScoreBar<ScoreChord>(line, chords);
    }

    private static string[] Split(string bar) => bar.Split(' ', StringSplitOptions.RemoveEmptyEntries);

    private void CheckLength(string text, double beats)
    {
        // The tolerance lets rounded lengths pass, such as three of 0.3333 for one beat.
        if (Math.Abs(beats - meter) > 0.001)
        {
            var found = beats.ToString("0.###", CultureInfo.InvariantCulture);
            throw new FormatException($"The bar '{text.Trim()}' has {found} beats in place of {meter}.");
        }
    }

    private ScoreItem ReadItem(string word)
    {
        var parts = word.Split(':');
        if (parts.Length > 1)
        {
            _beats = Words.ToPositive(parts[1], parts[0]);
        }

        var item = new ScoreItem(_beats);
        if (parts[0] is "-" or "~")
        {
            return item with { IsProlonging = parts[0] == "~" };
        }

        // Marks may follow in any order: "C5+E5~!" gives two tones that are held if they sound
        // already, with loudness 1. A '?' takes one off.
        var tones = parts[0].TrimEnd('!', '?', '\'', '~');
        var marks = parts[0][tones.Length..];
        return item with
        {
            Tones = [.. tones.Split('+').Select(ReadTone)],
            KeepsShared = marks.Contains('~'),
            IsShort = marks.Contains('\''),
            Loudness = marks.Count(mark => mark == '!') - marks.Count(mark => mark == '?'),
        };
    }

    private static ScoreTone ReadTone(string text) => text switch
    {
        [>= '1' and <= '9' and var number] => new ScoreTone(ScoreToneKind.OfChord, number - '0'),
        "b" => new ScoreTone(ScoreToneKind.Bass, 0),
        "f" => new ScoreTone(ScoreToneKind.Fifth, 0),
        "x" => new ScoreTone(ScoreToneKind.Drum, (int)Pitch.C4),
        _ => new ScoreTone(ScoreToneKind.Written, (int)Pitch.Parse(text)),
    };
}
