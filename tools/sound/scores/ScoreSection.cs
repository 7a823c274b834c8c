namespace Brindlecourt.Sound;

/// <summary>Some bars with one arrangement. A line that is shorter than the section starts again.</summary>
public sealed record ScoreSection(string Name, int Bars)
{
    public double Gain { get; init; }

    public IReadOnlyList<ScoreBar<ScoreChord>> Chords { get; init; } = [];

    public Dictionary<string, List<ScoreBar<ScoreItem>>> Parts { get; init; } = [];

    /// <summary>A section that begins with the same lines.</summary>
    public ScoreSection Copy(string name) => this with { Name = name, Parts = new(Parts) };

    public Chord ChordAt(int bar, double beat)
    {
        var chords = Chords[bar % Chords.Count].Items;
        var index = 0;
        for (var end = chords[0].Beats; index + 1 < chords.Count && beat > end - 0.001; index++)
        {
            end += chords[index + 1].Beats;
        }

        return chords[index].Chord;
    }
}
