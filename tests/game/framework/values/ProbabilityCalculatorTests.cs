namespace Brindlecourt.Tests;

public class ProbabilityCalculatorTests
{
    private const int Draws = 100_000;

    public ProbabilityCalculatorTests() => Chance.Seed(7);

    [Fact]
    public void Keys_are_drawn_by_their_weight()
    {
        var weights = new Dictionary<char, float> { ['A'] = 1f, ['B'] = 0f, ['C'] = 3f };
        var drawn = Enumerable.Range(0, Draws).CountBy(_ => ProbabilityCalculator.DetermineFromDict(weights)).ToDictionary();

        Assert.False(drawn.ContainsKey('B'));
        Assert.InRange(drawn['A'], Draws * 0.24, Draws * 0.26);
    }

    [Theory]
    [InlineData(-5f, 0f, 0f)]
    [InlineData(0f, 0f, 0f)]
    [InlineData(float.NaN, 0f, 0f)]
    [InlineData(0.5f, 0.004f, 0.006f)]
    [InlineData(12.5f, 0.12f, 0.13f)]
    [InlineData(30f, 0.29f, 0.31f)]
    [InlineData(99.999999f, 0.999f, 1f)]
    [InlineData(100f, 1f, 1f)]
    [InlineData(1e30f, 1f, 1f)]
    public void A_percentage_is_met_that_often(float percent, float least, float most)
    {
        var met = Enumerable.Range(0, Draws).Count(_ => ProbabilityCalculator.DetectFromPercent(percent));
        Assert.InRange(met / (float)Draws, least, most);
    }
}
