namespace Brindlecourt.Sound;

/// <summary>
/// The room in which the band plays: delay lines that feed each other, each duller than the one before.
/// Nothing in it moves, so that a loop closes.
/// </summary>
internal sealed class Room
{
    private const double BeforeFirstEcho = 0.014;

    private static readonly int[] _lengths =
        [1153, 1283, 1399, 1523, 1663, 1811, 1973, 2153, 2341, 2551, 2777, 3023, 3299, 3583, 3889, 4201];

    private readonly Delay[] _lines;
    private readonly float[] _keeps;
    private readonly float[] _dulled;
    private readonly float _strength;
    private readonly float _brightness = (float)(1 - Math.Exp(-Math.Tau * 4200 / Recording.Rate));

    /// <param name="strength">Such that the echo of a steady sound is 4 dB softer than the sound.</param>
    private Room(double seconds, double size, double strength)
    {
        _strength = (float)strength;
        _lines = [.. _lengths.Select(length => new Delay((int)(length * size)))];
        _keeps = [.. _lengths.Select(length => (float)Decibel.FallPerStep(seconds * Recording.Rate / (length * size)))];
        _dulled = new float[_lines.Length];
    }

    /// <summary>The hall that music plays in.</summary>
    public static Room ForMusic() => new(1.3, 1, 0.2);

    /// <summary>A chamber that is quiet again before the next effect.</summary>
    public static Room ForEffects() => new(0.7, 0.7, 0.24);

    /// <summary>Replaces the sound by its echo.</summary>
    public void Echo(Recording recording)
    {
        Prepare(recording.Left);
        Prepare(recording.Right);
        for (var i = 0; i < recording.Length; i++)
        {
            (recording.Left[i], recording.Right[i]) = Next(recording.Left[i], recording.Right[i]);
        }
    }

    private static void Prepare(float[] channel)
    {
        var low = Filter.HighPass(200);
        var high = Filter.LowPass(6500);
        var wait = new Delay((int)(BeforeFirstEcho * Recording.Rate));
        Delay[] smears = [new Delay(211), new Delay(337), new Delay(547)];
        for (var i = 0; i < channel.Length; i++)
        {
            var sample = wait.Oldest;
            wait.Put((float)high.Next(low.Next(channel[i])));
            foreach (var smear in smears)
            {
                sample = smear.AllPass(sample);
            }

            channel[i] = sample;
        }
    }

    private (float Left, float Right) Next(float left, float right)
    {
        var sum = 0f;
        for (var i = 0; i < _lines.Length; i++)
        {
            _dulled[i] += _brightness * ((_lines[i].Oldest * _keeps[i]) - _dulled[i]);
            sum += _dulled[i];
        }

        var shared = sum * 2 / _lines.Length;
        var (echoLeft, echoRight) = (0f, 0f);
        for (var i = 0; i < _lines.Length; i += 2)
        {
            // Every other pair is turned over, or the lines would add up to a hum.
            var sign = i % 4 == 0 ? 1 : -1;
            echoLeft += sign * _dulled[i];
            echoRight += sign * _dulled[i + 1];
            _lines[i].Put(_dulled[i] - shared + (sign * left));
            _lines[i + 1].Put(_dulled[i + 1] - shared + (sign * right));
        }

        return (echoLeft * _strength, echoRight * _strength);
    }
}
