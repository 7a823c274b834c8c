namespace Brindlecourt;

/// <summary>The icon to copy for each kind of reward.</summary>
public sealed class RewardItemIconProvider : Behaviour
{
    [FromTemplate] private RewardItemIcon _default = null!;
    [FromTemplate] private RewardItemIcon? _coin;
    [FromTemplate] private RewardItemIcon? _star;
    [FromTemplate] private RewardItemIcon? _heart;
    [FromTemplate] private RewardItemIcon? _infiniteHeart;
    [FromTemplate] private RewardItemIcon? _subItem;
    [FromTemplate] private RewardItemIcon? _supportItem;
    [FromTemplate] private RewardItemIcon? _infiniteSupportItem;
    [FromTemplate] private RewardItemIcon? _profileIcon;

    public RewardItemIcon Find(string? itemKey) => RewardItem.Find(itemKey)?.Type switch
    {
        RewardItemType.Coin => _coin,
        RewardItemType.Star => _star,
        RewardItemType.Heart => _heart,
        RewardItemType.InfiniteHeart => _infiniteHeart,
        RewardItemType.SupportItem => _supportItem,
        RewardItemType.InfiniteSupportItem => _infiniteSupportItem,
        RewardItemType.SubItem => _subItem,
        null when RewardUtility.IsProfileIcon(itemKey) => _profileIcon,
        _ => null,
    } ?? _default;
}
