/*
 * Gives callers typed methods that fix an event's name and the names and order of its parameters.
 * All of them end in SendEvent, the purchases by way of SendPurchase, so an event goes no further
 * until the cloud services are initialised and the player is registered. Nothing is returned, so a
 * caller can't tell that an event was dropped.
 */
namespace Brindlecourt;

/// <summary>The events with parameters of their own. Tools that read the log rely on their names and order, also the odd ones.</summary>
public sealed partial class AnalyticsManager
{
    /// <param name="index">The look that was chosen.</param>
    /// <param name="placed">Whether a story has just brought the object.</param>
    public void SendRoomObjectEvent(string roomKey, string roomObjectName, int index, bool placed) =>
        SendEvent("arranged_room", [new("room_id", roomKey), new("furniture_id", roomObjectName), new("select_items", index), new("is_first", placed)]);

    /// <summary>
    /// Shares its event name with SendPurchaseEvent's bank variant; the rewards entry is still
    /// sent, so that both carry the same three parameters.
    /// </summary>
    public void SendPurchaseEvent(IapMasterInfo iapMaster) => SendPurchase(iapMaster, new("rewards", ""));

    /// <summary>
    /// Here the rewards are the number of coins, where the plain purchase sends text under the same
    /// name.
    /// </summary>
    public void SendPurchaseBankEvent(IapMasterInfo iapMaster, int coin) => SendPurchase(iapMaster, new("rewards", coin));

    public void SendConfigEvent(bool se, bool bgm, bool notification, bool vibration, bool powerSaving) =>
        SendEvent("config",
        [
            new("se", se),
            new("bgm", bgm),
            new("notification", notification),
            new("vibration", vibration),
            new("powerSaving", powerSaving),
        ]);

    /// <summary>
    /// The arguments come in another order than the logged parameters, and four of them are plain
    /// integers, so a swap would compile unnoticed. With league 3, order 5, change 1 and 50 joined,
    /// the log gets league_id 3, participation_num 50, rank 5 and is_promotion 1.
    /// </summary>
    public void SendRankingEvent(string eventId, int leagueId, int order, int leagueChange, int joinCount) =>
        SendEvent("finish_ranking",
        [
            new("league_id", leagueId),
            new("ranking_id", eventId),
            new("participation_num", joinCount),
            new("rank", order),
            new("is_promotion", leagueChange),
        ]);

    public void SendExtraRankingEvent(string eventId, int order, int joinCount) =>
        SendEvent("finish_extra_ranking", [new("ranking_id", eventId), new("participation_num", joinCount), new("rank", order)]);

    public void SendRewardAdEvent(string timing, bool cancelled) =>
        SendEvent("reward_ad", [new("timing", timing), new("cancelled", cancelled)]);

    public void SendRewardAdButtonEvent(string timing) => SendEvent("reward_ad_button", [new("timing", timing)]);

    public void SendQuotaEventProgressEvent(string eventId, int goalType, int step) =>
        SendEvent("quota_event", [new("event_id", eventId), new("goal_type", goalType), new("step", step)]);

    public void SendAppTrackingRequestEvent(int status) => SendEvent("att_event", [new("status", status)]);

    public void SendSeasonEventLevelup(string eventId, int level, int score, bool hasGoldTicket) =>
        SendEvent("season_event_lv_up", [new("event_id", eventId), new("level", level), new("score", score), new("gold_ticket", hasGoldTicket)]);

    public void SendSeasonEventPurchaseGoldTicket(string eventId, int level, int score) =>
        SendEvent("purchase_gold_ticket", [new("event_id", eventId), new("level", level), new("score", score)]);

    /// <summary>
    /// Keeps the two purchase events alike, with the rewards last. A missing product id is sent as
    /// empty text instead of null.
    /// </summary>
    private void SendPurchase(IapMasterInfo iapMaster, EventParameter rewards) =>
        SendEvent("purchase", [new("product_id", iapMaster.ProductId ?? ""), new("yen", iapMaster.Yen), rewards]);
}
