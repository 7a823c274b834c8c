namespace Brindlecourt;

/// <summary>Draws by weight.</summary>
public static class ProbabilityCalculator
{
    public static T DetermineFromDict<T>(Dictionary<T, float> targetDict)
        where T : notnull
    {
        var rest = Chance.Range(0f, targetDict.Values.Sum());
        foreach (var (key, weight) in targetDict)
        {
            rest -= weight;
            if (rest <= 0f)
            {
                return key;
            }
        }

        return targetDict.Keys.First();
    }
}
