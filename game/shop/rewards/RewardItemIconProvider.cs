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

    public RewardItemIcon Find(string? itemKey) => itemKey switch
    {
        "STAR" => _star,
        "COIN" => _coin,
        "HEART" => _heart,
        "INFINITE_HEART" => _infiniteHeart,
        "SUB_ITEM_ERASE_ONE_PIECE" or "SUB_ITEM_ERASE_CROSS_PIECES" or "SUB_ITEM_SWAP_PIECE" => _subItem,
        "SUPPORT_ITEM_MEDIUM_BOMB" or "SUPPORT_ITEM_ONE_COLOR_ERASER" or "SUPPORT_ITEM_LARGE_BOMB" => _supportItem,
        _ when RewardUtility.HasTimeLimit(itemKey) => _infiniteSupportItem,
        _ when RewardUtility.IsProfileIcon(itemKey) => _profileIcon,
        _ => null,
    } ?? _default;
}
