/*
 * Checks the sound that EffectStudio makes from recipes and ScoreStudio from a score, and the
 * remarks of RecipeReader on wrong recipes. The helpers Read and Record take a recipe from text to
 * its effect and on to its first variant. They look the effect up by name, so the recipes have to
 * call it Test.
 */
using Brindlecourt.Sound;

namespace Brindlecourt.Tests;

public class SynthesiserTests
{
    /// <summary>
    /// 4 bars of 4 beats are 16 beats, which at 240 a minute last 4 seconds.
    /// </summary>
    private const string Tune = """
        score Test
        meter 4
        tempo 240
        loud -20
        voice tune flute level -5 room -6
        voice bass bass level -9 low E2
        section A bars 4
          chords C | F | G | C
          tune E5:4 | F5:4 | D5:4 | E5:4
          bass b:2 f
        play A
        """;

    // A sine of 997 Hz on both sides has the same figure in LUFS as its peak in dB.
    [Theory]
    [InlineData("tone note 997hz attack 20 sustain 0 length 500", 997, 0.1)]
    [InlineData("tone note B5 shift -0.15 attack 20 sustain 0 length 500", 979.2, 0.1)]
    [InlineData("tone note 997hz vibrato 5:1:0 attack 20 sustain 0 length 500", 997, 0.1)]
    public void A_tone_has_the_asked_pitch_and_loudness(string layer, double hertz, double peak)
    {
        var tone = Record("effect Test loud -20\n  " + layer);

        // 14400 samples are 0.3 seconds. They begin 0.1 seconds in, well after the attack of 20
        // ms, and end before the tone does.
        var middle = tone.Left.Skip(4800).Take(14400).ToArray();
        // Counts the steps from below zero upwards, one for each turn of the wave.
        var turns = middle.Zip(middle.Skip(1)).Count(pair => pair.First < 0 && pair.Second >= 0);
        // One turn more or less is 1 / 0.3 = 3.3 Hz, so the tolerance of 4 forgives just one. B5
        // is 987.8 Hz, and 0.15 of a semitone below it is 979.2.
        Assert.Equal(hertz, turns / 0.3, 4.0);
        // -20 dB is a tenth of full scale, hence the 0.1.
        Assert.Equal(peak, middle.Max(), 0.006);
    }

    /// <summary>
    /// The second case matters most: noise too has to come out the same each time. A choice gives
    /// one variant for each of its notes.
    /// </summary>
    [Theory]
    [InlineData("effect Test loud -20 choice A4,B4,D5\n  tone note A4 decay 200", 3)]
    [InlineData("effect Test loud -20\n  noise band 500-2000>100-900 glide 80 decay 200", 1)]
    public void The_same_text_gives_the_same_samples(string recipe, int variants)
    {
        // The recipe is read twice as well, so nothing can be carried over in the effect.
        var (first, second) = (EffectStudio.Record(Read(recipe)), EffectStudio.Record(Read(recipe)));

        Assert.Equal(variants, first.Count);
        Assert.Equal(first.Select(recording => recording.Left), second.Select(recording => recording.Left));
    }

    [Fact]
    public void A_loop_has_its_length_and_closes_without_a_step()
    {
        var remarks = new Remarks();
        var score = Band.Read(Tune, remarks)!;

        var loop = ScoreStudio.Record(score);

        Assert.Equal(4 * SoundClip.SampleRate, loop.Length);
        // The end has to meet the beginning, because the loop is played round and round.
        Assert.DoesNotContain(MusicMeasures.Of(score, loop), measure => measure.Name.Contains("seam") && !measure.IsGood);

        // The last note's echo rings on under the first.
        Assert.True(loop.Left.Take(100).Max(Math.Abs) > 0.003);
    }

    [Theory]
    [InlineData("effect Test\n  tone decay 100", 1, "needs its level")]
    [InlineData("effect Test loud -20\n  tone decay 100 colour 3", 2, "'colour' is no word")]
    [InlineData("effect Test loud -20\n  tone sustain 0", 2, "needs its 'length'")]
    [InlineData("effect Test loud -20\n  noise decay 100", 2, "needs a band")]
    [InlineData("effect Test loud -20\n\n  play oboe", 3, "no instrument 'oboe'")]
    [InlineData("effect Test like Other", 1, "no effect 'Other'")]
    public void A_wrong_recipe_is_refused_where_it_is_wrong(string recipe, int line, string advice)
    {
        var remarks = new Remarks();

        new RecipeReader(remarks).Read("test.sound", recipe);

        var remark = Assert.Single(remarks.All);
        Assert.Equal(line, remark.Line);
        Assert.Contains(advice, remark.Text);
    }

    private static Recording Record(string recipe) => EffectStudio.Record(Read(recipe))[0];

    private static Effect Read(string recipe)
    {
        var recipes = new RecipeReader(new Remarks());
        recipes.Read("test.sound", recipe);
        return recipes.Effects["Test"];
    }
}
