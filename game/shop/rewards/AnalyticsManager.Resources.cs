/*
 * Turns reward keys and counts into comma-joined columns and logs them as gains, spendings or
 * both. The overloads narrow down to SendReceiveAndUseResourceEvent, and a one-sided one fills the
 * other side with NoResources. ConvertResourceData translates the keys through RewardItem.Find, so
 * a key without a code there does not reach the log. Nothing is kept between calls; the caller
 * names the occasion, as Gift.Grant does with the timing it finds for its reason.
 */
namespace Brindlecourt;

/// <summary>What the player receives and uses. All of it is one event, whose timing says on what occasion.</summary>
public sealed partial class AnalyticsManager
{
    /// <summary>
    /// Sent by the IapMasterInfo overload below. Gift.Grant finds no timing for
    /// GiftReason.Purchase, so it logs nothing for that reason itself.
    /// </summary>
    public const string RESOURCE_EVENT_TIMING_PURCHASE = "purchase";
    public const string RESOURCE_EVENT_TIMING_PRESENT = "present";
    public const string RESOURCE_EVENT_TIMING_RANKING_INITIAL_GOAL = "ranking_goal";
    public const string RESOURCE_EVENT_TIMING_RANKING_REWARD = "ranking_reward";
    public const string RESOURCE_EVENT_TIMING_EXTRA_RANKING_REWARD = "extra_ranking_reward";
    public const string RESOURCE_EVENT_TIMING_STORY = "story";
    public const string RESOURCE_EVENT_TIMING_PUZZLE_PLAY = "puzzle_play";
    public const string RESOURCE_EVENT_TIMING_PUZZLE_CONTINUE = "puzzle_continue";
    public const string RESOURCE_EVENT_TIMING_PUZZLE_GIVE_UP = "puzzle_give_up";
    public const string RESOURCE_EVENT_TIMING_PUZZLE_KILL = "puzzle_killed";
    public const string RESOURCE_EVENT_TIMING_RECOVER_LIFE = "recover_life";
    public const string RESOURCE_EVENT_TIMING_VIDEO_AD = "video_ad";
    /// <summary>
    /// A timing like the others despite its name: Gift passes it for GiftReason.DailyBonus.
    /// </summary>
    public const string RESOURCE_EVENT_DAILY_BONUS = "daily_bonus";
    public const string RESOURCE_EVENT_TIMING_SINGLE_PURCHASE = "single_purchase";
    public const string RESOURCE_EVENT_TIMING_RECOVER_BALLOON_EVENT_LIFE = "recover_balloon_life";
    public const string RESOURCE_EVENT_TIMING_QUOTA_EVENT = "quota_event";
    public const string RESOURCE_EVENT_TIMING_SEASON_EVENT_TREASURE = "season_treasure";
    public const string RESOURCE_EVENT_TIMING_SEASON_EVENT_FREE = "season_free";
    public const string RESOURCE_EVENT_TIMING_SEASON_EVENT_PAID = "season_paid";

    /// <summary>
    /// Stands for the side on which nothing moved; its columns go out as empty strings.
    /// </summary>
    private static readonly ResourceInfo NoResources = new("", "", "");

    /// <summary>Keys without a code, such as those of profile icons, are left out. Lists of unequal length give nothing.</summary>
    public ResourceInfo ConvertResourceData(IEnumerable<string?> itemIds, IEnumerable<int> itemCounts)
    {
        // Copied to lists first, because a lazy sequence would otherwise be run once for the count
        // and again for the pairing.
        var (ids, counts) = (itemIds.ToList(), itemCounts.ToList());
        // Zip would stop at the shorter list and hide the mismatch. The caller's event still goes
        // out, with this side blank.
        if (ids.Count != counts.Count)
        {
            return NoResources;
        }

        // A key and its count are dropped together, so the columns stay aligned: with counts 5 and
        // 1, where only the first key has a code, the counts column is "5".
        var items = ids.Zip(counts, static (id, count) => (Code: FindResourceCode(id), Count: count))
            .Where(static item => item.Code != default)
            .ToList();
        // Joined from one list, so the nth entry of each column belongs to the same item. If no
        // item is left, all three are empty.
        return new ResourceInfo(
            string.Join(',', items.Select(static item => item.Code.Type)),
            string.Join(',', items.Select(static item => item.Code.Id)),
            string.Join(',', items.Select(static item => item.Count)));
    }

