using System.Globalization;
using System.Text.Json;
using static Brindlecourt.MasterDataAccessor;
using static Brindlecourt.UserDataKey;

namespace Brindlecourt.Players;

// Why a player gains or gives something: the mark that it leaves in the save file, and what the tables promise for it.
internal sealed partial class Audit
{
    private readonly Dictionary<string, Goods> _presents = ReadPresents();

    /// <summary>Of a season that had ended when its ticket was used.</summary>
    private readonly HashSet<string> _prepaidLevels = [];

    /// <summary>The last one, for its window may still be open when the file has forgotten it.</summary>
    private (SeasonEventMasterInfo? Master, int Points) _season;
    private int _plays;

    private static int Const(string key) => MasterDataAccessor.ConstMasterData.GetConstInt(key, 0);

    private static Goods Coins(int count) => Goods.Of(("COIN", count));

    private static string DayOf(int unixTime) => DateUtility.FromUnixTime(unixTime).ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);

    private static Dictionary<string, Goods> ReadPresents()
    {
        var text = File.ReadAllText(Path.Combine(Resources.FullPath(ServedFiles.Folder), "operator.json"));
        using var orders = JsonDocument.Parse(text, new() { CommentHandling = JsonCommentHandling.Skip });
        return orders.RootElement.GetProperty("presents").EnumerateArray().ToDictionary(
            static present => $"{present.GetProperty("id")}",
            static present => Goods.Of(($"{present.GetProperty("type")}", present.GetProperty("number").GetInt32())));
    }

    private static void Require(bool isTrue, SaveWrite write, string fault)
    {
        if (!isTrue)
        {
            throw new PlayerFailure($"{fault}\nThe write: {write}");
        }
    }

    private static IEnumerable<Entry> FindStories(SaveWrite write)
    {
        foreach (var story in StoryConditionMaster.InfoList)
        {
            if (write.Number(StoryProgressData.GetSaveKey(story.StoryKey)) is var (before, after) && after != before)
            {
                Require(after == before + 1
                    && after <= Math.Max(1, story.TotalSteps), write, $"{story.StoryKey} does not go on by one of its steps.");
                yield return new("story step", $"{story.StoryKey} {after}", Goods.Of(("STAR", -story.Costs[0])));
            }
        }

        foreach (var reward in StoryRewardMaster.InfoList
            .Where(reward => write.Gain(StoryRewardData.GetSaveKey(reward.RoomKey, reward.Progress)) > 0))
        {
            yield return new("room's present", $"{reward.RoomKey} {reward.Progress}", Goods.Of(reward.ItemIds, reward.ItemCounts));
        }
    }

    private static IEnumerable<Entry> FindEvents(SaveWrite write)
    {
        if (write.Gain(QUOTA_EVENT_SCORE) > 0)
        {
            var (order, (before, after)) =
                (MasterDataAccessor.QuotaEventMasterData.GetInfo(write.Text(QUOTA_EVENT_CURRENT_KEY).After)!, write.Number(QUOTA_EVENT_SCORE));
            foreach (var reward in QuotaEventUtil.GetLadder(order).Where(reward => before < reward.GoalCount && reward.GoalCount <= after))
            {
                yield return new("order book", $"{order.EventKey} {reward.GoalCount}", Goods.Of(reward.ItemIds, reward.ItemCounts));
            }
        }

        var (flight, height) = (write.Text(BALLOON_EVENT_CURRENT_ID).After, write.Number(BALLOON_EVENT_RECEIVED_REWARD));
        foreach (var reward in MasterDataAccessor.BalloonEventRewardMasterData.FindRewardGroup(flight)
            .Where(reward => height.Before < reward.Stage && reward.Stage <= height.After))
        {
            yield return new("balloon's present", reward.Key, Goods.Of(reward.ItemIds, reward.ItemCounts));
        }

        foreach (var fair in MasterDataAccessor.RankingEventMasterData.InfoList)
        {
            var gain = write.Gain($"{RANKING_REWARD_RECEIVED}_{fair.EventKey}");
            if (gain == 1)
            {
                yield return new("fair's first goal", fair.EventKey, Goods.Of(("INFINITE_HEART", fair.InfiniteHeartSec)));
            }
            else if (gain == 2)
            {
                var prize = MasterDataAccessor.RankingEventRewardMasterData.GetReward(
                    fair.RewardGroupId, write.Number(RANKING_EVENT_RANK).Before, write.Number(RANKING_EVENT_LEAGUE_ID).Before);
                yield return new("fair's prize", fair.EventKey, Goods.Of(prize?.ItemIds ?? [], prize?.ItemCounts ?? []));
            }
        }

        foreach (var contest in MasterDataAccessor.ExtraRankingMasterData.InfoList
            .Where(contest => write.Gain($"{EXTRA_RANKING_REWARD_RECEIVED}_{contest.EventKey}") > 0))
        {
            // The saved rank stays when the player has dropped off the list.
            int[] ranks = [write.Number(EXTRA_RANKING_EVENT_RANK).Before, int.MaxValue];
            var prizes = ranks.Select(rank => MasterDataAccessor.ExtraRankingRewardMasterData.GetReward(contest.RewardGroupId, rank))
                .OfType<ExtraRankingRewardMasterInfo>();
            yield return new("Five-Feather Prize", contest.EventKey, prizes.Select(static prize => Goods.Of(prize.ItemIds, prize.ItemCounts)));
        }
    }

    /// <summary>What coins buy, and what a stage uses up.</summary>
    private IEnumerable<Entry> FindSpending(SaveWrite write)
    {
        var change = write.Change;
        if (write.Number(PUZZLE_LIFE_HEART) is { Before: > 0, After: 0 } && change.CountOf("COIN") < 0)
        {
            yield return new("hearts bought", write.Window, Coins(-Const("recover_cost_coin")));
        }
        else if (write.Number(BALLOON_EVENT_LIFE) is { Before: 0, After: > 0 and var lives } && change.CountOf("COIN") < 0)
        {
            yield return new("biscuits bought", write.Window, Coins(-lives * Const("balloon_event_life_recover_cost")));
        }
        else if (change.CountOf("COIN") < 0
            && MasterDataAccessor.ItemProductMasterData.InfoList.FirstOrDefault(item => change.CountOf(item.ItemId) > 0) is { } item)
        {
            yield return new("item bought", write.Window, Coins(-item.CoinPrice) + Goods.Of((item.ItemId, item.Count)));
        }
        else if (_continueCosts is [var cost, ..] && (change.CountOf("COIN") < 0 || write.Added(VIDEO_REWARD_HISTORY_AT_PUZZLE_RETRY).Any()))
        {
            _continueCosts.RemoveAt(0);
            yield return change.CountOf("COIN") < 0 ? new("continue bought", write.Window, Coins(-cost)) : new("continue for a film", "", Goods.None);
        }
        else if (change.ToList() is [(var key, var count)] && key.Contains("_ITEM_", StringComparison.Ordinal) && write.ChangedKeys.Count() == 1)
        {
            if (count < 0 && write.Number(PUZZLE_LIFE_PENALTY_DATA).Before != 0)
            {
                yield return key.StartsWith("SUB", StringComparison.Ordinal)
                    ? new("tool used", "", Goods.Of((key, -1)))
                    : new("taken along", $"{key} in play {_plays}", Goods.Of((key, -1)));
            }
            else if (write.CountBefore(key) == 0 && IsLessonOfItem(write.Number(CURRENT_PUZZLE_STAGE_NO).After))
            {
                yield return new("lesson's gift", "", Goods.Of((key, 1)));
            }
        }

        static bool IsLessonOfItem(int stageNo) =>
            Enum.GetValues<PuzzleSubItemType>().Select(PuzzleTutorialUtility.GetUsableSubItemStageNo)
                .Concat(Enum.GetValues<PuzzleSupportItemTypes>().Select(PuzzleTutorialUtility.GetUsableSupportItemStageNo)).Contains(stageNo);
    }

    private IEnumerable<Entry> FindEntries(SaveWrite write) =>
        [.. FindStages(write), .. FindSpending(write), .. FindStories(write), .. FindBonuses(write), .. FindEvents(write), .. FindSeason(write),
            .. FindOrders(write)];

    private IEnumerable<Entry> FindStages(SaveWrite write)
    {
        _plays += write.Number(PUZZLE_LIFE_PENALTY_DATA) is { Before: 0, After: not 0 } ? 1 : 0;
        if (write.Gain(PUZZLE_LIFE_HEART) > 0 || (write.Gain(BALLOON_EVENT_LIFE, 3) < 0 && !write.ChangedKeys.Contains(BALLOON_EVENT_CURRENT_ID)))
        {
            yield return new("life lost", $"in play {_plays}", Goods.None);
        }

        var (before, after) = write.Number(CURRENT_PUZZLE_STAGE_NO, 1);
        var isBalloon = write.Gain(BALLOON_EVENT_CONTINUOUS_CLEAR_COUNT) > 0;
        var isExtra = before > PuzzleStageSettingCache.MaxStage && write.Number(PUZZLE_TRIED_NUM) is { Before: > 0, After: 0 }
            && write.Change.CountOf("COIN") > 0;
        if (after == before && !isBalloon && !isExtra)
        {
            Require(write.Gain(BANK_STORED_COIN_AMOUNT) <= 0, write, "The tin fills without a clear.");
            yield break;
        }

        Require(_clears.Count > 0 && after - before is 0 or 1, write, "The player has moved on by other than the stage that was cleared.");
        var coins = _clears[0].Coins;
        _clears.RemoveAt(0);
        Require(_paid.Add($"life lost in play {_plays}"), write, "A play has cost a life and counts as cleared, or has paid before.");
        var isTinOpen = !isBalloon && write.Number(BANK_STATE).Before == (int)ScheduledDataAccessorBase.ScheduleState.Opening;
        var tin = write.Number(BANK_STORED_COIN_AMOUNT);
        Require(tin.After == Math.Min(tin.Before + (isTinOpen ? coins * Const("bank_add_rate") : 0), Const("bank_max_amount")), write,
            "The tin has not got its share of a clear.");
        yield return new(
            isBalloon ? "balloon stage cleared" : isExtra ? "extra stage cleared" : "stage cleared",
            $"in play {_plays}",
            Goods.Of(("COIN", coins), ("STAR", after - before)));
    }

    private IEnumerable<Entry> FindBonuses(SaveWrite write)
    {
        var (tray, day) = (write.Text(LOGIN_BONUS_CURRENT_KEY).After, DayOf(write.Number(LOGIN_BONUS_RECEIVED_TIME).After));
        if (write.Gain(LOGIN_BONUS_RECEIVED_TIME) > 0)
        {
            var cards = MasterDataAccessor.ContinuousLoginBonusRewardMasterData.GetRewards(tray)
                .Where(card => card.Count == write.Number(LOGIN_BONUS_CONTINUOUS_COUNT).After);
            yield return new("tray's card", day, cards.Select(static card => Goods.Of(card.ItemIds, card.ItemCounts)));
        }

        if (write.Gain(LOGIN_BONUS_TOTAL_COUNT) > 0)
        {
            var parcel = MasterDataAccessor.TotalLoginBonusRewardMasterData.GetReward(tray, write.Number(LOGIN_BONUS_TOTAL_COUNT).After);
            yield return new("tray's bar", day, Goods.Of(parcel?.ItemIds ?? [], parcel?.ItemCounts ?? []));
        }

        if (write.Gain(DAILY_BONUS_RECEIVED_TIME) > 0)
        {
            Require(write.Gain(DAILY_BONUS_RECEIVED_TIME) >= Const("daily_bonus_interval_sec"), write, "The Cake Wheel pays again too soon.");
            var slice = MasterDataAccessor.DailyBonusItemMasterData.GetInfo(write.Text(DAILY_BONUS_RECEIVED_ITEMS).After)!;
            yield return new("Cake Wheel", "", Goods.Of(slice.ItemIds, slice.ItemCounts));
        }

        if (write.Gain(COME_BACK_BONUS_RECEIVED_TIME) > 0)
        {
            var gifts = MasterDataAccessor.ComeBackBonusMasterData.GetCurrentBonus(write.Now)!.BonusItems
                .Select(static id => MasterDataAccessor.ComeBackBonusItemMasterData.GetInfo(id)!);
            yield return new("welcome back", DayOf(write.Number(COME_BACK_BONUS_RECEIVED_TIME).After),
                Goods.Of(gifts.Select(static gift => (gift.ItemId, gift.ItemCount))));
        }

        foreach (var id in write.Added(PRESENT_RECEIVE_HISTORY))
        {
            yield return new("parcel", id, _presents[id]);
        }

        foreach (var stageNo in write.Added(AB_TEST_RECEIVED_INITIAL_LIFE_BONUS))
        {
            yield return new("newcomer's hearts", stageNo,
                Goods.Of(("INFINITE_HEART", write.Text(AB_TEST_GROUP_ID).After == "welcome_long" ? 7200 : 1800)));
        }
    }

    private IEnumerable<Entry> FindSeason(SaveWrite write)
    {
        if (MasterDataAccessor.SeasonEventMasterData.GetInfo(write.Text(SEASON_EVENT_CURRENT_KEY).Before) is { } running)
        {
            _season = (running, write.Number(SEASON_EVENT_SCORE).Before);
        }

        var hasChanged = write.ChangedKeys.Contains(SEASON_EVENT_CURRENT_KEY);
        var (ticket, reservation) = (Math.Sign(write.Gain(SEASON_EVENT_GOLD_TICKET)), Math.Sign(write.Gain(SEASON_EVENT_GOLD_TICKET_RESERVATION)));
        var bought = write.Added(PURCHASE_GRANTED_ORDERS).Count(id => _orders[id].ProductId.Contains("gold_ticket", StringComparison.Ordinal));
        Require(
            hasChanged ? (write.Number(SEASON_EVENT_GOLD_TICKET).After != 0) == (reservation < 0) : ticket + Math.Max(reservation, 0) == bought,
            write,
            "A Golden Bookmark comes from nowhere, or is lost.");
        if (hasChanged || _season.Master is not { } season)
        {
            yield break;
        }

        foreach (var row in MasterDataAccessor.SeasonEventRewardMasterData.FindRewards(season.RewardGroupId)!)
        {
            var name = $"{season.EventKey} {row.Level}";
            if (write.Added(SEASON_EVENT_RECEIVED_FREE_ITEMS).Contains($"{row.Level}"))
            {
                yield return new("almanac's page", name, Goods.Of(row.FreeItemIds, row.FreeItemCounts));
            }

            if (reservation < 0 && row.RequiredPoint <= _season.Points && _prepaidLevels.Add(name))
            {
                yield return new("ended almanac's golden page", name, Goods.Of(row.PaidItemIds, row.PaidItemCounts));
            }
            else if (write.Added(SEASON_EVENT_RECEIVED_PAID_ITEMS).Contains($"{row.Level}") && !_prepaidLevels.Contains(name))
            {
                yield return new("almanac's golden page", name, Goods.Of(row.PaidItemIds, row.PaidItemCounts));
            }
        }

        if (write.Gain(SEASON_EVENT_SCORE) < 0)
        {
            Require(write.Gain(SEASON_EVENT_SCORE) == -season.RequiredBonusScore, write, "Stamps are lost.");
            yield return new("almanac's treasure", "",
                MasterDataAccessor.SeasonEventBonusTreasureMasterData.FindRewards(season.BonusGroupId)
                    .Select(static treasure => Goods.Of((treasure.ItemId, treasure.ItemCount))));
        }
    }

    private IEnumerable<Entry> FindOrders(SaveWrite write)
    {
        foreach (var id in write.Added(PURCHASE_GRANTED_ORDERS))
        {
            var order = _orders[id];
            var product = MasterDataAccessor.IapMasterData.ByProductId(order.ProductId)!;
            order.IsGranted = true;
            _tally.Count("Bought", product.IapId);
            if (IapMasterInfo.IsBank(product.IapId))
            {
                // A save that has never heard of the order cannot know what was in the tin.
                var least = Math.Max(write.Number(BANK_STORED_COIN_AMOUNT).Before, Const("bank_min_receivable"));
                yield return new("order", order.Sheet, Coins(write.Number(BANK_PURCHASED_COIN_AMOUNT).Before == 0 ? least : order.CoinsInTin));
            }
            else if (MasterDataAccessor.SpecialSaleMasterData.InfoList.FirstOrDefault(sale => sale.IapId == product.IapId) is { } sale)
            {
                yield return new("order", order.Sheet,
                    Goods.Of(SpecialSaleDataAccessor.GetSaleItems(sale).Select(static item => (item.ItemId, item.ItemCount))));
            }
            else
            {
                yield return new("order", order.Sheet, Coins(product.TotalCoin) + Goods.Of(product.ItemIds, product.ItemCounts));
            }
        }
    }
}
