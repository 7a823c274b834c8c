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
        if (IsProfileIcon(itemKey))
        {
            UserDataAccessorManager.ProfileDataAccessor.AddProfileIcon(itemKey!);
        }
        else if (RewardItem.Find(itemKey) is { } item)
        {
            AddReward(item, count);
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

    public static bool HasTimeLimit(string? itemKey) => RewardItem.Find(itemKey) is { HasTimeLimit: true };

    public static bool IsProfileIcon(string? itemKey) => itemKey?.Contains(PROFILE_ICON_PREFIX, StringComparison.Ordinal) ?? false;

    private static string FormatDuration(int seconds)
    {
        var (hours, minutes) = (seconds / 3600, seconds % 3600 / 60);
        var hoursText = hours == 0 ? "" : $"{hours}{StringMasterData.Get("UI_TIME_HOUR")}";
        return hours != 0 && minutes == 0 ? hoursText : $"{hoursText}{minutes}{StringMasterData.Get("UI_TIME_MIN")}";
    }

    private static void AddReward(RewardItem item, int count)
    {
        switch (item.Type)
        {
            case RewardItemType.Coin: Wallet.Add(CurrencyType.ChargesCoin, count); break;
            case RewardItemType.PaidCoin: Wallet.AddChargesCoin(freeCoin: 0, paidCoin: count); break;
            case RewardItemType.Star: Wallet.Add(CurrencyType.StoryCostStar, count); break;
            case RewardItemType.Heart: UserDataAccessorManager.StaminaDataAccessor.RecoverPuzzleLife(count); break;
            case RewardItemType.InfiniteHeart: UserDataAccessorManager.StaminaDataAccessor.AddInfiniteModeDuration(count); break;
            case RewardItemType.SupportItem: Items.AddSupportItem(item.SupportItem, count); break;
            case RewardItemType.InfiniteSupportItem: Items.AddInfiniteSupportItem(item.SupportItem, count); break;
            case RewardItemType.SubItem: Items.AddSubItem(item.SubItem!.Value, count); break;
            default: throw new InvalidOperationException($"Nobody knows how to give {item.Key}.");
        }
    }
}
