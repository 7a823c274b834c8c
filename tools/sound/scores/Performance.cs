/*
 * Works out the notes of one voice, with places counted in beats from the start of the piece. Of
 * goes through the sections as they are played, PlayBar walks the items of each bar, and Strike
 * adds new notes or lengthens held ones. The notes still sounding and the last bass carry over
 * from bar to bar and across sections, so each voice needs its own instance and its bars must be
 * played in order.
 */
namespace Brindlecourt.Sound;

/// <summary>Plays one voice of a score from the first bar to the last and writes down its notes.</summary>
internal sealed class Performance
{
    private const double Mark = 3;
    private const double FirstBeat = 1;
    private const double OffBeat = -1.5;
    private const double Swell = 1.6;

    /// <summary>How far above its lowest note a bass goes.</summary>
    private const int BassRange = 15;

    private readonly Score _score;
    private readonly ScoreVoice _voice;
    private readonly List<ScoreNote> _notes = [];
    /// <summary>
    /// Holds the same objects as _notes, so lengthening a note here changes the result too.
    /// </summary>
    private readonly List<ScoreNote> _sounding = [];
    private int? _lastBass;

    private Performance(Score score, ScoreVoice voice) => (_score, _voice) = (score, voice);

    public static IReadOnlyList<ScoreNote> Of(Score score, ScoreVoice voice)
    {
        var performance = new Performance(score, voice);
        var bar = 0;
        foreach (var section in score.Sections)
        {
            for (var i = 0; i < section.Bars; i++, bar++)
            {
                performance.PlayBar(section, i, bar);
            }
        }

        return performance._notes;
    }

    private void PlayBar(ScoreSection section, int barOfSection, int bar)
    {
        // Forgetting the notes keeps a '~' in a later section from stretching them across the
        // silence.
        if (!section.Parts.TryGetValue(_voice.Name, out var bars))
        {
            _sounding.Clear();
            return;
        }

        // A shorter line starts again: with two bars, bar 5 of the section, counted from 0, plays
        // the second.
        var (line, items) = bars[barOfSection % bars.Count];
        var beat = 0.0;
        foreach (var item in items)
        {
            if (item.IsProlonging)
            {
                // After a rest nothing is sounding, as Strike has cleared the list, and only the
                // beat moves on.
                _sounding.ForEach(note => note.Beats += item.Beats);
            }
            else
            {
                Strike(item, section.ChordAt(barOfSection, beat), bar, beat, line);
            }

            beat += item.Beats;
        }
    }

    private void Strike(ScoreItem item, Chord chord, int bar, double beat, int line)
    {
        var last = _sounding.ToList();
        _sounding.Clear();
        foreach (var tone in item.Tones)
        {
            var pitch = FindPitch(tone, chord);
            // A held note grows by this item's length and keeps its start and accent. Only pitches
            // of the item just before can be held.
            if (item.KeepsShared && last.Find(note => note.Pitch == pitch) is { } held)
            {
                held.Beats += item.Beats;
                _sounding.Add(held);
                continue;
            }

            var note = new ScoreNote(_voice, tone.Kind, pitch, (bar * _score.Meter) + beat, line)
            {
                Beats = item.Beats,
                IsShort = item.IsShort,
                Accent = (item.Loudness * Mark) + Stress(beat) + SwellAt(bar + (beat / _score.Meter)),
                Chord = chord,
            };
            _notes.Add(note);
            _sounding.Add(note);
        }
    }

    /// <summary>
    /// Both bass kinds store their choice in _lastBass, which steers the next one. PartReader has
    /// made sure that Low is set where it is read here.
    /// </summary>
    private int FindPitch(ScoreTone tone, Chord chord) => tone.Kind switch
    {
        ScoreToneKind.OfChord => chord.Note(tone.Value, _voice.Low!.Value),
        ScoreToneKind.Bass => (_lastBass = NearestBass(chord.Bass)).Value,
        ScoreToneKind.Fifth => (_lastBass = NearestBass(chord.Fifth)).Value,
        _ => tone.Value,
    };

    /// <summary>
    /// Takes the first matching pitch from Low upwards, or the one an octave higher if that is in
    /// range and nearer to the last bass. With Low 40 and class 5 these are 41 and 53; after 48 it
    /// takes 53, five steps away instead of seven. A tie, or no last bass, gives the lower. Adding
    /// 120 keeps the remainder from being negative.
    /// </summary>
    private int NearestBass(int pitchClass)
    {
        var low = _voice.Low!.Value;
        var lowest = low + ((pitchClass - low + 120) % 12);
        return lowest + 12 <= low + BassRange && _lastBass is { } last && Math.Abs(lowest + 12 - last) < Math.Abs(lowest - last)
            ? lowest + 12
            : lowest;
    }

    private double Stress(double beat)
    {
        // In six-eight a bar has two beats of three.
        var isOnBeat = _score.Meter == 6 ? beat % 3 == 0 : beat % 1 == 0;
        return beat == 0 ? FirstBeat : isOnBeat ? 0 : OffBeat;
    }

    /// <summary>
    /// One wave lasts four bars: -0.8 dB at its start, 0.8 dB two bars later.
    /// </summary>
    private static double SwellAt(double bar) => -Swell / 2 * Math.Cos(Math.Tau * bar / 4);
}
