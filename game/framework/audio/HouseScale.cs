namespace Brindlecourt;

/// <summary>G, A, B, D and E: all effects keep to these notes, and all music has them.</summary>
public static class HouseScale
{
    private static readonly int[] _semitonesAboveG = [0, 2, 4, 7, 9, 12];

    /// <summary>The nearest pitch at which a G sounds as one of the five notes.</summary>
    public static float Tune(float pitch)
    {
        if (pitch <= 0f)
        {
            return pitch;
        }

        var asked = 12f * MathF.Log2(pitch);
        var octave = 12f * MathF.Floor(asked / 12f);
        var nearest = octave;
        foreach (var semitones in _semitonesAboveG)
        {
            nearest = MathF.Abs(octave + semitones - asked) < MathF.Abs(nearest - asked) ? octave + semitones : nearest;
        }

        return MathF.Pow(2f, nearest / 12f);
    }
}
