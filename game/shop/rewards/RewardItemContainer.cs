namespace Brindlecourt;

/// <summary>Rewards in up to three rows: the coins alone on top, all else below them.</summary>
public sealed class RewardItemContainer : Behaviour
{
    private const int MostItemsInOneRow = 4;

    [FromTemplate] private RewardItemIconProvider _iconProvider = null!;
    [FromTemplate] private SceneObject _itemRoot1 = null!;
    [FromTemplate] private SceneObject _itemRoot2 = null!;
    [FromTemplate] private SceneObject _itemRoot3 = null!;

    /// <summary>What comes twice is shown once, and bought coins are coins like any other.</summary>
    public void CreateItems(IReadOnlyList<string> itemKeys, IReadOnlyList<int> itemCounts)
    {
        var items = itemKeys.Zip(itemCounts, static (key, count) => (Key: key == "PAID_COIN" ? "COIN" : key, Count: count))
            .GroupBy(static item => item.Key, static (key, same) => (Key: key, Count: same.Sum(static item => item.Count)))
            .ToList();
        var rest = items.FindAll(static item => item.Key != "COIN");
        var lastRowCount = 0;
        if (rest.Count > MostItemsInOneRow)
        {
            lastRowCount = rest.Count / 2;
            rest.Reverse();
        }

        Fill(_itemRoot1, items.FindAll(static item => item.Key == "COIN"));
        Fill(_itemRoot2, rest[lastRowCount..]);
        Fill(_itemRoot3, rest[..lastRowCount]);
    }

    private void Fill(SceneObject root, List<(string Key, int Count)> items)
    {
        root.SetActive(items.Count > 0);
        foreach (var (key, count) in items)
        {
            _iconProvider.Find(key).Object.Copy(root).Get<RewardItemIcon>()!.UpdateItem(key, count, hideSingleItemCount: false);
        }
    }
}
