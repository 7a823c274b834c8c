namespace Brindlecourt.Players;

/// <summary>The careless player's own chance. The game seeds <see cref="Chance"/> anew for some of its draws, and the player would go in circles.</summary>
internal sealed class Dice(int seed)
{
#pragma warning disable RS0030 // seeded, and apart from the game's on purpose
    private readonly Random _random = new(seed);
#pragma warning restore RS0030

    public bool Percent(double percent) => _random.NextDouble() * 100 < percent;

    /// <summary>Both ends can come up.</summary>
    public int Between(int least, int most) => _random.Next(least, most + 1);

    public float Between(float least, float most) => float.Lerp(least, most, _random.NextSingle());

    /// <summary>As often between 1 and 10 as between 10 and 100.</summary>
    public float AnyScale(float least, float most) => MathF.Exp(Between(MathF.Log(least), MathF.Log(most)));

    public T OneOf<T>(params IReadOnlyList<T> choices) => choices[_random.Next(choices.Count)];

    public T Weighted<T>(IReadOnlyList<T> choices, Func<T, double> weight)
    {
        var rest = _random.NextDouble() * choices.Sum(weight);
        return choices.FirstOrDefault(choice => (rest -= weight(choice)) < 0, choices[^1]);
    }
}
