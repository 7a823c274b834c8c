using System.Text.Json.Nodes;

namespace Brindlecourt.Players;

/// <summary>The save file before and after one write. A program that is killed leaves one of the two.</summary>
/// <param name="before">The values by their keys.</param>
/// <param name="after">The same afterwards.</param>
/// <param name="now">On the server's clock.</param>
internal sealed class SaveWrite(JsonObject before, JsonObject after, int now)
{
    private const int FirstItems = 2;

    /// <summary>The game's clock counts whole seconds from the server's last answer.</summary>
    private const int ClockSlackSeconds = 3;

    private static readonly (string Reward, string Key, int First)[] Counted =
    [
        ("COIN", UserDataKey.CHARGES_COIN_FREE, 0),
        ("COIN", UserDataKey.CHARGES_COIN_PAID, 0),
        ("STAR", UserDataKey.STORY_COST_STAR, 0),
        ("SUPPORT_ITEM_MEDIUM_BOMB", UserDataKey.SUPPORT_ITEM_POSSESSION_NUM + PuzzleSupportItemTypes.SupportItem1, FirstItems),
        ("SUPPORT_ITEM_ONE_COLOR_ERASER", UserDataKey.SUPPORT_ITEM_POSSESSION_NUM + PuzzleSupportItemTypes.SupportItem2, FirstItems),
        ("SUPPORT_ITEM_LARGE_BOMB", UserDataKey.SUPPORT_ITEM_POSSESSION_NUM + PuzzleSupportItemTypes.SupportItem3, FirstItems),
        ("SUB_ITEM_ERASE_ONE_PIECE", UserDataKey.SUB_ITEM_POSSESSION_NUM + PuzzleSubItemType.EraseOnePiece, FirstItems),
        ("SUB_ITEM_ERASE_CROSS_PIECES", UserDataKey.SUB_ITEM_POSSESSION_NUM + PuzzleSubItemType.EraseCrossPieces, FirstItems),
        ("SUB_ITEM_SWAP_PIECE", UserDataKey.SUB_ITEM_POSSESSION_NUM + PuzzleSubItemType.SwapPieces, FirstItems),
    ];

    private static readonly (string Reward, string Key)[] Timed =
    [
        ("INFINITE_HEART", UserDataKey.INFINITE_HEART_TIME),
        ("INFINITE_SUPPORT_ITEM_MEDIUM_BOMB", UserDataKey.INFINITE_SUPPORT_ITEM + PuzzleSupportItemTypes.SupportItem1),
        ("INFINITE_SUPPORT_ITEM_ONE_COLOR_ERASER", UserDataKey.INFINITE_SUPPORT_ITEM + PuzzleSupportItemTypes.SupportItem2),
        ("INFINITE_SUPPORT_ITEM_LARGE_BOMB", UserDataKey.INFINITE_SUPPORT_ITEM + PuzzleSupportItemTypes.SupportItem3),
    ];

    public int Now => now;

    /// <summary>Names the opening of the window that was on top; empty for a write that had to wait for the disk.</summary>
    public string Window { get; init; } = "";

    /// <summary>What the player has more, or less; without the endless things.</summary>
    public Goods Change => Goods.Of(Counted.Select(thing => (thing.Reward, Gain(thing.Key, thing.First))));

    public IEnumerable<string> ChangedKeys =>
        before.Concat(after).Select(static pair => pair.Key).Distinct().Where(key => !JsonNode.DeepEquals(before[key], after[key]));

    /// <summary>A flag counts as 0 or 1.</summary>
    public (int Before, int After) Number(string key, int first = 0) => (NumberOf(before[key], first), NumberOf(after[key], first));

    public int Gain(string key, int first = 0) => Number(key, first).After - Number(key, first).Before;

    public (string Before, string After) Text(string key) => ((string?)before[key] ?? "", (string?)after[key] ?? "");

    /// <summary>What has come into a set that is saved with commas.</summary>
    public IEnumerable<string> Added(string key) =>
        Text(key).After.Split(',', StringSplitOptions.RemoveEmptyEntries).Except(Text(key).Before.Split(','));

    public int CountBefore(string reward) => Counted.Where(thing => thing.Reward == reward).Sum(thing => Number(thing.Key, thing.First).Before);

    /// <summary>Whether the player has got and given exactly this.</summary>
    public bool Amounts(Goods goods) => Counted.All(thing => Change.CountOf(thing.Reward) == goods.CountOf(thing.Reward))
        && Timed.All(thing => IsExtended(thing.Key, goods.CountOf(thing.Reward)));

    public override string ToString() =>
        string.Join(", ", ChangedKeys.Select(key => $"{key} {before[key]?.ToJsonString()} > {after[key]?.ToJsonString()}"));

    private static int NumberOf(JsonNode? node, int first) =>
        node is null ? first : node.AsValue().TryGetValue<bool>(out var flag) ? (flag ? 1 : 0) : (int)node;

    /// <summary>The time was added to the old end or to its own moment, which may lie long before a write that had to wait.</summary>
    private bool IsExtended(string key, int seconds)
    {
        var (oldEnd, end) = Number(key);
        return seconds == 0 ? end == oldEnd : end - seconds >= oldEnd && end - seconds <= Math.Max(oldEnd, now + ClockSlackSeconds);
    }
}
