/*
 * Converts between note names, frequencies and pitch numbers. Parse and Name work with an octave,
 * TryParseClass without one, and Parse relies on it for the letter and its sign.
 */
using System.Globalization;

namespace Brindlecourt.Sound;

/// <summary>Pitches count semitones: C4 is 60, and a fraction lies between two keys.</summary>
public static class Pitch
{
    public const double C4 = 60;

    /// <summary>
    /// The index is the semitone above C, so each black key has one spelling here, though Parse
    /// reads others too.
    /// </summary>
    private static readonly string[] _names = ["C", "C#", "D", "Eb", "E", "F", "F#", "G", "G#", "A", "Bb", "B"];

    public static double Frequency(double pitch) => 440 * Math.Pow(2, (pitch - 69) / 12);

    /// <summary>
    /// Needs a pitch of 0 or more. 61 gives index 1 and octave 5 - 1, so C#4.
    /// </summary>
    public static string Name(int pitch) => _names[pitch % 12] + ((pitch / 12) - 1).ToString(CultureInfo.InvariantCulture);

    /// <summary>Reads "F#4", "Eb5" or "98hz".</summary>
    public static double Parse(string text)
    {
        if (text.EndsWith("hz", StringComparison.Ordinal)
            && double.TryParse(text.AsSpan(0, text.Length - 2), CultureInfo.InvariantCulture, out var hertz) && hertz > 0)
        {
            // The inverse of Frequency: 220 Hz is one octave below 440, so 69 - 12 = 57.
            return 69 + (12 * Math.Log2(hertz / 440));
        }

        // F#4 is 6 + 12 * 5 = 66.
        return text is [.. var name, >= '0' and <= '9' and var octave] && TryParseClass(name, out var pitchClass)
            ? pitchClass + (12 * (octave - '0' + 1))
            : throw new FormatException($"'{text}' is no note. Write one like G4, F#5, Eb3 or 98hz.");
    }

    /// <summary>Reads a note without its octave, from 0 for C to 11 for B.</summary>
    public static bool TryParseClass(string text, out int pitchClass)
    {
        // The blanks stand for the black keys, so the place of a letter is its semitone: F is at
        // 5.
        pitchClass = text.Length is 1 or 2 ? "C D EF G A B".IndexOf(text[0]) : -1;
        if (pitchClass < 0 || text is " " or [_, not ('#' or 'b')])
        {
            return false;
        }

        var sharp = text.Length == 1 ? 0 : text[1] == '#' ? 1 : -1;
        // Adding 12 keeps Cb from going negative: it becomes 11, and B# becomes 0.
        pitchClass = (pitchClass + sharp + 12) % 12;
        return true;
    }
}
