using System.Globalization;

namespace Brindlecourt.Engine;

/// <summary>
/// How curves are written. Keys are separated by commas, each is a time, a value and, if need be, a word for the way that leads
/// to it: "linear", "in" (slow at first), "out" (slow at last), "back" (a little too far, then settling) or "jump". Without a
/// word the curve is smooth and turns only at keys. Two numbers in place of the word are the slopes before and after the key.
/// </summary>
internal static class CurveText
{
    private static readonly Dictionary<string, Curve> Named = new()
    {
        [nameof(Curve.Linear)] = Curve.Linear,
        [nameof(Curve.InQuad)] = Curve.InQuad,
        [nameof(Curve.OutQuad)] = Curve.OutQuad,
        [nameof(Curve.InOutQuad)] = Curve.InOutQuad,
        [nameof(Curve.InCubic)] = Curve.InCubic,
        [nameof(Curve.OutCubic)] = Curve.OutCubic,
        [nameof(Curve.InOutCubic)] = Curve.InOutCubic,
        [nameof(Curve.InQuint)] = Curve.InQuint,
        [nameof(Curve.OutQuint)] = Curve.OutQuint,
        [nameof(Curve.InBack)] = Curve.InBack,
        [nameof(Curve.OutBack)] = Curve.OutBack,
        [nameof(Curve.ThereAndBack)] = Curve.ThereAndBack,
    };

    public static Curve Parse(string text)
    {
        text = text.Trim();
        if (Named.TryGetValue(text, out var named))
        {
            return named;
        }

        return text.Length > 0 && !char.IsLetter(text[0])
            ? ParseKeys(text, values: 1)[0]
            : throw new FormatException($"'{text}' is no curve. Name one ({string.Join(", ", Named.Keys)}) or write keys: '0 0, 1 1'.");
    }

    /// <summary>Reads keys that hold several values each, such as "0 10 20, 0.5 10 40", into one curve for each value.</summary>
    public static Curve[] ParseKeys(string text, int values)
    {
        var keys = text.Split(',').Select(key => ParseKey(key, values)).ToArray();
        return [.. Enumerable.Range(0, values).Select(index => Connect(keys, index))];
    }

    /// <param name="keys">Each with the word for the way that leads to it, or "".</param>
    public static Curve Connect(IEnumerable<(float Time, float Value, string Way)> keys) =>
        Connect([.. keys.Select(key => new Key([key.Time, key.Value], key.Way, HasSlopes: false))], 0);

    private static Key ParseKey(string text, int values)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var numbers = words.TakeWhile(word => !char.IsLetter(word[0])).Select(ParseNumber).ToArray();
        var way = words.Length > numbers.Length ? words[numbers.Length] : "";
        var hasSlopes = values == 1 && numbers.Length == 4 && way.Length == 0;
        if ((numbers.Length != values + 1 && !hasSlopes) || words.Length > numbers.Length + 1)
        {
            var form = string.Join(' ', Enumerable.Repeat("VALUE", values));
            throw new FormatException($"'{text.Trim()}' is no key. Write 'TIME {form}' and, if need be, a word for the way there.");
        }

        return new Key(numbers, way, hasSlopes);
    }

    private static float ParseNumber(string word) =>
        float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new FormatException($"'{word}' is no number.");

    private static Curve Connect(Key[] keys, int index)
    {
        var slopesIn = new float[keys.Length];
        var slopesOut = new float[keys.Length];
        for (var i = 0; i < keys.Length; i++)
        {
            var isInner = i > 0 && i < keys.Length - 1;
            slopesIn[i] = slopesOut[i] = isInner ? Smooth(Slope(keys, index, i), Slope(keys, index, i + 1)) : 0f;
        }

        for (var i = 0; i < keys.Length; i++)
        {
            if (keys[i].HasSlopes)
            {
                (slopesIn[i], slopesOut[i]) = (keys[i].Numbers[2], keys[i].Numbers[3]);
            }
            else if (i > 0 && keys[i].Way.Length > 0)
            {
                (slopesOut[i - 1], slopesIn[i]) = Slopes(keys[i].Way, Slope(keys, index, i));
            }
        }

        return new Curve(keys.Select((key, i) => new CurveKey(key.Numbers[0], key.Numbers[index + 1], slopesIn[i], slopesOut[i])));
    }

    private static (float Out, float In) Slopes(string way, float straight) => way switch
    {
        "linear" => (straight, straight),
        "in" => (0f, 2f * straight),
        "out" => (2f * straight, 0f),
        "back" => (4.7f * straight, 0f),
        "jump" => (float.PositiveInfinity, 0f),
        _ => throw new FormatException($"'{way}' is no way to a key. Known are linear, in, out, back and jump."),
    };

    /// <summary>The slope of the straight line that leads to a key.</summary>
    private static float Slope(Key[] keys, int index, int key)
    {
        var time = keys[key].Numbers[0] - keys[key - 1].Numbers[0];
        return time == 0f ? 0f : (keys[key].Numbers[index + 1] - keys[key - 1].Numbers[index + 1]) / time;
    }

    /// <summary>Steep enough to look round, never so steep that the curve would run past a key.</summary>
    private static float Smooth(float before, float after) => before * after <= 0f ? 0f : 2f * before * after / (before + after);

    private readonly record struct Key(float[] Numbers, string Way, bool HasSlopes);
}
