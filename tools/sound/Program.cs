/*
 * Records the wanted scores and effects of a folder as wave files, with a piano roll for each
 * score, and prints how they measure. SoundBook reads the whole folder first, whatever names are
 * given, and one Remarks object gathers what the readers and the harmony check have to say. These
 * remarks are printed last.
 */
using Brindlecourt.Sound;

// For those who write sounds: records them as wave files and prints their figures.
if (args is not [var source, var output, .. var names])
{
    Console.Error.WriteLine("usage: Brindlecourt.Sound SOURCE_FOLDER WAVE_FOLDER [NAME ...]");
    return 2;
}

var remarks = new Remarks();
var book = SoundBook.Read(source, remarks);
// Without names everything is wanted; otherwise a name must match exactly, including its case.
bool IsWanted(string name) => names.Length == 0 || names.Contains(name);
void Show(string name, Recording recording, IEnumerable<Measure> measures)
{
    Directory.CreateDirectory(output);
    WaveFile.Write(Path.Combine(output, name + ".wav"), recording.ToSamples());
    Console.WriteLine(name);
    foreach (var measure in measures)
    {
        Console.WriteLine($" {(measure.IsGood ? ' ' : '!')} {measure}");
    }
}

foreach (var score in book.Scores.Where(score => IsWanted(score.Name)))
{
    HarmonyCheck.Check(score, remarks);
    var recording = ScoreStudio.Record(score);
    Show(score.Name, recording, MusicMeasures.Of(score, recording).Concat(TuneMeasures.Of(score)));
    // Relies on Show having created the output folder.
    PianoRoll.Write(Path.Combine(output, score.Name + ".svg"), score);
}

foreach (var effect in book.Effects.Where(effect => IsWanted(effect.Name)))
{
    foreach (var (variant, recording) in EffectStudio.Record(effect).Index())
    {
        // The first variant keeps the plain name and the others count from 2: tap, tap.2, tap.3.
        Show(variant == 0 ? effect.Name : $"{effect.Name}.{variant + 1}", recording, EffectMeasures.Of(effect, recording));
    }
}

foreach (var remark in remarks.All)
{
    Console.WriteLine($"{remark.File}({remark.Line}): {remark.Text}");
}

// Doubts alone still give 0. A fault gives 1 even if it lies in a sound that was not asked for.
return remarks.HasFaults ? 1 : 0;
