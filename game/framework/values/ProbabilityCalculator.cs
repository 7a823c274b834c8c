namespace Brindlecourt;

/// <summary>Draws by weight and by percentage.</summary>
public static class ProbabilityCalculator
{
    // Finer shares would not fit into a whole number.
    private const int MostDecimals = 7;

    /// <summary>Draws a key by its weight. The map must not be empty; ties go to the key that was added first.</summary>
    public static T DetermineFromDict<T>(IReadOnlyDictionary<T, float> targetDict)
    {
        var sum = 0f;
        foreach (var (_, weight) in targetDict)
        {
            sum += weight;
        }

        var rest = Chance.Range(0f, sum);
        foreach (var (key, weight) in targetDict)
        {
            rest -= weight;
            if (rest <= 0f)
            {
                return key;
            }
        }

        return targetDict.First().Key;
    }

    /// <summary>Draws by whole weights. When all are 0 the last one wins; without candidates nobody.</summary>
    public static T? DetermineByWeight<T>(IReadOnlyList<T> candidates, Func<T, int> weightOf)
        where T : class
    {
        var rest = Chance.Range(0, candidates.Sum(weightOf));
        return candidates.FirstOrDefault(candidate => (rest -= weightOf(candidate)) < 0) ?? candidates.LastOrDefault();
    }

    public static bool DetectFromPercent(int percent) => DetectFromPercent((float)percent);

    public static bool DetectFromPercent(float percent)
    {
        if (!(percent > 0f) || percent >= 100f)
        {
            return percent >= 100f;
        }

        // In decimals, or 12.3 percent would be a little less than 123 of 1000.
        var exact = (decimal)percent;
        var steps = (int)Math.Pow(10, Math.Min((int)exact.Scale, MostDecimals));
        return Chance.Range(0, 100 * steps) < (int)(exact * steps);
    }
}
