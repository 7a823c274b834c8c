using static Brindlecourt.PuzzleSubItemType;
using static Brindlecourt.PuzzleSupportItemTypes;
using static Brindlecourt.RewardItemType;

namespace Brindlecourt;

/// <summary>Something that the player can be given. Profile icons are not among it: each has a key of its own.</summary>
/// <param name="Key">In tables, saves, texts and on the server.</param>
/// <param name="SupportItem">0 for everything else.</param>
/// <param name="SubItem">None for everything else.</param>
/// <param name="ResourceCode">What analytics call it; (0, 0) for what they do not count.</param>
public sealed record RewardItem(
    string Key, RewardItemType Type, PuzzleSupportItemTypes SupportItem, PuzzleSubItemType? SubItem, (int Type, int Id) ResourceCode)
{
    public static readonly IReadOnlyList<RewardItem> All =
    [
        new("COIN", Coin, default, null, (1, 0)),
        new("PAID_COIN", PaidCoin, default, null, (0, 0)),
        new("STAR", Star, default, null, (2, 0)),
        new("HEART", Heart, default, null, (3, 0)),
        new("INFINITE_HEART", InfiniteHeart, default, null, (4, 0)),
        new("SUPPORT_ITEM_MEDIUM_BOMB", RewardItemType.SupportItem, SupportItem1, null, (5, 1)),
        new("SUPPORT_ITEM_LARGE_BOMB", RewardItemType.SupportItem, SupportItem3, null, (5, 2)),
        new("SUPPORT_ITEM_ONE_COLOR_ERASER", RewardItemType.SupportItem, SupportItem2, null, (5, 3)),
        new("INFINITE_SUPPORT_ITEM_MEDIUM_BOMB", InfiniteSupportItem, SupportItem1, null, (7, 1)),
        new("INFINITE_SUPPORT_ITEM_LARGE_BOMB", InfiniteSupportItem, SupportItem3, null, (7, 2)),
        new("INFINITE_SUPPORT_ITEM_ONE_COLOR_ERASER", InfiniteSupportItem, SupportItem2, null, (7, 3)),
        new("SUB_ITEM_ERASE_ONE_PIECE", RewardItemType.SubItem, default, EraseOnePiece, (6, 1)),
        new("SUB_ITEM_ERASE_CROSS_PIECES", RewardItemType.SubItem, default, EraseCrossPieces, (6, 2)),
        new("SUB_ITEM_SWAP_PIECE", RewardItemType.SubItem, default, SwapPieces, (6, 3)),
    ];

    /// <summary>Whether its count is in seconds.</summary>
    public bool HasTimeLimit => Type is InfiniteHeart or InfiniteSupportItem;

    /// <summary>None for a profile icon, and for what a newer table names.</summary>
    public static RewardItem? Find(string? key) => All.FirstOrDefault(item => item.Key == key);

    /// <summary>What the player takes along into a stage, one at a time.</summary>
    public static RewardItem? Find(PuzzleSupportItemTypes supportItem) =>
        All.FirstOrDefault(item => item.Type == RewardItemType.SupportItem && item.SupportItem == supportItem);

    public static RewardItem? Find(PuzzleSubItemType subItem) => All.FirstOrDefault(item => item.SubItem == subItem);
}

/// <summary>What becomes of an item when the player gets it.</summary>
public enum RewardItemType
{
    Coin,
    PaidCoin,
    Star,
    Heart,
    InfiniteHeart,
    SupportItem,
    InfiniteSupportItem,
    SubItem,
}
