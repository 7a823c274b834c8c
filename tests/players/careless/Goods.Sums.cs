namespace Brindlecourt.Players;

// Goods as the tables promise them. What is spent counts below zero.
internal sealed partial class Goods
{
    public static Goods None => [];

    public static Goods operator +(Goods some, Goods more) => Of(some.Concat(more).Select(static thing => (thing.Key, thing.Value)));

    public static Goods Of(IEnumerable<string> keys, IEnumerable<int> counts) => Of(keys.Zip(counts));

    /// <summary>Without portraits and single hearts, which have an upper limit and need not add up.</summary>
    public static Goods Of(params IEnumerable<(string Key, int Count)> things)
    {
        var goods = new Goods();
        var sums = things.Where(static thing => thing.Key != "HEART" && !RewardUtility.IsProfileIcon(thing.Key))
            .AggregateBy(static thing => thing.Key == "PAID_COIN" ? "COIN" : thing.Key, 0, static (sum, thing) => sum + thing.Count);
        foreach (var (key, count) in sums.Where(static sum => sum.Value != 0))
        {
            goods[key] = count;
        }

        return goods;
    }

    public int CountOf(string key) => this.GetValueOrDefault(key);
}
