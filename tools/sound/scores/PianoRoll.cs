/*
 * Writes a score as an SVG picture. Write lets Performance work out the notes of each voice, drops
 * voices that have nothing but drum notes, and takes the pitch range of the rest, which sets the
 * height of a row. Bars, the list of voices and the notes are then appended to one StringBuilder,
 * and Finish puts the root element around them. SVG paints in document order, so the order of
 * these calls decides what covers what.
 */
using System.Globalization;
using System.Text;

namespace Brindlecourt.Sound;

/// <summary>Draws a score for the eye: time goes right, pitch goes up, eight bars to a row, each voice in its own colour.</summary>
internal sealed class PianoRoll
{
    private const int BarsInRow = 8;
    private const double BarWidth = 180;
    private const double NoteHeight = 6;
    private const double HeadHeight = 40;

    private static readonly string[] _colours =
        ["#c62828", "#1565c0", "#2e7d32", "#ef6c00", "#6a1b9a", "#00838f", "#9e9d24", "#795548", "#607d8b", "#e91e63", "#455a64"];

    private readonly Score _score;
    private readonly StringBuilder _drawing = new();
    private readonly int _lowest;
    private readonly int _highest;

    /// <summary>
    /// Needs at least one note, because Min throws on an empty list.
    /// </summary>
    private PianoRoll(Score score, IReadOnlyList<ScoreNote> notes)
    {
        _score = score;
        (_lowest, _highest) = (notes.Min(note => note.Pitch), notes.Max(note => note.Pitch));
    }

    /// <summary>
    /// The range counts both ends and leaves one lane spare: pitches 60 to 72 need 14 lanes, so a
    /// row is 40 + 84 = 124 high.
    /// </summary>
    private double RowHeight => HeadHeight + ((_highest - _lowest + 2) * NoteHeight);

    public static void Write(string path, Score score)
    {
        var voices = score.Voices.Select(voice => (Voice: voice, Notes: Performance.Of(score, voice)))
            .Where(entry => entry.Notes.Any(note => note.Kind != ScoreToneKind.Drum)).ToList();
        var roll = new PianoRoll(score, [.. voices.SelectMany(entry => entry.Notes)]);
        roll.DrawBars();
        // The same index picks the colour here and for the notes below, so the list matches the
        // drawing. The modulo starts the colours again when they run out.
        foreach (var (i, (voice, notes)) in voices.Index())
        {
            roll.Fill(10 + (i * 110), 8, 12, 8, _colours[i % _colours.Length]);
            roll.Write(26 + (i * 110), 16, "#000", voice.Name);
        }

        // The tunes lie on top.
        foreach (var (note, i) in voices.Index().SelectMany(entry => entry.Item.Notes.Select(note => (note, entry.Index)))
            .OrderBy(entry => entry.note.Kind == ScoreToneKind.Written))
        {
            roll.Draw(note, _colours[i % _colours.Length]);
        }

        File.WriteAllText(path, roll.Finish());
    }

    private void DrawBars()
    {
        // Counts through the whole piece, while the inner index starts again in each section and
        // finds its first bar.
        var bar = 0;
        foreach (var section in _score.Sections)
        {
            for (var i = 0; i < section.Bars; i++, bar++)
            {
                var (x, y) = PlaceOf(bar * _score.Meter);
                Fill(x, y, 1, RowHeight - HeadHeight, i == 0 ? "#000" : "#bbb");
                if (i == 0)
                {
                    Write(x, y - 16, "#000", section.Name);
                }

                var beat = 0.0;
                // Chords start again when they have fewer bars than the section, just as ChordAt
                // reads them. In a meter of 4, a chord on beat 2 stands 90 to the right of the bar
                // line.
                foreach (var (chord, beats) in section.Chords[i % section.Chords.Count].Items)
                {
                    Write(x + 3 + (beat / _score.Meter * BarWidth), y - 3, "#777", chord.Name);
                    beat += beats;
                }
            }
        }

        // A line under each C.
        for (var row = 0; row * BarsInRow < bar; row++)
        {
            // Rounds the lowest pitch up to a multiple of 12, which is a C: 60 stays 60, and 61
            // becomes 72.
            for (var pitch = (_lowest + 11) / 12 * 12; pitch <= _highest; pitch += 12)
            {
                // Adding the height of a note moves the line from the upper edge of the C's lane
                // to its lower edge.
                Fill(0, PlaceOf(row * BarsInRow * _score.Meter).Y + HeightOf(pitch) + NoteHeight, BarsInRow * BarWidth, 0.6, "#aaa");
            }
        }
    }

    private void Draw(ScoreNote note, string colour)
    {
        var (x, y) = PlaceOf(note.Start);
        var width = note.Beats / _score.Meter * BarWidth;
        var isTune = note.Kind == ScoreToneKind.Written;
        // Taking 1.5 off the width leaves a gap between notes that follow each other, and the
        // minimum of 2 keeps very short ones visible. Notes that are not written pitches are half
        // as high and moved down by 1.5, which centres them in their lane.
        Fill(x + 1, y + HeightOf(note.Pitch) + (isTune ? 0 : 1.5), Math.Max(width - 1.5, 2), isTune ? NoteHeight : NoteHeight - 3, colour);
    }

    /// <summary>
    /// Beat 38 in a meter of 4 is bar 9.5, so it lies in the second row at x = 1.5 * 180 = 270. The
    /// y is the top of the note area; the row's head with section and chord names lies above it.
    /// </summary>
    private (double X, double Y) PlaceOf(double beat)
    {
        var bar = beat / _score.Meter;
        return (bar % BarsInRow * BarWidth, 20 + HeadHeight + ((int)(bar / BarsInRow) * RowHeight));
    }

    /// <summary>
    /// In SVG y grows downwards, so the highest pitch gets 0.
    /// </summary>
    private double HeightOf(int pitch) => (_highest - pitch) * NoteHeight;

    /// <summary>
    /// The invariant culture is needed because SVG takes only a point as decimal sign.
    /// </summary>
    private void Fill(double x, double y, double width, double height, string colour) => _drawing.AppendLine(
        CultureInfo.InvariantCulture,
        $"<rect x=\"{x:0.#}\" y=\"{y:0.#}\" width=\"{width:0.#}\" height=\"{height:0.#}\" fill=\"{colour}\"/>");

    private void Write(double x, double y, string colour, string text) => _drawing.AppendLine(
        CultureInfo.InvariantCulture, $"<text x=\"{x:0.#}\" y=\"{y:0.#}\" fill=\"{colour}\" font-size=\"12\">{text}</text>");

    private string Finish()
    {
        // Rounds up, so that 17 bars get three rows.
        var rows = (_score.Bars + BarsInRow - 1) / BarsInRow;
        var (width, height) = (BarsInRow * BarWidth, 30 + (rows * RowHeight));
        return string.Create(
            CultureInfo.InvariantCulture,
            $"<svg xmlns=\"http://www.w3.org/2000/svg\" width=\"{width:0}\" height=\"{height:0}\" font-family=\"sans-serif\">")
            + $"\n<rect width=\"100%\" height=\"100%\" fill=\"#fff\"/>\n{_drawing}</svg>\n";
    }
}
