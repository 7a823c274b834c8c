namespace Brindlecourt;

/// <summary>
/// The words in which the game speaks of gifts. A reward is an item key and a count; the count of an "INFINITE_" item is in
/// seconds.
/// </summary>
public static class RewardUtility
{
    public const string PROFILE_ICON_PREFIX = "PROFILE_ICON_";

    private static CurrencyDataAccessor Wallet => UserDataAccessorManager.CurrencyDataAccessor;

    private static ItemPossessionNumDataAccessor Items => UserDataAccessorManager.ItemPossessionNumDataAccessor;

    /// <summary>An unknown key gives nothing: newer tables may name what this version does not have.</summary>
    public static void AddReward(string? itemKey, int count)
    {
        switch (itemKey)
        {
            case "STAR": Wallet.Add(CurrencyType.StoryCostStar, count); break;
            case "COIN": Wallet.Add(CurrencyType.ChargesCoin, count); break;
            case "PAID_COIN": Wallet.AddChargesCoin(freeCoin: 0, paidCoin: count); break;
            case "HEART": UserDataAccessorManager.StaminaDataAccessor.RecoverPuzzleLife(count); break;
            case "INFINITE_HEART": UserDataAccessorManager.StaminaDataAccessor.AddInfiniteModeDuration(count); break;
            case "SUPPORT_ITEM_MEDIUM_BOMB": Items.AddSupportItem(PuzzleSupportItemTypes.SupportItem1, count); break;
            case "SUPPORT_ITEM_ONE_COLOR_ERASER": Items.AddSupportItem(PuzzleSupportItemTypes.SupportItem2, count); break;
            case "SUPPORT_ITEM_LARGE_BOMB": Items.AddSupportItem(PuzzleSupportItemTypes.SupportItem3, count); break;
            case "INFINITE_SUPPORT_ITEM_MEDIUM_BOMB": Items.AddInfiniteSupportItem(PuzzleSupportItemTypes.SupportItem1, count); break;
            case "INFINITE_SUPPORT_ITEM_ONE_COLOR_ERASER": Items.AddInfiniteSupportItem(PuzzleSupportItemTypes.SupportItem2, count); break;
            case "INFINITE_SUPPORT_ITEM_LARGE_BOMB": Items.AddInfiniteSupportItem(PuzzleSupportItemTypes.SupportItem3, count); break;
            case "SUB_ITEM_ERASE_ONE_PIECE": Items.AddSubItem(PuzzleSubItemType.EraseOnePiece, count); break;
            case "SUB_ITEM_ERASE_CROSS_PIECES": Items.AddSubItem(PuzzleSubItemType.EraseCrossPieces, count); break;
            case "SUB_ITEM_SWAP_PIECE": Items.AddSubItem(PuzzleSubItemType.SwapPieces, count); break;
            case not null when IsProfileIcon(itemKey): UserDataAccessorManager.ProfileDataAccessor.AddProfileIcon(itemKey); break;
        }
    }

    /// <summary>A gift without a reason.</summary>
    public static Receipt AddRewards(IReadOnlyList<string> itemKeys, IReadOnlyList<int> itemCounts) => Gift.Grant(GiftReason.Unknown, itemKeys, itemCounts);

    /// <summary>The receipt counts bought coins and those that come with them as one.</summary>
    public static Receipt AddRewards(IapMasterInfo iapMaster)
    {
        Gift.Grant(GiftReason.Purchase, iapMaster.ItemIds, iapMaster.ItemCounts, () => Wallet.AddChargesCoin(iapMaster.FreeCoin, iapMaster.PaidCoin));
        return new Receipt(["COIN", .. iapMaster.ItemIds], [iapMaster.TotalCoin, .. iapMaster.ItemCounts]);
    }

    public static string GetRewardNameKey(string? itemKey) => "ITEM_NAME_" + itemKey;

    public static string GetRewardName(string? itemKey) => StringMasterData.Get(GetRewardNameKey(itemKey));

    public static string GetRewardName(string? itemKey, int count) =>
        GetRewardName(itemKey)
        + StringMasterData.Format("UI_REWARD_COUNT", GetRewardCountText(itemKey, count));

    /// <summary>What stands under a reward's icon.</summary>
    /// <param name="prefix">Before a number, but not before a time.</param>
    public static string GetRewardCountText(string? itemKey, int count, string prefix = "") =>
        HasTimeLimit(itemKey) ? FormatDuration(count)
        : IsProfileIcon(itemKey) ? ""
        : itemKey == "COIN" ? prefix + LocalizedText.NumberWithThousandSeparator(count)
        : $"{prefix}{count}";

    public static bool HasTimeLimit(string? itemKey) => itemKey is "INFINITE_HEART"
        or "INFINITE_SUPPORT_ITEM_MEDIUM_BOMB" or "INFINITE_SUPPORT_ITEM_ONE_COLOR_ERASER" or "INFINITE_SUPPORT_ITEM_LARGE_BOMB";

    public static bool IsProfileIcon(string? itemKey) => itemKey?.Contains(PROFILE_ICON_PREFIX, StringComparison.Ordinal) ?? false;

    private static string FormatDuration(int seconds)
    {
        var (hours, minutes) = (seconds / 3600, seconds % 3600 / 60);
        var hoursText = hours == 0 ? "" : $"{hours}{StringMasterData.Get("UI_TIME_HOUR")}";
        return hours != 0 && minutes == 0 ? hoursText : $"{hoursText}{minutes}{StringMasterData.Get("UI_TIME_MIN")}";
    }
}
