namespace Brindlecourt.Engine;

/// <summary>
/// A value over time: the way in which a tween gets from 0 to 1, or any other course that a template draws. Before its first
/// key and after its last one it stays as it is there.
/// </summary>
public sealed class Curve
{
    public static readonly Curve Linear = new([new(0f, 0f, 1f, 1f), new(1f, 1f, 1f, 1f)]);
    public static readonly Curve InQuad = In(2);
    public static readonly Curve OutQuad = Out(2);
    public static readonly Curve InOutQuad = InOut(2);
    public static readonly Curve InCubic = In(3);
    public static readonly Curve OutCubic = Out(3);
    public static readonly Curve InOutCubic = InOut(3);
    public static readonly Curve InQuint = In(5);
    public static readonly Curve OutQuint = Out(5);

    /// <summary>Draws back a little before it goes.</summary>
    public static readonly Curve InBack = new([new(0f, 0f, 0f, 0f), new(1f, 1f, 4.7f, 0f)]);

    /// <summary>Goes a little too far and settles.</summary>
    public static readonly Curve OutBack = new([new(0f, 0f, 0f, 4.7f), new(1f, 1f, 0f, 0f)]);

    /// <summary>Ends where it began.</summary>
    public static readonly Curve ThereAndBack = new([new(0f, 0f, 0f, 0f), new(0.5f, 1f, 0f, 0f), new(1f, 0f, 0f, 0f)]);

    private readonly CurveKey[] _keys;

    /// <param name="keys">At least one, in the order of their times.</param>
    public Curve(IEnumerable<CurveKey> keys)
    {
        _keys = [.. keys];
        for (var i = 1; i < _keys.Length; i++)
        {
            if (_keys[i].Time < _keys[i - 1].Time)
            {
                throw new FormatException($"The key at {_keys[i].Time} follows one at {_keys[i - 1].Time}. Put them in order.");
            }
        }
    }

    /// <summary>The time of the last key.</summary>
    public float Length => _keys[^1].Time;

    /// <summary>
    /// Reads the name of a common curve ("OutBack") or keys ("0 0, 0.2 1.1 out, 0.3 1"); see <see cref="CurveText"/>.
    /// </summary>
    public static Curve Parse(string text) => CurveText.Parse(text);

    public float Evaluate(float time)
    {
        // Written so that "not a number" ends at the first key.
        if (!(time > _keys[0].Time))
        {
            return _keys[0].Value;
        }

        for (var i = 1; i < _keys.Length; i++)
        {
            if (time < _keys[i].Time)
            {
                return Between(in _keys[i - 1], in _keys[i], time);
            }
        }

        return _keys[^1].Value;
    }

    private static float Between(in CurveKey from, in CurveKey to, float time)
    {
        if (float.IsInfinity(from.SlopeOut))
        {
            return from.Value;
        }

        var length = to.Time - from.Time;
        var t = (time - from.Time) / length;
        var rest = 1f - t;
        return (rest * rest * (((1f + (2f * t)) * from.Value) + (t * length * from.SlopeOut)))
            + (t * t * (((1f + (2f * rest)) * to.Value) - (rest * length * to.SlopeIn)));
    }

    private static Curve In(int power) => Sample(t => MathF.Pow(t, power), t => power * MathF.Pow(t, power - 1));

    private static Curve Out(int power) => Sample(t => 1f - MathF.Pow(1f - t, power), t => power * MathF.Pow(1f - t, power - 1));

    private static Curve InOut(int power) => Sample(
        t => t < 0.5f ? MathF.Pow(2f * t, power) / 2f : 1f - (MathF.Pow(2f - (2f * t), power) / 2f),
        t => power * MathF.Pow(t < 0.5f ? 2f * t : 2f - (2f * t), power - 1));

    private static Curve Sample(Func<float, float> value, Func<float, float> slope)
    {
        const int Steps = 8;
        return new Curve(Enumerable.Range(0, Steps + 1).Select(step => step / (float)Steps)
            .Select(time => new CurveKey(time, value(time), slope(time), slope(time))));
    }
}
