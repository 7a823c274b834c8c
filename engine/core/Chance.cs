namespace Brindlecourt.Engine;

/// <summary>The game's one random generator. Tests and tools seed it.</summary>
public static class Chance
{
    private static Random _random = NewRandom(Environment.TickCount);

    public static void Seed(int seed) => _random = NewRandom(seed);

    /// <summary>A whole number from <paramref name="min"/> up to, but not including, <paramref name="maxExcluded"/>.</summary>
    public static int Range(int min, int maxExcluded) => maxExcluded <= min ? min : _random.Next(min, maxExcluded);

    /// <summary>A real number between both ends, which can come up themselves.</summary>
    public static float Range(float min, float max)
    {
        const int Steps = 1 << 24;
        return max <= min ? min : min + ((max - min) * (_random.Next(Steps + 1) / (float)Steps));
    }

#pragma warning disable RS0030 // the one place that makes the generator
    private static Random NewRandom(int seed) => new(seed);
#pragma warning restore RS0030
}
