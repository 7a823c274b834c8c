/*
 * Builds an Effect from words in two stages: ReadHead takes the settings on its first line, then
 * AddLayer is called for each further line and returns the effect with one more layer. The two
 * dictionaries belong to the caller and are looked up at the moment of reading, so a name is found
 * only if its recipe has been stored by then. Wrong input ends in a FormatException, which the
 * caller has to catch.
 */
namespace Brindlecourt.Sound;

/// <summary>Reads the lines of an effect.</summary>
internal sealed class EffectReader(
    IReadOnlyDictionary<string, Instrument> instruments, IReadOnlyDictionary<string, Effect> effects)
{
    public Effect ReadHead(Words words, Effect effect)
    {
        while (!words.IsAtEnd)
        {
            var word = words.Next("a word");
            // Words apply from left to right. 'like' is refused once a level is set, and it
            // replaces any room, shift or choice read before it. 'shift' adds up: 3 after a 'like'
            // of an effect with 2 gives 5.
            effect = word switch
            {
                "loud" => effect with { Loud = words.Number(word) },
                "room" => effect with { Room = words.Number(word) },
                "shift" => effect with { Shift = effect.Shift + words.Number(word) },
                "choice" => effect with { Choices = ReadChoices(words) },
                "like" when effect.Loud == 0 => Like(effect, Find(effects, words.Next("the other effect"), "effect")),
                _ => throw words.Unknown(word),
            };
        }

        // The level starts at 0, so this catches a missing 'loud' as well as one that is not
        // negative.
        return effect.Loud < 0 ? effect : throw new FormatException("The effect needs its level, like 'loud -20'.");
    }

    public Effect AddLayer(Effect effect, Words words)
    {
        var kind = words.Next("a layer");
        var played = kind == "play" ? Find(instruments, words.Next("the instrument"), "instrument") : null;
        // Exactly one of played and own is set: a line either plays a known instrument or
        // describes a layer itself.
        var own = played == null ? LayerReader.Begin(kind, track: 0) : null;
        var strikes = new Strikes();
        while (!words.IsAtEnd)
        {
            var word = words.Next("a word");
            // Strikes are asked first, so 'gain' and 'pan' go to them and not to the layer. What
            // they don't know is offered to the line's own layer; a played instrument cannot be
            // altered here.
            if (Add(strikes, word, words) is { } more)
            {
                strikes = more;
            }
            else
            {
                own = (own == null ? null : LayerReader.Add(own, word, words)) ?? throw words.Unknown(word);
            }
        }

        var instrument = played ?? new Instrument("", [LayerReader.Check(own!)], "");
        // A held layer sounds until its note ends, so with an infinite length it would not stop.
        return double.IsInfinity(strikes.Length) && instrument.Layers.Any(layer => layer.IsHeld)
            ? throw new FormatException("A held sound needs its 'length'.")
            : effect with
            {
                Layers = [.. effect.Layers, strikes with { Instrument = instrument }],
                Source = effect.Source + '\n' + instrument.Source,
            };
    }

    private static Strikes? Add(Strikes strikes, string word, Words words) => word switch
    {
        "note" => strikes with { Pitches = [.. words.List(word).Select(note => Pitch.Parse(note[0]))] },
        "times" => strikes with { Times = (int)words.Positive(word) },
        "every" => strikes with { Every = words.Seconds(word) },
        "fade" => strikes with { Fade = words.Number(word) },
        "at" => strikes with { At = words.Seconds(word) },
        "length" => strikes with { Length = words.Seconds(word) },
        "gain" => strikes with { Gain = words.Number(word) },
        "pan" => strikes with { Pan = words.Number(word) },
        _ => null,
    };

    private static double[] ReadChoices(Words words)
    {
        var pitches = words.List("choice").Select(note => Pitch.Parse(note[0])).ToList();
        // The first entry is the reference: C4, E4 and G4 become 0, 4 and 7 semitones.
        return [.. pitches.Select(pitch => pitch - pitches[0])];
    }

    /// <summary>
    /// Takes over the other's settings and layers but keeps its own identity. Both texts are
    /// joined, so the source covers what was borrowed too.
    /// </summary>
    private static Effect Like(Effect effect, Effect other) => other with
    {
        Name = effect.Name,
        File = effect.File,
        Line = effect.Line,
        Source = effect.Source + '\n' + other.Source,
    };

    private static T Find<T>(IReadOnlyDictionary<string, T> recipes, string name, string kind) =>
        recipes.TryGetValue(name, out var found) ? found : throw new FormatException($"There is no {kind} '{name}' above.");
}
