/*
 * Turns a text of comma-separated keys into a function from time to value, kept with the time of
 * the last key. Parse chooses the reading by T: numbers, pairs and colours are evaluated from one
 * curve per component, and any other type goes to ParseSteps, which holds a value until the next
 * key takes over.
 */
using System.Numerics;
using System.Text.RegularExpressions;

namespace Brindlecourt.Engine;

/// <summary>How a value changes in an animation.</summary>
/// <param name="Seconds">The time of the last key.</param>
internal sealed partial record Course<T>(float Seconds, Func<float, T> At)
{
    /// <summary>
    /// Reads keys like those of a <see cref="Curve"/>. A pair of numbers may be written as one, a colour as "#RRGGBB". Whatever
    /// is neither number nor colour changes in steps.
    /// </summary>
    public static Course<T> Parse(string keys)
    {
        // The compiler knows no conversion from Course<float> to Course<T>, so the result passes
        // through object and is cast back at the end.
        object course;
        if (typeof(T) == typeof(float))
        {
            var curve = CurveText.ParseKeys(keys, values: 1)[0];
            course = new Course<float>(curve.Length, curve.Evaluate);
        }
        else if (typeof(T) == typeof(Vector2))
        {
            // With a single curve, curves[0] and curves[^1] are the same one, so "0 1, 1 2" scales
            // both axes alike.
            var curves = CurveText.ParseKeys(keys, IsSingle(keys) ? 1 : 2);
            course = new Course<Vector2>(curves[0].Length, time => new Vector2(curves[0].Evaluate(time), curves[^1].Evaluate(time)));
        }
        else if (typeof(T) == typeof(Color))
        {
            var numbers = ColorPattern().Replace(keys, color => Color.Parse(color.Value) is var (r, g, b, a) ? $"{r} {g} {b} {a}" : "");
            var parts = CurveText.ParseKeys(numbers, values: 4);
            course = new Course<Color>(parts[0].Length, time => new Color(
                parts[0].Evaluate(time), parts[1].Evaluate(time), parts[2].Evaluate(time), parts[3].Evaluate(time)));
        }
        else
        {
            return ParseSteps(keys);
        }

        return (Course<T>)course;
    }

    /// <summary>
    /// Only the first key decides. "0 1.5" has two words that don't begin with a letter, a time and
    /// one value, while "0 1 2" has three and so holds a pair.
    /// </summary>
    private static bool IsSingle(string keys) =>
        keys.Split(',')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries).Count(word => !char.IsLetter(word[0])) == 2;

    private static Course<T> ParseSteps(string keys)
    {
        var steps = keys.Split(',').Select(ParseStep).ToArray();
        return new Course<T>(steps[^1].Time, time =>
        {
            // Before the time of the first key, its value already holds.
            var value = steps[0].Value;
            foreach (var step in steps)
            {
                // The last match in the order of the text wins, so keys must be written in rising
                // time. For "0 a, 1 b", time 0.5 gives a and time 1 gives b.
                value = step.Time <= time ? step.Value : value;
            }

            return value;
        });
    }

    /// <summary>
    /// Splits at the first space only, so a value may itself contain spaces.
    /// </summary>
    private static (float Time, T Value) ParseStep(string key) => key.Trim().Split(' ', 2) is [var time, var value]
        ? (TemplateValue.Read<float>(time), TemplateValue.Read<T>(value.Trim()))
        : throw new FormatException($"'{key.Trim()}' is no key. Write 'TIME VALUE'.");

    /// <summary>
    /// Takes letters beyond F as well, so a mistyped "#12G456" reaches Color.Parse whole instead of
    /// being cut at the G.
    /// </summary>
    [GeneratedRegex("#[0-9A-Za-z]+")]
    private static partial Regex ColorPattern();
}
