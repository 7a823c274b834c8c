/*
 * Sorts the items, decides how many go in the first lane, and leaves the rest to the second. The
 * lanes shrink together as soon as the second is in use.
 */
namespace Brindlecourt;

/// <summary>The further items of a special sale in up to two lanes: coins first, then endless hearts, then the rest.</summary>
public sealed class SpecialSaleItemContainer : Behaviour
{
    private const float TwoLanesScale = 0.62f;

    [FromTemplate] private SceneObject _lanes = null!;
    [FromTemplate] private SceneObject _firstLane = null!;
    [FromTemplate] private SceneObject _secondLane = null!;
    [FromTemplate] private SpecialSaleItemIcon[] _firstLaneItems = [];
    [FromTemplate] private SpecialSaleItemIcon[] _secondLaneItems = [];

    public void UpdateItems(IReadOnlyList<string> itemKeys, IReadOnlyList<int> itemCounts)
    {
        // OrderBy is stable, so items of the same rank keep the order in which they came.
        var items = itemKeys.Zip(itemCounts, static (key, count) => (Key: key, Count: count))
            .OrderBy(static item => item.Key switch { "COIN" => 0, "INFINITE_HEART" => 1, _ => 2 })
            .ToList();
        var all = items.Count;
        // After the sort, a look at the first item tells whether there are coins. With coins, 3
        // items stay in one lane, 5 split into 1 and 4, and 7 into 3 and 4. Without coins, 4 stay
        // in one lane, 5 split into 2 and 3, and 8 into 3 and 5.
        var firstLaneCount = items is [("COIN", _), ..]
            ? all switch { < 4 => all, < 6 => 1, _ => all - 4 }
            : all switch { < 5 => all, < 7 => all - 3, _ => 3 };
        Fill(_firstLane, _firstLaneItems, items[..firstLaneCount]);
        Fill(_secondLane, _secondLaneItems, items[firstLaneCount..]);
        // Must follow both Fill calls, which switch the lanes on or off.
        _lanes.LocalScale = new Vector2(_secondLane.IsActiveItself ? TwoLanesScale : 1f);
    }

    private static void Fill(SceneObject lane, SpecialSaleItemIcon[] icons, List<(string Key, int Count)> items)
    {
        lane.SetActive(items.Count > 0);
        foreach (var (i, icon) in icons.Index())
        {
            icon.Object.SetActive(i < items.Count);
            if (i < items.Count)
            {
                icon.UpdateItem(items[i].Key, items[i].Count);
            }
        }
    }
}