    public void SendReceiveResourceEvent(ResourceInfo receivedItems, string timing) =>
        SendReceiveAndUseResourceEvent(receivedItems, NoResources, timing);

    public void SendReceiveResourceEvent(string itemId, int count, string timing) => SendReceiveResourceEvent([itemId], [count], timing);

    public void SendReceiveResourceEvent(IEnumerable<string?> itemIds, IEnumerable<int> itemCounts, string timing) =>
        SendReceiveResourceEvent(ConvertResourceData(itemIds, itemCounts), timing);

    /// <summary>
    /// The coins go in front of the items, so two items make three entries. Lists of unequal length
    /// send no event at all, where the general overload would send blank columns and lose the coins
    /// too.
    /// </summary>
    public void SendReceiveResourceEvent(IapMasterInfo iapMaster)
    {
        if (iapMaster.ItemIds.Count == iapMaster.ItemCounts.Count)
        {
            SendReceiveResourceEvent(["COIN", .. iapMaster.ItemIds], [iapMaster.TotalCoin, .. iapMaster.ItemCounts], RESOURCE_EVENT_TIMING_PURCHASE);
        }
    }

    public void SendUseResourceEvent(ResourceInfo usedItems, string timing) => SendReceiveAndUseResourceEvent(NoResources, usedItems, timing);

    public void SendUseResourceEvent(string itemId, int itemCount, string timing) =>
        SendUseResourceEvent(ConvertResourceData([itemId], [itemCount]), timing);

    public void SendUseResourceEvent(PuzzleSupportItemTypes supportItem, string timing) => SendUseOfOne(timing, RewardItem.Find(supportItem)?.Key);

    public void SendUseResourceEvent(PuzzleSubItemType subItem, string timing) => SendUseOfOne(timing, RewardItem.Find(subItem)?.Key);

    /// <summary>
    /// Each side is converted on its own, so a mismatch in one blanks only that one.
    /// </summary>
    public void SendResourceEvent(
        IEnumerable<string?> receivedItemIds,
        IEnumerable<int> receivedItemCounts,
        IEnumerable<string?> usedItemIds,
        IEnumerable<int> usedItemCounts,
        string timing) =>
        SendReceiveAndUseResourceEvent(
            ConvertResourceData(receivedItemIds, receivedItemCounts), ConvertResourceData(usedItemIds, usedItemCounts), timing);

    public void SendResourceEvent(string receivedItemId, int receivedItemCount, string usedItemId, int usedItemCount, string timing) =>
        SendResourceEvent([receivedItemId], [receivedItemCount], [usedItemId], [usedItemCount], timing);

    public void SendReceiveAndUseResourceEvent(ResourceInfo receivedItems, ResourceInfo usedItems, string timing) =>
        SendEvent("received_resources",
        [
            new("received_resource_type", receivedItems.types),
            new("received_resource_id", receivedItems.ids),
            new("received_resource_num", receivedItems.counts),
            new("used_resource_type", usedItems.types),
            new("used_resource_id", usedItems.ids),
            new("used_resource_num", usedItems.counts),
            new("timing", timing),
        ]);

    /// <summary>
    /// An unknown or null key gives (0, 0), which ConvertResourceData takes as having no code.
    /// </summary>
    private static (int Type, int Id) FindResourceCode(string? itemId) => RewardItem.Find(itemId)?.ResourceCode ?? default;

    /// <summary>
    /// A null id means that RewardItem.Find knew no such item, and then no event is sent.
    /// </summary>
    private void SendUseOfOne(string timing, string? itemId)
    {
        if (itemId is not null)
        {
            SendUseResourceEvent(itemId, 1, timing);
        }
    }

    /// <summary>Three lists in the same order, with commas between their entries.</summary>
    public sealed record ResourceInfo(string types, string ids, string counts);
}
