/*
 * Finds the icon for a reward key by resolving it with RewardItem.Find and matching the result
 * from the top, by type first and then by sub-item. A key that resolves to nothing fits none of
 * those arms and is tried as a profile icon. What is not that either gives null, so callers must
 * expect it.
 */
namespace Brindlecourt;

/// <summary>The icons of what the player can be given.</summary>
public sealed partial class CommonSpriteProvider
{
    /// <summary>
    /// The null! only quiets the compiler: a field that is not filled yet comes out of
    /// GetRewardSprite as null.
    /// </summary>
    [FromTemplate] private Sprite _infiniteSupportItem1 = null!;
    [FromTemplate] private Sprite _infiniteSupportItem2 = null!;
    [FromTemplate] private Sprite _infiniteSupportItem3 = null!;
    [FromTemplate] private Sprite _coinSprite = null!;
    [FromTemplate] private Sprite _starSprite = null!;
    [FromTemplate] private Sprite _heartSprite = null!;
    [FromTemplate] private Sprite _infiniteHeartSprite = null!;

    /// <param name="itemKey">The key of a reward, or of a profile icon.</param>
    public Sprite? GetRewardSprite(string? itemKey) => RewardItem.Find(itemKey) switch
    {
        { Type: RewardItemType.Coin or RewardItemType.PaidCoin } => _coinSprite,
        { Type: RewardItemType.Star } => _starSprite,
        { Type: RewardItemType.Heart } => _heartSprite,
        { Type: RewardItemType.InfiniteHeart } => _infiniteHeartSprite,
        { Type: RewardItemType.SupportItem, SupportItem: var item } => GetSupportItemSprite(item),
        { Type: RewardItemType.InfiniteSupportItem, SupportItem: var item } => GetInfiniteSupportItemSprite(item),
        { SubItem: { } item } => GetSubItemSprite(item),
        _ => RewardUtility.IsProfileIcon(itemKey) ? ProfileIconProvider.Instance.GetProfileIcon(itemKey!) : null,
    };

    /// <summary>
    /// A further kind of support item needs its own arm here, or GetRewardSprite passes on the
    /// null.
    /// </summary>
    private Sprite? GetInfiniteSupportItemSprite(PuzzleSupportItemTypes supportItemType) => supportItemType switch
    {
        PuzzleSupportItemTypes.SupportItem1 => _infiniteSupportItem1,
        PuzzleSupportItemTypes.SupportItem2 => _infiniteSupportItem2,
        PuzzleSupportItemTypes.SupportItem3 => _infiniteSupportItem3,
        _ => null,
    };
}
