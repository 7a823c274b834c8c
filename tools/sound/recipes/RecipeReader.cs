/*
 * Splits a text into recipes and stores each one by name. Read gathers lines until the next one at
 * the margin, then ReadRecipe parses the group, using LayerReader for instruments and EffectReader
 * for effects. A FormatException from anywhere below ends up as a remark with file and line; the
 * recipe at fault is left out and reading goes on. The dictionaries grow across calls of Read, so
 * files that others build on must be read first.
 */
namespace Brindlecourt.Sound;

/// <summary>
/// Reads instruments and effects. A recipe begins at the margin, its layers stand indented below it.
/// Effects may use what stands above them or in a file that was read before.
/// </summary>
public sealed class RecipeReader
{
    private readonly Remarks _remarks;
    private readonly Dictionary<string, Instrument> _instruments = [];
    private readonly Dictionary<string, Effect> _effects = [];
    private readonly EffectReader _effectReader;

    public RecipeReader(Remarks remarks)
    {
        _remarks = remarks;
        // Gets the dictionaries themselves, so it sees a recipe as soon as it is kept.
        _effectReader = new EffectReader(_instruments, _effects);
    }

    public IReadOnlyDictionary<string, Instrument> Instruments => _instruments;

    public IReadOnlyDictionary<string, Effect> Effects => _effects;

    public void Read(string file, string text)
    {
        var recipe = new List<(int Number, string Text)>();
        foreach (var (index, line) in text.Split('\n').Index())
        {
            // Skipped lines still count in the index, so the numbers in remarks match the file.
            if (string.IsNullOrWhiteSpace(line) || line.TrimStart()[0] == '#')
            {
                continue;
            }

            if (!char.IsWhiteSpace(line[0]))
            {
                ReadRecipe(file, recipe);
                // The list can be used again because ReadRecipe has gone through all its lines
                // before it returns.
                recipe.Clear();
            }

            recipe.Add((index + 1, line.TrimEnd()));
        }

        // No line at the margin follows the last recipe, so it is read here.
        ReadRecipe(file, recipe);
    }

    private void ReadRecipe(string file, List<(int Number, string Text)> lines)
    {
        // Happens at the first line at the margin, when nothing has been gathered yet, and for a
        // text without recipes.
        if (lines.Count == 0)
        {
            return;
        }

        var (current, head) = (lines[0].Number, new Words(lines[0].Text));
        // Must stay lazy: current moves on just before a layer is parsed, so a failure names that
        // layer's line. Collected beforehand, it would point to the last line each time.
        IEnumerable<Words> Layers()
        {
            foreach (var (number, text) in lines.Skip(1))
            {
                current = number;
                yield return new Words(text);
            }
        }

        try
        {
            var (kind, name) = (head.Next("a recipe"), head.Next("the recipe's name"));
            var source = string.Join('\n', lines.Select(line => line.Text));
            switch (kind)
            {
                case "instrument":
                    Keep(_instruments, name, new Instrument(name, [.. Layers().Select(ReadLayer)], source));
                    break;
                case "effect":
                    var effect = _effectReader.ReadHead(head, new Effect(name, file, current, source));
                    // The effect from the head passes through AddLayer line by line and is kept
                    // only when all have succeeded, so it cannot refer to itself.
                    Keep(_effects, name, Layers().Aggregate(effect, _effectReader.AddLayer));
                    break;
                default:
                    throw new FormatException($"A recipe is an 'instrument' or an 'effect', not '{kind}'.");
            }
        }
        catch (FormatException wrong)
        {
            _remarks.Refuse(file, current, wrong.Message);
        }
    }

    private static void Keep<T>(Dictionary<string, T> recipes, string name, T recipe)
    {
        // The first recipe of a name stays; a second is refused, not put in its place.
        if (!recipes.TryAdd(name, recipe))
        {
            throw new FormatException($"There is a '{name}' already.");
        }
    }

    private static Layer ReadLayer(Words words)
    {
        var layer = LayerReader.Begin(words.Next("a layer"), track: 0.5);
        while (!words.IsAtEnd)
        {
            var word = words.Next("a word");
            layer = LayerReader.Add(layer, word, words) ?? throw words.Unknown(word);
        }

        return LayerReader.Check(layer);
    }
}
