namespace Brindlecourt.Sound;

/// <summary>
/// Reads instruments and effects. A recipe begins at the margin, its layers stand indented below it.
/// Effects may use what stands above them or in a file that was read before.
/// </summary>
public sealed class RecipeReader(Remarks remarks)
{
    private readonly Dictionary<string, Instrument> _instruments = [];
    private readonly Dictionary<string, Effect> _effects = [];
    private string _file = "";

    public IReadOnlyDictionary<string, Instrument> Instruments => _instruments;

    public IReadOnlyDictionary<string, Effect> Effects => _effects;

    public void Read(string file, string text)
    {
        _file = file;
        var lines = text.Split('\n');
        for (var start = 0; start < lines.Length;)
        {
            var end = start + 1;
            while (end < lines.Length && !BeginsRecipe(lines[end]))
            {
                end++;
            }

            if (BeginsRecipe(lines[start]))
            {
                ReadRecipe(lines, start, end);
            }

            start = end;
        }
    }

    private static bool BeginsRecipe(string line) => line.Length > 0 && !char.IsWhiteSpace(line[0]) && line[0] != '#';

    private void ReadRecipe(string[] lines, int start, int end)
    {
        var line = start;
        try
        {
            var head = new Words(lines[start]);
            var kind = head.Next("a recipe");
            var name = head.Next("the recipe's name");
            var body = Enumerable.Range(start + 1, end - start - 1)
                .Where(index => !string.IsNullOrWhiteSpace(lines[index]) && lines[index].TrimStart()[0] != '#');
            var source = string.Join('\n', body.Prepend(start).Select(index => lines[index].TrimEnd()));
            switch (kind)
            {
                case "instrument":
                    var layers = body.Select(index => ReadLayer(new Words(lines[line = index]))).ToList();
                    Keep(_instruments, name, new Instrument(name, layers, source));
                    break;
                case "effect":
                    var effect = ReadHead(head, new Effect(name, _file, start + 1, source));
                    foreach (var index in body)
                    {
                        line = index;
                        effect = WithStrikes(effect, new Words(lines[index]));
                    }

                    line = start;
                    Keep(_effects, name, effect.Layers.Count > 0 ? effect : throw new FormatException($"'{name}' plays nothing."));
                    break;
                default:
                    throw new FormatException($"A recipe is an 'instrument' or an 'effect', not '{kind}'.");
            }
        }
        catch (FormatException wrong)
        {
            remarks.Refuse(_file, line + 1, wrong.Message);
        }
    }

    private static void Keep<T>(Dictionary<string, T> recipes, string name, T recipe)
    {
        if (!recipes.TryAdd(name, recipe))
        {
            throw new FormatException($"There is a '{name}' already.");
        }
    }

    private static Layer ReadLayer(Words words)
    {
        var layer = NewLayer(words.Next("a layer"), track: 0.5);
        while (!words.IsAtEnd)
        {
            var word = words.Next("a word");
            layer = LayerReader.Add(layer, word, words) ?? throw Unknown(word);
        }

        return LayerReader.Check(layer);
    }

    private Effect ReadHead(Words head, Effect effect)
    {
        while (!head.IsAtEnd)
        {
            var word = head.Next("a word");
            effect = word switch
            {
                "loud" => effect with { Loud = head.Number(word) },
                "room" => effect with { Room = head.Number(word) },
                "shift" => effect with { Shift = effect.Shift + head.Number(word) },
                "choice" => effect with { Choices = ToChoices(head) },
                "like" when effect.Loud == 0 => Like(effect, Find(_effects, head.Next("the other effect"), "effect")),
                _ => throw Unknown(word),
            };
        }

        return effect.Loud < 0 ? effect : throw new FormatException("The effect needs its level, like 'loud -20'.");
    }

    private static double[] ToChoices(Words head)
    {
        var pitches = head.List("choice").Select(note => Pitch.Parse(note[0])).ToList();
        return [.. pitches.Select(pitch => pitch - pitches[0])];
    }

    private static Effect Like(Effect effect, Effect other) => other with
    {
        Name = effect.Name,
        File = effect.File,
        Line = effect.Line,
        Source = effect.Source + '\n' + other.Source,
    };

    private Effect WithStrikes(Effect effect, Words words)
    {
        var kind = words.Next("a layer");
        var isOwn = kind != "play";
        var instrument = isOwn ? null : Find(_instruments, words.Next("the instrument"), "instrument");
        var layer = isOwn ? NewLayer(kind, track: 0) : null;
        var strikes = new Strikes(instrument!);
        while (!words.IsAtEnd)
        {
            var word = words.Next("a word");
            if (Add(strikes, word, words) is { } more)
            {
                strikes = more;
            }
            else
            {
                layer = (layer == null ? null : LayerReader.Add(layer, word, words)) ?? throw Unknown(word);
            }
        }

        instrument ??= new Instrument("", [LayerReader.Check(layer!)], "");
        if (double.IsInfinity(strikes.Length) && instrument.Layers.Any(part => part.IsHeld))
        {
            throw new FormatException("A held sound needs its 'length'.");
        }

        return effect with
        {
            Layers = [.. effect.Layers, strikes with { Instrument = instrument }],
            Source = effect.Source + '\n' + instrument.Source,
        };
    }

    private static Strikes? Add(Strikes strikes, string word, Words words) => word switch
    {
        "note" => strikes with { Pitches = [.. words.List(word).Select(note => Pitch.Parse(note[0]))] },
        "times" => strikes with { Times = (int)words.Number(word) },
        "every" => strikes with { Every = words.Seconds(word) },
        "fade" => strikes with { Fade = words.Number(word) },
        "at" => strikes with { At = words.Seconds(word) },
        "length" => strikes with { Length = words.Seconds(word) },
        "gain" => strikes with { Gain = words.Number(word) },
        "pan" => strikes with { Pan = words.Number(word) },
        _ => null,
    };

    private static Layer NewLayer(string kind, double track) => kind is "tone" or "noise"
        ? new Layer { IsNoise = kind == "noise", Track = track }
        : throw new FormatException($"A layer is a 'tone' or a 'noise', not '{kind}'.");

    private static T Find<T>(Dictionary<string, T> recipes, string name, string kind) =>
        recipes.TryGetValue(name, out var found)
            ? found
            : throw new FormatException($"There is no {kind} '{name}'. Known are {string.Join(' ', recipes.Keys.Order(StringComparer.Ordinal))}.");

    private static FormatException Unknown(string word) => new($"'{word}' is no word of a recipe here.");
}
