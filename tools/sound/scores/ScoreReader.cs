using System.Globalization;

namespace Brindlecourt.Sound;

/// <summary>Reads a score: what it is, who plays, its sections and their order.</summary>
public sealed class ScoreReader
{
    private readonly string _file;
    private readonly IReadOnlyDictionary<string, Instrument> _band;
    private readonly Remarks _remarks;
    private readonly Dictionary<string, ScoreVoice> _voices = [];
    private readonly Dictionary<string, ScoreSection> _sections = [];
    private Score _score;
    private ScoreSection? _section;
    private BarReader _bars = new(4);
    private int _line;

    private ScoreReader(string file, string text, IReadOnlyDictionary<string, Instrument> band, Remarks remarks)
    {
        (_file, _band, _remarks) = (file, band, remarks);
        _score = new Score("", file, 1, text);
    }

    /// <summary>The score, or nothing if something in it is wrong.</summary>
    public static Score? Read(string file, string text, IReadOnlyDictionary<string, Instrument> band, Remarks remarks) =>
        new ScoreReader(file, text, band, remarks).Read(text);

    private Score? Read(string text)
    {
        var known = _remarks.All.Count;
        foreach (var line in text.Split('\n'))
        {
            _line++;
            if (string.IsNullOrWhiteSpace(line) || line.TrimStart()[0] == '#')
            {
                continue;
            }

            try
            {
                if (char.IsWhiteSpace(line[0]))
                {
                    ReadPart(line.Trim());
                }
                else
                {
                    ReadStatement(new Words(line));
                }
            }
            catch (FormatException wrong)
            {
                _remarks.Refuse(_file, _line, wrong.Message);
            }
        }

        if (_remarks.All.Count == known && (_score.Name == "" || _score.Sections.Count == 0))
        {
            _remarks.Refuse(_file, 1, "A score has a line 'score NAME' and, at its end, 'play' with its sections.");
        }

        return _remarks.All.Count == known ? _score with { Voices = [.. _voices.Values] } : null;
    }

    private void ReadStatement(Words words)
    {
        var word = words.Next("a word");
        switch (word)
        {
            case "score":
                _score = _score with { Name = words.Next("the score's name"), Line = _line };
                break;
            case "key":
                _score = _score with { Key = Key.Parse(words.Next("the key"), words.Next("its mode")) };
                break;
            case "meter":
                _score = _score with { Meter = (int)words.Number(word) };
                break;
            case "tempo":
                _score = _score with { Tempo = words.Number(word) };
                break;
            case "swing":
                _score = _score with { Swing = words.Number(word) };
                break;
            case "loud":
                _score = _score with { Loud = words.Number(word) };
                break;
            case "voice":
                ReadVoice(words);
                break;
            case "section":
                ReadSection(words);
                break;
            case "play":
                while (!words.IsAtEnd)
                {
                    _score = _score with { Sections = [.. _score.Sections, FindSection(words.Next("a section"))] };
                }

                break;
            default:
                throw Unknown(word);
        }
    }

    private void ReadVoice(Words words)
    {
        var name = words.Next("the voice's name");
        var instrument = words.Next("its instrument");
        var voice = new ScoreVoice(name, _band.TryGetValue(instrument, out var found)
            ? found
            : throw new FormatException($"Nobody plays the {instrument}. The band has {string.Join(' ', _band.Keys)}."));
        while (!words.IsAtEnd)
        {
            var word = words.Next("a word");
            voice = word switch
            {
                "level" => voice with { Level = words.Number(word) },
                "pan" => voice with { Pan = words.Number(word) },
                "room" => voice with { Room = words.Number(word) },
                "low" => voice with { Low = (int)Pitch.Parse(words.Next("the lowest note")) },
                _ => throw Unknown(word),
            };
        }

        if (!_voices.TryAdd(name, voice))
        {
            throw new FormatException($"There is a voice '{name}' already.");
        }

        _score = _score with { Source = _score.Source + voice.Instrument.Source };
    }

    private void ReadSection(Words words)
    {
        _section = new ScoreSection(words.Next("the section's name"), _line, 0);
        while (!words.IsAtEnd)
        {
            var word = words.Next("a word");
            _section = word switch
            {
                "bars" => _section with { Bars = (int)words.Number(word) },
                "gain" => _section with { Gain = words.Number(word) },
                "like" => Like(_section, FindSection(words.Next("the other section"))),
                _ => throw Unknown(word),
            };
        }

        if (_section.Bars < 1 || !_sections.TryAdd(_section.Name, _section))
        {
            throw new FormatException(_section.Bars < 1
                ? $"'{_section.Name}' needs its length, like 'bars 8'."
                : $"There is a section '{_section.Name}' already.");
        }
    }

    private static ScoreSection Like(ScoreSection section, ScoreSection other) =>
        other with { Name = section.Name, Line = section.Line, Parts = new(other.Parts) };

    private ScoreSection FindSection(string name) => _sections.TryGetValue(name, out var found)
        ? found
        : throw new FormatException($"There is no section '{name}' above. Known are {string.Join(' ', _sections.Keys)}.");

    private void ReadPart(string text)
    {
        var section = _section ?? throw new FormatException("An indented line belongs to a section, and none has begun.");
        var (name, bars) = text.IndexOf(' ') is > 0 and var end ? (text[..end], text[end..].Trim()) : (text, "");
        if (name == "chords")
        {
            _bars = new BarReader(_score.Meter);
            section = section with { Chords = ReadBars(section, bars, _bars.ReadChords) };
            _sections[section.Name] = _section = section;
            return;
        }

        var voice = _voices.GetValueOrDefault(name)
            ?? throw new FormatException($"There is no voice '{name}'. Known are {string.Join(' ', _voices.Keys)}.");
        if (section.Chords.Count == 0)
        {
            throw new FormatException("A section begins with its 'chords'.");
        }

        if (bars == "off")
        {
            section.Parts.Remove(name);
            return;
        }

        List<ScoreBar<ScoreItem>> above = [];
        if (bars.StartsWith('&'))
        {
            bars = bars[1..];
            above = section.Parts.GetValueOrDefault(name) ?? throw new FormatException($"There is no line of '{name}' to continue.");
        }
        else
        {
            _bars = new BarReader(_score.Meter);
        }

        section.Parts[name] = [.. above, .. ReadBars(section, bars, _bars.ReadBar)];
        if (section.Parts[name].Count > section.Bars)
        {
            throw new FormatException($"'{name}' has {section.Parts[name].Count} bars, the section {section.Bars}.");
        }

        CheckTones(section, voice);
    }

    private List<ScoreBar<T>> ReadBars<T>(ScoreSection section, string text, Func<string, int, ScoreBar<T>> read)
    {
        var bars = text.Split('|').Select(bar => read(bar, _line)).ToList();
        return bars.Count <= section.Bars
            ? bars
            : throw new FormatException(string.Create(CultureInfo.InvariantCulture, $"The line has {bars.Count} bars, the section {section.Bars}."));
    }

    private static void CheckTones(ScoreSection section, ScoreVoice voice)
    {
        var tones = section.Parts[voice.Name].SelectMany(bar => bar.Items).SelectMany(item => item.Tones);
        if (voice.Low == null && tones.Any(tone => tone.Kind is ScoreToneKind.OfChord or ScoreToneKind.Bass or ScoreToneKind.Fifth))
        {
            throw new FormatException($"'{voice.Name}' takes notes from the chords and needs its lowest one, like 'low G3'.");
        }
    }

    private static FormatException Unknown(string word) => new($"'{word}' is no word of a score here.");
}
