/*
 * Reads the sound book and, if it has no faults, records each effect and score for which
 * ClipFolder holds no clip yet. Remarks gathers what reading, checking and measuring find; at the
 * end faults become errors and the rest warnings. Since Record runs only for new clips, a clip
 * that is kept is not measured again.
 */
using System.Reflection;
using Brindlecourt.Sound;

namespace Brindlecourt.Content;

/// <summary>Records the scores and effects, and warns of those that measure badly.</summary>
public sealed class SoundStep : PackStep
{
    public override string Folder => "sound";

    protected override IEnumerable<Assembly> Code => [.. base.Code, typeof(Recording).Assembly];

    protected override void Pack(string source, string output, Problems problems)
    {
        var remarks = new Remarks();
        var book = SoundBook.Read(source, remarks);
        if (!remarks.HasFaults)
        {
            var folder = new ClipFolder(output);
            // The clips keep the order of the book although they are recorded side by side. ToList
            // finishes the effects before the first score starts.
            var effects = book.Effects.AsParallel().AsOrdered().SelectMany(effect =>
                folder.Find($"SE/{effect.Name}", effect.Source, isLoop: false, () => Record(effect, remarks))).ToList();

            // The band of one score plays on several threads already, and takes some 300 MB while it does.
            var music = book.Scores.AsParallel().AsOrdered().WithDegreeOfParallelism(2).SelectMany(score =>
                folder.Find($"BGM/{score.Name}", score.Source, isLoop: true, () => Record(score, remarks)));
            // Spreading the music runs its query. Finish deletes whatever is not listed, so it
            // needs both kinds in one call.
            folder.Finish([.. effects, .. music]);
        }

        // Recordings end in no fixed order; sorting keeps the output the same from run to run.
        foreach (var remark in remarks.All.OrderBy(remark => remark.File, StringComparer.Ordinal).ThenBy(remark => remark.Line))
        {
            if (remark.IsFault)
            {
                problems.Add(remark.File, remark.Line, remark.Text);
            }
            else
            {
                problems.Warn(remark.File, remark.Line, remark.Text);
            }
        }
    }

    private static IEnumerable<Recording> Record(Effect effect, Remarks remarks)
    {
        var variants = EffectStudio.Record(effect);
        remarks.Judge(effect.File, effect.Line, variants.SelectMany(variant => EffectMeasures.Of(effect, variant)));
        return variants;
    }

    private static IEnumerable<Recording> Record(Score score, Remarks remarks)
    {
        HarmonyCheck.Check(score, remarks);
        var loop = ScoreStudio.Record(score);
        remarks.Judge(score.File, score.Line, MusicMeasures.Of(score, loop));
        return [loop];
    }
}
