namespace Brindlecourt.Players;

/// <summary>So much of each thing, by the keys of rewards. What is spent counts below zero.</summary>
internal sealed class Goods
{
    private readonly SortedDictionary<string, int> _counts = [];

    public Goods(params IEnumerable<(string Key, int Count)> things)
    {
        // Portraits and single hearts have an upper limit, so their counts need not add up.
        foreach (var (key, count) in things.Where(static thing => thing.Key != "HEART" && !RewardUtility.IsProfileIcon(thing.Key)))
        {
            var kind = key == "PAID_COIN" ? "COIN" : key;
            _counts[kind] = this[kind] + count;
        }
    }

    public Goods(IEnumerable<string> keys, IEnumerable<int> counts)
        : this(keys.Zip(counts))
    {
    }

    public static Goods None { get; } = new();

    public IEnumerable<(string Key, int Count)> Things => _counts.Where(static pair => pair.Value != 0).Select(static pair => (pair.Key, pair.Value));

    public int this[string key] => _counts.GetValueOrDefault(key);

    public static Goods operator +(Goods some, Goods more) => new(some.Things.Concat(more.Things));

    public override string ToString() => string.Join(", ", Things.Select(static thing => $"{thing.Count:+0;-0} {thing.Key}").DefaultIfEmpty("nothing"));
}
