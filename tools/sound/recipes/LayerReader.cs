/*
 * Turns words into a Layer, for instruments and for the layers that effects describe themselves. A
 * caller starts with Begin, passes each word to Add and ends with Check, because only the finished
 * layer can show that a band or decay is missing. Layers are immutable, so Add returns a changed
 * copy, and a word given twice keeps its last value. Null from Add means that the word does not
 * fit this layer, such as 'band' for a tone, and it is up to the caller to refuse it.
 */
using System.Globalization;

namespace Brindlecourt.Sound;

/// <summary>Reads the words that describe a tone or a noise.</summary>
internal static class LayerReader
{
    /// <summary>
    /// The caller chooses the track to start from, 0.5 for an instrument and 0 for an effect; the
    /// word 'track' can still replace it.
    /// </summary>
    public static Layer Begin(string kind, double track) => kind is "tone" or "noise"
        ? new Layer { IsNoise = kind == "noise", Track = track }
        : throw new FormatException($"A layer is a 'tone' or a 'noise', not '{kind}'.");

    /// <summary>The layer with one more word, or nothing if the word says nothing about a layer.</summary>
    public static Layer? Add(Layer layer, string word, Words words) => word switch
    {
        "partials" when !layer.IsNoise => layer with { Partials = [.. words.List(word).SelectMany(ToPartials)] },
        "band" when layer.IsNoise => WithBand(layer, words.Next("the band")),
        "attack" => layer with { Attack = Math.Max(words.Seconds(word), 0.001) },
        "decay" => layer with { Decay = words.Seconds(word) },
        "sustain" => layer with { Sustain = words.Number(word) },
        "release" => layer with { Release = words.Seconds(word) },
        "track" => layer with { Track = words.Number(word) },
        "damp" => layer with { Damp = words.Number(word) },
        "bend" => layer with { Bend = words.Range(word, '>') },
        "glide" => layer with { Glide = words.Seconds(word) },
        "vibrato" => layer with { Vibrato = ToVibrato(words.List(word).First()) },
        "copies" => layer with { Copies = ToCopies(words.Range(word, ':')) },
        "body" => layer with { Body = [.. words.List(word).Select(entry => (Number(entry, 0, word), Number(entry, 1, word)))] },
        "bloom" => layer with { Bloom = words.Number(word) },
        "gain" => layer with { Gain = words.Number(word) },
        "pan" => layer with { Pan = words.Number(word) },
        "shift" => layer with { Shift = words.Number(word) },
        _ => null,
    };

    /// <summary>Refuses a layer that could not sound.</summary>
    public static Layer Check(Layer layer) => layer switch
    {
        { IsNoise: true, Band.Low: 0 } => throw new FormatException("A noise needs a band, like 'band 300-4000'."),
        { Decay: 0, Sustain: null or < 0 } => throw new FormatException("The layer needs a 'decay', or 'sustain 0' to be held."),
        _ => layer,
    };

    private static IEnumerable<Partial> ToPartials(string[] entry)
    {
        // Only the first value is split, so the minus sign of a gain does not make a range.
        if (entry[0].Split('-') is [var first, var last])
        {
            // The slope in dB for each doubling of the frequency: at -6, harmonic 1 gets 0 dB,
            // harmonic 2 gets -6 and harmonic 4 gets -12.
            var perOctave = Number(entry, 1, "partials");
            return Enumerable.Range(int.Parse(first, CultureInfo.InvariantCulture), int.Parse(last, CultureInfo.InvariantCulture))
                .Select(harmonic => new Partial(harmonic, perOctave * Math.Log2(harmonic)));
        }

        var gain = entry.Length > 1 ? Number(entry, 1, "partials") : 0;
        // Gain and fade may be left out and are then 0 dB and 1. The values 2.5, -12 and 0.5 give
        // a partial at 2.5 times the note's frequency, 12 dB down, with a fade of 0.5.
        return [new Partial(Number(entry, 0, "partials"), gain, entry.Length > 2 ? Number(entry, 2, "partials") : 1)];
    }

    private static Layer WithBand(Layer layer, string text)
    {
        var ends = text.Split('>').Select(end => ToBand(Words.ToRange(end, "band", '-'))).ToList();
        // Without a '>' there is one entry, which is both first and last, so the band stays where
        // it is.
        return layer with { Band = ends[0], BandAfterGlide = ends[^1] };
    }

    /// <summary>
    /// Low must be above 0 because Band.Towards divides by it and Check takes 0 to mean that no
    /// band was given. High stays below half the sample rate, the limit of what samples can
    /// represent.
    /// </summary>
    private static Band ToBand((double Low, double High) ends) =>
        ends.Low > 0 && ends.High > ends.Low && ends.High < Recording.Rate / 2
            ? new Band(ends.Low, ends.High)
            : throw new FormatException($"A band runs from a low to a high frequency, not from {ends.Low} to {ends.High}.");

    /// <summary>
    /// All three values are required. The delay is written in milliseconds and kept in seconds, so
    /// 300 becomes 0.3.
    /// </summary>
    private static (double Hertz, double Cents, double Delay) ToVibrato(string[] entry) =>
        (Number(entry, 0, "vibrato"), Number(entry, 1, "vibrato"), Number(entry, 2, "vibrato") / 1000);

    /// <summary>
    /// The limits are tested before the fraction is cut: 2.7 becomes 2 copies, while 0.9 and 16.5
    /// are refused.
    /// </summary>
    private static (int Count, double Cents) ToCopies((double Count, double Cents) values) =>
        values.Count is >= 1 and <= 16
            ? ((int)values.Count, values.Cents)
            : throw new FormatException("'copies' takes a count from 1 to 16 and how far they spread in cents, like 3:8.");

    /// <summary>
    /// The name serves the messages only; a missing value is reported with the entry put together
    /// again.
    /// </summary>
    private static double Number(string[] entry, int index, string name) =>
        index < entry.Length
            ? Words.ToNumber(entry[index], name)
            : throw new FormatException($"'{name}' lacks a value after '{string.Join(':', entry)}'.");
}
