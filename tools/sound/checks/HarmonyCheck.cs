/*
 * Turns a score into the notes that are performed and warns of three clashes: notes foreign to
 * their chord, long notes a semitone apart, and a tune that moves in parallel with the bass. Check
 * is the way in; it builds one instance, whose voices the three passes share. Findings go through
 * Warn, which drops repeats and adds bar and beat before handing them to the remarks.
 */
using System.Globalization;

namespace Brindlecourt.Sound;

/// <summary>Looks for what would sound wrong in a score, in every note that the band will play.</summary>
public sealed class HarmonyCheck
{
    /// <summary>From how many beats on a note is long.</summary>
    private const double Long = 1.5;

    /// <summary>Notes with more beats between them are no step of a tune.</summary>
    private const double Breath = 0.6;

    private readonly Score _score;
    private readonly Remarks _remarks;
    private readonly List<IReadOnlyList<ScoreNote>> _voices;
    /// <summary>
    /// Holds the line and text without the bar, so that the same finding at a later place counts as
    /// a repeat.
    /// </summary>
    private readonly HashSet<(int Line, string Text)> _said = [];

    private HarmonyCheck(Score score, Remarks remarks)
    {
        (_score, _remarks) = (score, remarks);
        _voices = [.. score.Voices
            .Select(voice => Performance.Of(score, voice))
            .Where(notes => notes.Any(note => note.Kind != ScoreToneKind.Drum))];
    }

    public static void Check(Score score, Remarks remarks)
    {
        var check = new HarmonyCheck(score, remarks);
        check._voices.ForEach(check.CheckNotes);
        check.CheckSemitones();
        check.CheckParallels();
    }

    private void CheckNotes(IReadOnlyList<ScoreNote> voice)
    {
        // Index comes before Where, so i still counts in the whole voice and Skip(i + 1) starts
        // right after this note.
        foreach (var (i, note) in voice.Index().Where(entry => !entry.Item.Chord.Has(entry.Item.Pitch)))
        {
            if (!_score.Key.Has(note.Pitch))
            {
                Warn(note, $"{Pitch.Name(note.Pitch)} is neither in the key nor in {note.Chord.Name}.");
            }

            var next = voice.Skip(i + 1).FirstOrDefault(other => other.Start > note.Start);
            // The 0.01 beats absorb rounding: after a note that ends at 6, a step may begin at 6
            // but not at 6.5.
            var movesByStep = next != null && next.Start < note.End + 0.01 && Math.Abs(next.Pitch - note.Pitch) is 1 or 2;
            if (note.Beats >= Long && note.Start % 1 == 0 && !movesByStep)
            {
                Warn(note, $"The long {Pitch.Name(note.Pitch)} is not in {note.Chord.Name} and does not move on by a step.");
            }
        }
    }

    private void CheckSemitones()
    {
        var notes = _voices.SelectMany(voice => voice)
            .Where(note => !note.IsShort && note.Beats >= Long).OrderBy(note => note.Start).ToList();
        foreach (var (i, one) in notes.Index())
        {
            // TakeWhile relies on the order by start. If one ends at beat 4, the last start that
            // counts is 2.5.
            foreach (var other in notes.Skip(i + 1).TakeWhile(other => other.Start <= one.End - Long))
            {
                if (Math.Abs(one.Pitch - other.Pitch) is 1 or 13)
                {
                    var (name, oneName) = (Pitch.Name(other.Pitch), Pitch.Name(one.Pitch));
                    Warn(other, $"{name} of '{other.Voice.Name}' is held against {oneName} of '{one.Voice.Name}'.");
                }
            }
        }
    }

    /// <summary>A tune that runs beside the bass in fifths or octaves stops being a voice of its own.</summary>
    private void CheckParallels()
    {
        // ToDictionary throws on a key that comes twice, so of several bass notes at one start
        // just the first is kept.
        var bass = _voices.SelectMany(voice => voice)
            .Where(note => note.Kind is ScoreToneKind.Bass or ScoreToneKind.Fifth)
            .DistinctBy(note => note.Start).ToDictionary(note => note.Start, note => note.Pitch);
        foreach (var tune in _voices.Where(voice => voice.All(note => note.Kind == ScoreToneKind.Written)))
        {
            foreach (var (before, now) in tune.Zip(tune.Skip(1)))
            {
                // Both lines must move equally far, so the interval at the second note is also
                // that at the first. G4 over C3 to A4 over D3 is 67 - 48 and 69 - 50, both 19, and
                // 19 % 12 = 7, so it warns.
                if (now.Start - before.End < Breath && before.Pitch != now.Pitch
                    && bass.TryGetValue(before.Start, out var bassBefore) && bass.TryGetValue(now.Start, out var bassNow)
                    && now.Pitch - before.Pitch == bassNow - bassBefore && (now.Pitch - bassNow) % 12 is 0 or 7)
                {
                    var (from, to) = (Pitch.Name(before.Pitch), Pitch.Name(now.Pitch));
                    Warn(now, $"'{now.Voice.Name}' goes from {from} to {to} side by side with the bass.");
                }
            }
        }
    }

    private void Warn(ScoreNote note, string text)
    {
        // A section that is played twice is told once.
        if (_said.Add((note.Line, text)))
        {
            // With 4 beats to the bar, start 9.5 gives bar 2 + 1 = 3 and beat 1.5 + 1 = 2.5.
            var (bar, beat) = ((int)(note.Start / _score.Meter) + 1, (note.Start % _score.Meter) + 1);
            var place = string.Create(CultureInfo.InvariantCulture, $"(bar {bar}, beat {beat:0.##})");
            _remarks.Warn(_score.File, note.Line, $"{text} {place}");
        }
    }
}
