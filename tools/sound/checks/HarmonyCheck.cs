namespace Brindlecourt.Sound;

/// <summary>Looks for what would sound wrong in a score: it reads every note that the band will play.</summary>
public sealed class HarmonyCheck
{
    /// <summary>From how many beats on a note is long.</summary>
    private const double Long = 1.5;

    private readonly Score _score;
    private readonly Remarks _remarks;
    private readonly List<IReadOnlyList<ScoreNote>> _voices;
    private readonly HashSet<(int Line, string Text)> _said = [];

    private HarmonyCheck(Score score, Remarks remarks)
    {
        (_score, _remarks) = (score, remarks);
        _voices = [.. score.Voices.Select(voice => Performance.Of(score, voice)).Where(notes => notes.Any(IsPitched))];
    }

    public static void Check(Score score, Remarks remarks)
    {
        var check = new HarmonyCheck(score, remarks);
        foreach (var voice in check._voices)
        {
            check.CheckNotes(voice);
        }

        check.CheckSemitones();
        check.CheckParallels();
    }

    private static bool IsPitched(ScoreNote note) => note.Kind != ScoreToneKind.Drum;

    private void CheckNotes(IReadOnlyList<ScoreNote> voice)
    {
        for (var i = 0; i < voice.Count; i++)
        {
            var note = voice[i];
            if (note.Kind != ScoreToneKind.Written || note.Chord.Has(note.Pitch))
            {
                continue;
            }

            if (!_score.Key.Has(note.Pitch))
            {
                Warn(note, $"{Pitch.Name(note.Pitch)} is neither in the key nor in {note.Chord.Name}.");
            }

            var next = voice.Skip(i + 1).FirstOrDefault(other => other.Start > note.Start);
            var movesOnByStep = next != null && next.Start < note.End + 0.01 && Math.Abs(next.Pitch - note.Pitch) is 1 or 2;
            if (note.Beats >= Long && note.Start % 1 == 0 && !movesOnByStep)
            {
                Warn(note, $"The long {Pitch.Name(note.Pitch)} is not in {note.Chord.Name} and does not move on by a step.");
            }
        }
    }

    private void CheckSemitones()
    {
        var notes = _voices.SelectMany(voice => voice).Where(note => !note.IsShort && note.Beats >= Long).OrderBy(note => note.Start).ToList();
        for (var i = 0; i < notes.Count; i++)
        {
            for (var k = i + 1; k < notes.Count && notes[k].Start <= notes[i].End - Long; k++)
            {
                var (one, other) = (notes[i], notes[k]);
                if (Math.Abs(one.Pitch - other.Pitch) is 1 or 13)
                {
                    Warn(other, $"{Pitch.Name(other.Pitch)} of '{other.Voice.Name}' is held against {Pitch.Name(one.Pitch)} of '{one.Voice.Name}'.");
                }
            }
        }
    }

    /// <summary>A tune that runs beside the bass in fifths or octaves stops being a voice of its own.</summary>
    private void CheckParallels()
    {
        var bass = _voices.SelectMany(voice => voice).Where(note => note.Kind is ScoreToneKind.Bass or ScoreToneKind.Fifth).ToList();
        foreach (var tune in _voices.Where(voice => voice.All(note => note.Kind == ScoreToneKind.Written)))
        {
            for (var i = 1; i < tune.Count; i++)
            {
                var (before, now) = (tune[i - 1], tune[i]);
                var (bassBefore, bassNow) = (bass.Find(note => note.Start == before.Start), bass.Find(note => note.Start == now.Start));
                if (before.End > now.Start - 0.6 && bassBefore != null && bassNow != null && IsParallel(now.Pitch, before.Pitch, bassNow.Pitch, bassBefore.Pitch))
                {
                    Warn(now, $"'{now.Voice.Name}' goes from {Pitch.Name(before.Pitch)} to {Pitch.Name(now.Pitch)} side by side with the bass.");
                }
            }
        }
    }

    private static bool IsParallel(int tune, int tuneBefore, int bass, int bassBefore) =>
        tune != tuneBefore && tune - tuneBefore == bass - bassBefore && (tune - bass) % 12 is 0 or 7;

    private void Warn(ScoreNote note, string text)
    {
        // A section that is played twice is told once.
        if (_said.Add((note.Line, text)))
        {
            _remarks.Warn(_score.File, note.Line, $"{text} (bar {(int)(note.Start / _score.Meter) + 1}, beat {(note.Start % _score.Meter) + 1:0.##})");
        }
    }
}
