/*
 * Converts a text to a value of a type known only at run time. Read goes from the special cases to
 * the general one and ends with the type's own Parse method. Bad texts are reported as
 * FormatException, because FieldReader.Guard catches just that and adds the place in the file.
 */
using System.Globalization;
using System.Numerics;
using System.Reflection;

namespace Brindlecourt.Engine;

/// <summary>Plain values as templates write them.</summary>
internal static class TemplateValue
{
    public static T Read<T>(string text) => (T)Read(text, typeof(T));

    /// <exception cref="FormatException">The text is no such value; the message says what would be one.</exception>
    public static object Read(string text, Type type)
    {
        // A float? is read as a float; boxed, it fits a field of either type.
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(string))
        {
            return text;
        }

        if (type == typeof(bool))
        {
            return bool.TryParse(text, out var isTrue) ? isTrue : throw new FormatException($"'{text}' is neither 'true' nor 'false'.");
        }

        if (type.IsEnum)
        {
            // Names must match in case as well.
            return Enum.TryParse(type, text, out var value)
                ? value
                : throw new FormatException($"'{text}' is no {type.Name}. Known are {string.Join(", ", Enum.GetNames(type))}.");
        }

        // bool is a primitive type too, which is why it is handled before this.
        if (type.IsPrimitive)
        {
            return ReadNumber(text, type);
        }

        if (type == typeof(Vector2))
        {
            var numbers = ReadNumbers(text);
            // One number serves for both axes: "5" gives (5, 5). An empty text gives no numbers
            // and is refused.
            return numbers.Length is 1 or 2
                ? new Vector2(numbers[0], numbers[^1])
                : throw new FormatException($"'{text}' is no pair of numbers such as '120 -40'.");
        }

        if (type == typeof(Sprite))
        {
            return Find(Pictures.Get, text);
        }

        if (type == typeof(Figure))
        {
            return Find(Pictures.GetFigure, text);
        }

        // Any type with a public static Parse(string) can be written in a template, without a case
        // of its own here.
        var parse = type.GetMethod("Parse", BindingFlags.Public | BindingFlags.Static, [typeof(string)])
            ?? throw new FormatException($"A {type.Name} cannot be written as a text.");
        // Without DoNotWrapExceptions a FormatException from Parse would arrive inside a
        // TargetInvocationException, and Guard would miss it.
        return parse.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [text], null)!;
    }

    /// <summary>Numbers with spaces between them.</summary>
    public static float[] ReadNumbers(string text) =>
        [.. text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(word => (float)ReadNumber(word, typeof(float)))];

    private static object ReadNumber(string text, Type type)
    {
        try
        {
            // The invariant culture reads "1.5" alike on every machine.
            return Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
        }
        catch (Exception exception) when (exception is FormatException or OverflowException)
        {
            // Both "1.5" for an int and "300" for a byte end here, the one by format and the other
            // by overflow.
            var kind = type == typeof(float) || type == typeof(double) ? "number" : "whole number in range";
            throw new FormatException($"'{text}' is no {kind}.", exception);
        }
    }

    private static T Find<T>(Func<string, T> find, string key)
    {
        try
        {
            return find(key);
        }
        catch (KeyNotFoundException exception)
        {
            throw new FormatException(exception.Message, exception);
        }
    }
}
