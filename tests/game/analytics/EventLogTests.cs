using System.Text.Json.Nodes;

namespace Brindlecourt.Tests;

public sealed class EventLogTests : IDisposable
{
    private readonly TestGame _game = new();

    public static TheoryData<Action<AnalyticsManager>, string> Events => new()
    {
        { to => to.SendStoryEvent("hall01", true, "a,b"), "read_story story_id='hall01' is_skipped=1 selected_options='a,b' used_stars=1 changed_room=0" },
        { to => to.SendRoomObjectEvent("hall", "rug", 2, true), "arranged_room room_id='hall' furniture_id='rug' select_items=2 is_first=1" },
        { to => to.SendPurchaseEvent(Basket), "purchase product_id='basket' yen=480 rewards=''" },
        { to => to.SendPurchaseBankEvent(Basket, 900), "purchase product_id='basket' yen=480 rewards=900" },
        { to => to.SendRankingEvent("7", 1, 2, -1, 4), "finish_ranking league_id=1 ranking_id='7' participation_num=4 rank=2 is_promotion=-1" },
        { to => to.SendExtraRankingEvent("7", 1, 2), "finish_extra_ranking ranking_id='7' participation_num=2 rank=1" },
    };

    public static TheoryData<Action<AnalyticsManager>, string?> Resources => new()
    {
        { to => to.SendReceiveResourceEvent(["PAID_COIN", "COIN", null, "HEART", "SUB_ITEM_SWAP_PIECE"], [9, 300, 9, 1, 2], "t"), "1,3,6|0,0,3|300,1,2||||t" },
        { to => to.SendReceiveResourceEvent(["COIN", "STAR"], [1], "t"), "||||||t" },
        { to => to.SendReceiveResourceEvent(Basket), "1,7|0,3|25,60||||purchase" },
        { to => to.SendReceiveResourceEvent(new IapMasterInfo { ItemIds = ["STAR"] }), null },
        { to => to.SendUseResourceEvent(PuzzleSupportItemTypes.SupportItem3, "t"), "|||5|2|1|t" },
        { to => to.SendUseResourceEvent(PuzzleSupportItemTypes.SupportItem1 | PuzzleSupportItemTypes.SupportItem2, "t"), null },
        { to => to.SendUseResourceEvent(PuzzleSubItemType.EraseCrossPieces, "t"), "|||6|2|1|t" },
        { to => to.SendResourceEvent("HEART", 5, "COIN", 900, "t"), "3|0|5|1|0|900|t" },
    };

    private static IapMasterInfo Basket => new()
    {
        ProductIdAndroid = "basket",
        Yen = 480,
        FreeCoin = 5,
        PaidCoin = 20,
        ItemIds = ["INFINITE_SUPPORT_ITEM_ONE_COLOR_ERASER"],
        ItemCounts = [60],
    };

    private static List<JsonNode> Written => TestMenu.Events.FindAll(static line => line["event"] is not null);

    private static List<JsonNode> Milestones => TestMenu.Events.FindAll(static line => line["attribution"] is not null);

    public void Dispose() => _game.Dispose();

    [Theory]
    [MemberData(nameof(Events), DisableDiscoveryEnumeration = true)]
    public void An_event_has_its_parameters_in_their_order(Action<AnalyticsManager> send, string expected)
    {
        Register();
        send(AnalyticsManager.Instance);
        var line = Assert.Single(Written);
        var parameters = line["parameters"]!.AsObject().Select(static pair => $"{pair.Key}={pair.Value!.ToJsonString().Replace('"', '\'')}");
        Assert.Equal(expected, $"{line["event"]} {string.Join(' ', parameters)}");
    }

    [Theory]
    [MemberData(nameof(Resources), DisableDiscoveryEnumeration = true)]
    public void Resources_are_listed_by_their_codes(Action<AnalyticsManager> send, string? expected)
    {
        Register();
        send(AnalyticsManager.Instance);
        var values = Written.SingleOrDefault()?["parameters"]!.AsObject().Select(static pair => pair.Value);
        Assert.Equal(expected, values is null ? null : string.Join('|', values));
    }

    [Fact]
    public void Events_are_written_from_the_registration_until_they_are_disabled_and_say_how_the_player_stands()
    {
        AnalyticsManager.Instance.SendRewardAdButtonEvent("before");
        Register();
        var items = UserDataAccessorManager.ItemPossessionNumDataAccessor;
        items.AddSupportItem(PuzzleSupportItemTypes.SupportItem3, 5);
        AnalyticsManager.Instance.SendRewardAdButtonEvent("first");
        UserDataAccessorManager.PuzzleDataAccessor.IncreaseCurrentStageNo(1);
        AnalyticsManager.Instance.SendRewardAdButtonEvent("second");
        AnalyticsManager.Instance.DisableAnalytics();
        AnalyticsManager.Instance.SendRewardAdButtonEvent("after");

        Assert.Equal(["first 1", "second 2"], Written.Select(static line => $"{line["parameters"]!["timing"]} {line["properties"]!["cur_stage"]}"));
        Assert.Equal("123456789", (string?)Written[0]["user_id"]);
        Assert.Equal("2026-12-01", (string?)Written[0]["properties"]!["install_date"]);
        Assert.EndsWith($",3:{items.GetSupportItemNum(PuzzleSupportItemTypes.SupportItem3)}", (string?)Written[0]["properties"]!["rest_support_items"]);
    }

    [Fact]
    public void The_installation_is_noted_once_whatever_becomes_of_the_save_file()
    {
        Register();
        Assert.Equal(FileSaveResult.Success, UserDataAccessorManager.SaveUserDataJson("{}"));
        _game.Restart();
        Assert.Equal("-1", (string?)Assert.Single(Milestones)["parameters"]!["game_user_id_2"]);
    }

    [Fact]
    public void Every_room_is_a_milestone_of_its_own_until_the_player_is_banned()
    {
        Register();
        var rooms = MasterDataAccessor.RoomMaster.InfoList;
        foreach (var room in rooms.Append(new RoomMasterInfo { RoomKey = "cellar" }))
        {
            EventTracker.Instance.SendRoomClearEvent(room);
        }

        TestMenu.Profile.AddBannedTypes("ranking");
        EventTracker.Instance.SendRoomClearEvent(rooms[0]);
        var tracked = Milestones[1..];
        Assert.Equal(rooms.Count, tracked.Count);
        Assert.Distinct(tracked.Select(static line => (string?)line["attribution"]));
        Assert.Equal("123456789", (string?)tracked[0]["parameters"]!["game_user_id"]);
    }

    private static void Register() => TestMenu.Profile.UpdateUserId(123456789, "password", "");
}
