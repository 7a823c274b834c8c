/*
 * Cuts one line at its spaces and hands out the words through a cursor that only moves forward, so
 * callers must ask in the order in which the words stand. The instance readers fetch a word with
 * Next and pass it to the static converters, which BarReader and PartReader also call on text they
 * have cut themselves. Text that does not fit ends in a FormatException, which ScoreReader turns
 * into a remark for the line.
 */
using System.Globalization;

namespace Brindlecourt.Sound;

/// <summary>Reads a line word by word: a name, then what belongs to it.</summary>
internal sealed class Words(string line)
{
    private readonly string[] _words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
    private int _next;

    public bool IsAtEnd => _next == _words.Length;

    public string Next(string meaning) =>
        IsAtEnd ? throw new FormatException($"The line ends where {meaning} should stand.") : _words[_next++];

    /// <summary>
    /// Runs lazily on the shared cursor: a word counts as read only once the caller has reached it,
    /// and a second pass finds nothing left.
    /// </summary>
    public IEnumerable<string> Rest()
    {
        while (!IsAtEnd)
        {
            yield return _words[_next++];
        }
    }

    public double Number(string name) => ToNumber(Next($"the number for '{name}'"), name);

    public double Positive(string name) => ToPositive(Next($"the number for '{name}'"), name);

    /// <summary>
    /// The line gives milliseconds, so "250" becomes 0.25. Zero is allowed.
    /// </summary>
    public double Seconds(string name)
    {
        var milliseconds = Number(name);
        return milliseconds >= 0
            ? milliseconds / 1000
            : throw new FormatException($"'{name}' is a time in milliseconds and cannot be negative.");
    }

    /// <summary>Reads two numbers like "12>0".</summary>
    public (double From, double To) Range(string name, char separator) =>
        ToRange(Next($"the values for '{name}'"), name, separator);

    /// <summary>Reads a list like "1:-3,2:-9", each entry split at its colons.</summary>
    public IEnumerable<string[]> List(string name) =>
        Next($"the list for '{name}'").Split(',').Select(entry => entry.Split(':'));

    public FormatException Unknown(string word) => new($"'{word}' is no word for this line.");

    public static (double From, double To) ToRange(string text, string name, char separator) =>
        text.Split(separator) is [var from, var to]
            ? (ToNumber(from, name), ToNumber(to, name))
            : throw new FormatException($"'{name}' takes two numbers with '{separator}' between them, not '{text}'.");

    public static double ToPositive(string text, string name) =>
        ToNumber(text, name) is > 0 and var number ? number : throw new FormatException($"'{name}' must be more than 0.");

    /// <summary>
    /// The invariant culture reads "1.5" alike on every machine. The check for finite numbers is
    /// needed because TryParse also accepts "NaN" and "Infinity".
    /// </summary>
    public static double ToNumber(string text, string name) =>
        double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && double.IsFinite(number)
            ? number
            : throw new FormatException($"'{name}' takes a number, not '{text}'.");
}
