/*
 * Builds a Score from text, line by line. Read passes each line to ReadLine and turns a
 * FormatException into a remark, so reading goes on and one run can report several wrong lines.
 * Unindented lines begin with a command word and replace the record in _score or begin a section;
 * indented ones go through PartReader into the section begun last. Names are looked up at once, so
 * voices and sections must stand above the lines that use them, and the meter above the bars it
 * measures. The score is returned only if no remark was added.
 */
namespace Brindlecourt.Sound;

/// <summary>Reads a score: what it is, who plays, its sections and their order.</summary>
public sealed class ScoreReader
{
    private readonly string _file;
    private readonly IReadOnlyDictionary<string, Instrument> _band;
    private readonly Remarks _remarks;
    /// <summary>
    /// PartReader holds this same dictionary and so knows each voice as soon as its line is read.
    /// </summary>
    private readonly Dictionary<string, ScoreVoice> _voices = [];
    private readonly Dictionary<string, ScoreSection> _sections = [];
    private readonly PartReader _parts;
    private Score _score;
    /// <summary>
    /// The section that indented lines add to, null until the first one has begun.
    /// </summary>
    private ScoreSection? _section;

    private ScoreReader(string file, string text, IReadOnlyDictionary<string, Instrument> band, Remarks remarks)
    {
        (_file, _band, _remarks) = (file, band, remarks);
        _parts = new PartReader(_voices);
        _score = new Score("", file, 1, text);
    }

    /// <summary>The score, or nothing if something in it is wrong.</summary>
    public static Score? Read(string file, string text, IReadOnlyDictionary<string, Instrument> band, Remarks remarks) =>
        new ScoreReader(file, text, band, remarks).Read(text);

    private Score? Read(string text)
    {
        // The remarks may hold entries from before this call, so success means that the count has
        // not grown, not that it is zero.
        var known = _remarks.All.Count;
        foreach (var (index, line) in text.Split('\n').Index())
        {
            try
            {
                ReadLine(line, index + 1);
            }
            catch (FormatException wrong)
            {
                _remarks.Refuse(_file, index + 1, wrong.Message);
            }
        }

        // Asked only when no line was refused, since a refused 'score' or 'play' line could itself
        // be why the name or the sections are missing.
        if (_remarks.All.Count == known && (_score.Name == "" || _score.Sections.Count == 0))
        {
            _remarks.Refuse(_file, 1, "A score has a line 'score NAME' and, at its end, 'play' with its sections.");
        }

        // The voices are gathered in their dictionary and enter the score only here.
        return _remarks.All.Count == known ? _score with { Voices = [.. _voices.Values] } : null;
    }

    private void ReadLine(string line, int number)
    {
        if (string.IsNullOrWhiteSpace(line) || line.TrimStart()[0] == '#')
        {
            return;
        }

        if (char.IsWhiteSpace(line[0]))
        {
            var section = _section ?? throw new FormatException("An indented line belongs to a section, and none has begun.");
            // A 'chords' line yields a new record, so the field and the dictionary must both take
            // it; otherwise 'like' and 'play' would find the section without its chords. If Add
            // throws, both stay as they were.
            _sections[section.Name] = _section = _parts.Add(section, line.Trim(), number, _score.Meter);
            return;
        }

        var words = new Words(line);
        var word = words.Next("a word");
        // Each arm gives the next state of the score. The 'voice' arm also appends the
        // instrument's source, so that Source covers all that decides the sound. 'play' takes the
        // section records as they are at that moment, so it belongs below them; a name may come
        // more than once, as in "play A B A".
        _score = word switch
        {
            "score" => _score with { Name = words.Next("the score's name"), Line = number },
            "key" => _score with { Key = Key.Parse(words.Next("the key"), words.Next("its mode")) },
            "meter" => _score with { Meter = (int)words.Positive(word) },
            "tempo" => _score with { Tempo = words.Positive(word) },
            "swing" => _score with { Swing = words.Positive(word) },
            "loud" => _score with { Loud = words.Number(word) },
            "voice" => _score with { Source = _score.Source + ReadVoice(words).Instrument.Source },
            "section" => ReadSection(words),
            "play" => _score with { Sections = [.. words.Rest().Select(FindSection)] },
            _ => throw words.Unknown(word),
        };
    }

    private ScoreVoice ReadVoice(Words words)
    {
        var (name, instrument) = (words.Next("the voice's name"), words.Next("its instrument"));
        var voice = new ScoreVoice(name, _band.TryGetValue(instrument, out var found)
            ? found
            : throw new FormatException($"Nobody plays the {instrument}. The band has {string.Join(' ', _band.Keys)}."));
        // The settings may come in any order, and a repeated one replaces the earlier.
        while (!words.IsAtEnd)
        {
            var word = words.Next("a word");
            voice = word switch
            {
                "level" => voice with { Level = words.Number(word) },
                "pan" => voice with { Pan = words.Number(word) },
                "room" => voice with { Room = words.Number(word) },
                "low" => voice with { Low = (int)Pitch.Parse(words.Next("the lowest note")) },
                _ => throw words.Unknown(word),
            };
        }

        // Added only after all settings were read, so a line with an error leaves no voice behind.
        return _voices.TryAdd(name, voice) ? voice : throw new FormatException($"There is a voice '{name}' already.");
    }

    private Score ReadSection(Words words)
    {
        // The length 0 stands for one not given yet and is refused below unless 'bars' or 'like'
        // sets it.
        var section = new ScoreSection(words.Next("the section's name"), 0);
        while (!words.IsAtEnd)
        {
            var word = words.Next("a word");
            // 'like' replaces all that was read before it except the name. "like A bars 4"
            // therefore has four bars, while "bars 4 like A" has as many as A.
            section = word switch
            {
                "bars" => section with { Bars = (int)words.Positive(word) },
                "gain" => section with { Gain = words.Number(word) },
                "like" => FindSection(words.Next("the other section")).Copy(section.Name),
                _ => throw words.Unknown(word),
            };
        }

        // Also catches a fraction such as 0.5, which is positive but becomes 0 in the cast.
        if (section.Bars < 1)
        {
            throw new FormatException($"'{section.Name}' needs its length, like 'bars 8'.");
        }

        _section = _sections.TryAdd(section.Name, section)
            ? section
            : throw new FormatException($"There is a section '{section.Name}' already.");
        // The score itself is unchanged, since a section enters it only through 'play'; returning
        // it suits the switch in ReadLine.
        return _score;
    }

    private ScoreSection FindSection(string name) => _sections.TryGetValue(name, out var found)
        ? found
        : throw new FormatException($"There is no section '{name}' above. Known are {string.Join(' ', _sections.Keys)}.");
}
