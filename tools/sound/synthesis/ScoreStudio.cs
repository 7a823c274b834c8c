namespace Brindlecourt.Sound;

/// <summary>Records a score as a loop.</summary>
public static class ScoreStudio
{
    /// <summary>Room for notes that come early.</summary>
    private const int LeadIn = Recording.Rate / 50;

    /// <summary>How long echoes and last notes may ring on across the seam.</summary>
    private const int Tail = 4 * Recording.Rate;

    private const double Jitter = 0.006;
    private const double Unevenness = 0.8;
    private const double ShortNote = 0.45;

    public static Recording Record(Score score)
    {
        var length = (int)Math.Round(score.Seconds * Recording.Rate);
        var takes = new Recording[score.Voices.Count];
        Parallel.For(0, takes.Length, i => takes[i] = RecordVoice(score, score.Voices[i], length));

        var (dry, echo) = (new Recording(LeadIn + length + Tail), new Recording(LeadIn + length + Tail));
        for (var i = 0; i < takes.Length; i++)
        {
            dry.Add(takes[i], 1);
            if (score.Voices[i].Room is { } room)
            {
                echo.Add(takes[i], Decibel.ToFactor(room));
            }
        }

        Room.ForMusic().Echo(echo);
        dry.Add(echo, 1);
        Master.Finish(dry);
        var loop = Close(dry, length);
        loop.Scale(Decibel.ToFactor(score.Loud - Loudness.WhileSounding(loop)));
        return loop;
    }

    private static Recording RecordVoice(Score score, ScoreVoice voice, int length)
    {
        var take = new Recording(LeadIn + length + Tail);
        var number = 0;
        foreach (var note in Performance.Of(score, voice))
        {
            var dice = new Dice(score.Name + voice.Name, number++);
            var start = score.ToSeconds(note.Start) + (dice.Next() * Jitter);
            var end = score.ToSeconds(note.Start + (note.Beats * (note.IsShort ? ShortNote : 1)));
            voice.Instrument.Play(
                new Strike(note.Pitch, LeadIn + (int)(start * Recording.Rate), (int)((end - start) * Recording.Rate))
                {
                    Accent = note.Accent + (dice.Next() * Unevenness),
                    Pan = voice.Pan,
                    Dice = dice,
                },
                take);
        }

        take.Scale(Decibel.ToFactor(voice.Level - Loudness.WhileSounding(take)));
        ApplySections(score, take);
        return take;
    }

    /// <summary>Turns the sections up or down, after the voice has found its level.</summary>
    private static void ApplySections(Score score, Recording take)
    {
        const float Glide = 0.0004f;
        var gain = (float)Decibel.ToFactor(score.Sections[0].Gain);
        var (position, bar) = (0, 0);
        foreach (var section in score.Sections)
        {
            bar += section.Bars;
            var target = (float)Decibel.ToFactor(section.Gain);
            var end = bar == score.Bars ? take.Length : LeadIn + (int)(score.ToSeconds(bar * score.Meter) * Recording.Rate);
            for (; position < end; position++)
            {
                gain += (target - gain) * Glide;
                take.Left[position] *= gain;
                take.Right[position] *= gain;
            }
        }
    }

    /// <summary>Adds what rings on after the end to the beginning, and what came early to the end.</summary>
    private static Recording Close(Recording recording, int length)
    {
        var loop = new Recording(length);
        for (var i = 0; i < recording.Length; i++)
        {
            var place = (i - LeadIn + length) % length;
            loop.Left[place] += recording.Left[i];
            loop.Right[place] += recording.Right[i];
        }

        return loop;
    }
}
