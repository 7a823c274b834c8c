/*
 * Holds what the command line asks for and reads it. Parse begins with defaults and walks through
 * the arguments, collecting bare words as names and replacing the record at each option, so a
 * repeated option ends with its last value. An unknown option, a missing or unreadable value, or
 * the lack of any name gives null, upon which the program prints its usage.
 */
using System.Globalization;

namespace Brindlecourt.Preview;

/// <summary>What to take a picture of.</summary>
/// <param name="Interval">The seconds between two pictures of a board.</param>
/// <param name="Deeds">What the player does on it.</param>
/// <param name="Cell">The cell to look at from near; none for the whole screen.</param>
/// <param name="Window">The size of a window around the screen; none for the screen alone.</param>
internal sealed record Request(
    IReadOnlyList<string> Names, string? State, float Seconds, string Language, string File, float Interval, string Deeds, string? Cell,
    (int Width, int Height)? Window)
{
    private const float RestSeconds = 1f;

    public static Request? Parse(string[] arguments)
    {
        var names = new List<string>();
        // The record refers to the list itself, and each "with" copies only that reference, so
        // names found later still reach the record that is returned.
        var request = new Request(names, null, RestSeconds, "en", "preview.png", Interval: 0.1f, Deeds: "", Cell: null, Window: null);
        for (var i = 0; i < arguments.Length; i++)
        {
            // Null after the last argument, which makes the test of each option fail. Otherwise
            // the next argument is taken as it is, even with a dash in front: "--at -1" gives -1.
            var value = i + 1 < arguments.Length ? arguments[i + 1] : null;
            switch (arguments[i])
            {
                case var name when !name.StartsWith('-'):
                    names.Add(name);
                    // A name is one argument, so this skips the extra step at the end of the loop,
                    // which passes over an option's value.
                    continue;
                case "--state" when value is not null:
                    request = request with { State = value };
                    break;
                // The invariant culture reads "0.5" alike on machines with different number
                // formats.
                case "--at" when float.TryParse(value, CultureInfo.InvariantCulture, out var seconds):
                    request = request with { Seconds = seconds };
                    break;
                case "--every" when float.TryParse(value, CultureInfo.InvariantCulture, out var interval):
                    request = request with { Interval = interval };
                    break;
                case "--play" when value is not null:
                    request = request with { Deeds = value };
                    break;
                case "--near" when value is not null:
                    request = request with { Cell = value };
                    break;
                // "1366x768" gives (1366, 768). Anything but two whole numbers around a single x
                // falls to the default case.
                case "--window" when value?.Split('x') is [var first, var second] && int.TryParse(first, out var width) && int.TryParse(second, out var height):
                    request = request with { Window = (width, height) };
                    break;
                case "--language" when value is not null:
                    request = request with { Language = value };
                    break;
                case "-o" when value is not null:
                    request = request with { File = value };
                    break;
                default:
                    return null;
            }

            i++;
        }

        return names.Count > 0 ? request : null;
    }
}
