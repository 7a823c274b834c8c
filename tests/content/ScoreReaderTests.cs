/*
 * Checks how Band.Read turns the text of a score into an object or a remark, and what HarmonyCheck
 * and TuneMeasures then find in it. The tests append their own lines to a common head, close with
 * 'play A' and read the whole. A refused score comes back as null with one remark, while a
 * readable one goes on to the harmony check or the measures.
 */
using Brindlecourt.Sound;

namespace Brindlecourt.Tests;

public class ScoreReaderTests
{
    private const string Head = """
        score Test
        key C major
        meter 4
        voice tune flute level -5
        voice harp harp level -9 low G3
        voice bass bass level -9 low E2
        voice free harp level -9
        section A bars 2
          chords C | G

        """;

    /// <summary>
    /// A note without a length takes the last one given, so C5:1 D5 E5 makes 3 beats. '2*' plays
    /// its bar twice, which gives 2 + 1 = 3 bars. 5 and -1 add up to a full bar, so only a check of
    /// the single length can refuse them.
    /// </summary>
    [Theory]
    [InlineData("  tune C5:1 D5 E5", 10, "3 beats in place of 4")]
    [InlineData("  tune C5:1 D5 E5:2 | C5:4 | C5:4", 10, "3 bars, the section 2")]
    [InlineData("  tune 2* C5:4 | D5:4", 10, "3 bars, the section 2")]
    [InlineData("  tune C5:5 D5:-1 | C5:4", 10, "must be more than 0")]
    [InlineData("  tune H5:4", 10, "'H5' is no note")]
    [InlineData("  oboe C5:4", 10, "no voice 'oboe'")]
    [InlineData("  free 1:4", 10, "its lowest one")]
    [InlineData("  chords C | Gx", 10, "'Gx' is no chord")]
    [InlineData("section B like Z", 10, "no section 'Z'")]
    [InlineData("section B bars 2\n  tune C5:4", 11, "begins with its 'chords'")]
    [InlineData("key F major", 10, "lacks notes that the effects play")]
    [InlineData("voice oboe oboe", 10, "Nobody plays the oboe")]
    public void A_wrong_line_is_refused_where_it_stands(string wrong, int line, string advice)
    {
        var remarks = new Remarks();

        Assert.Null(Band.Read(Head + wrong + "\nplay A", remarks));

        var remark = Assert.Single(remarks.All);
        Assert.Equal(line, remark.Line);
        Assert.Contains(advice, remark.Text);
    }

    /// <summary>
    /// The second bar stands over G, where the harp's 1+2 from G3 up holds G3 and B3. G4 comes down
    /// from C5 together with the bass, G5 goes up.
    /// </summary>
    [Theory]
    [InlineData("tune C5:4 | A5:2 G5", "")]
    [InlineData("tune C5:4 | C#5:1 G5:3", "C#5 is neither in the key nor in G")]
    [InlineData("tune C5:4 | A5:2 D5", "The long A5 is not in G")]
    [InlineData("tune C5:4 | C5:2 B4", "B3 of 'harp' is held against C5 of 'tune'")]
    [InlineData("tune C5:4 | G4:4", "side by side with the bass")]
    [InlineData("tune C5:4 | G5:4", "")]        // against the bass, which goes down
    public void Doubtful_notes_are_told(string tune, string told)
    {
        var remarks = new Remarks();
        var score = Band.Read(Head + "  harp 1+2:4\n  bass b:4\n  " + tune + "\nplay A", remarks)!;

        HarmonyCheck.Check(score, remarks);

        // Every text contains "", so an empty expectation counts all remarks and asks for none.
        Assert.Equal(told == "" ? 0 : 1, remarks.All.Count(remark => remark.Text.Contains(told)));
        Assert.True(remarks.All.Count <= 1);
    }

    [Theory]
    [InlineData("C5:1 D5 E5 D5 | C5:1 B4 C5:2", 100, 0, 100, 50)]
    [InlineData("C5:1 G5 C5 E5 | C5:1 G5 C5 E5", 0, 57, 50, 100)]
    public void A_tune_is_judged_by_its_steps_and_by_what_returns(string tune, int steps, int leaps, int different, int sameRhythm)
    {
        var score = Band.Read(Head + "  bass b:4\n  tune " + tune + "\nplay A", new Remarks())!;

        // The cast cuts the fraction off: 4 leaps among 7 intervals are 57.1 percent, hence 57.
        Assert.Equal([steps, leaps, different, sameRhythm], TuneMeasures.Of(score).Select(measure => (int)measure.Value));
    }
}
