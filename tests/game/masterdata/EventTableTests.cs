namespace Brindlecourt.Tests;

public class EventTableTests
{
    private static readonly SeasonEventRewardMasterData Levels = TestTables.Load<SeasonEventRewardMasterData>("""
        [{"id":"a","group_id":1,"level":1,"required_point":10}, {"id":"x","group_id":2,"level":7,"required_point":0},
         {"id":"b","group_id":1,"level":2,"required_point":100}, {"id":"c","group_id":1,"level":3,"required_point":300}]
        """);

    [Theory]
    [InlineData(9, 1, null, 0, "a")]
    [InlineData(10, 1, "a", 1, "b")]
    [InlineData(299, 1, "b", 2, "c")]
    [InlineData(300, 1, "c", 3, null)]
    [InlineData(300, 3, null, 0, null)]
    public void Points_lead_through_the_levels_of_a_season(int point, int group, string? current, int level, string? next)
    {
        Assert.Equal(current, Levels.FindCurrentLevel(point, group)?.Key);
        Assert.Equal(level, Levels.FindLevelFromPoint(point, group));
        Assert.Equal(next, Levels.FindNextLevel(point, group)?.Key);
    }

    [Fact]
    public void A_season_without_levels_has_no_list_of_them()
    {
        Assert.Null(Levels.FindRewards(3));
        Assert.Null(Levels.Find(level: 7, groupId: 1));
        Assert.Equal("x", Levels.Find(level: 7, groupId: 2)?.Key);
    }

    [Theory]
    [InlineData(PuzzleDifficultyType.Normal, 0, 10)]
    [InlineData(PuzzleDifficultyType.Normal, 2, 10)]
    [InlineData(PuzzleDifficultyType.Normal, 3, 5)]
    [InlineData(PuzzleDifficultyType.Normal, 8, 7)]    // the last row, not the highest count
    [InlineData(PuzzleDifficultyType.Hard, 0, 0)]
    [InlineData(PuzzleDifficultyType.Ultimate, 1, 40)]
    public void A_cleared_stage_earns_the_points_of_the_last_row_that_fits(PuzzleDifficultyType difficulty, int tried, int points)
    {
        var table = TestTables.Load<SeasonEventClearPointMasterData>("""
            [{"group_id":1,"_stage_type_":1,"try_count":0,"point":10}, {"group_id":1,"_stage_type_":1,"try_count":3,"point":5},
             {"group_id":1,"_stage_type_":1,"try_count":5,"point":6}, {"group_id":1,"_stage_type_":1,"try_count":4,"point":7},
             {"group_id":1,"_stage_type_":3,"try_count":1,"point":40}, {"group_id":2,"_stage_type_":1,"try_count":0,"point":99}]
            """);
        Assert.Equal(points, table.FindPoint(1, difficulty, tried));
    }

    [Theory]
    [InlineData(50, 49, false)]
    [InlineData(50, 50, true)]
    [InlineData(0, 50, false)]
    [InlineData(-1, 50, false)]
    public void A_treasure_has_its_price(int price, int surplus, bool isGiven) =>
        Assert.Equal(isGiven, new SeasonEventMasterInfo { RequiredBonusScore = price }.HasBonusTreasure(surplus));

    [Theory]
    [InlineData("fair", 1, 1, "first")]
    [InlineData("fair", 3, 1, "second")]
    [InlineData("fair", 3, 2, "other league")]
    [InlineData("fair", 4, 1, null)]
    [InlineData("fair", 0, 1, null)]
    [InlineData("Fair", 1, 1, null)]
    public void A_place_in_a_league_has_its_reward(string group, int rank, int league, string? reward)
    {
        var table = TestTables.Load<RankingEventRewardMasterData>("""
            [{"reward_id":"other league","reward_group_id":"fair","league_id":2,"rank_min":1,"rank_max":10},
             {"reward_id":"first","reward_group_id":"fair","league_id":1,"rank_min":1,"rank_max":1},
             {"reward_id":"second","reward_group_id":"fair","league_id":1,"rank_min":2,"rank_max":3}]
            """);
        Assert.Equal(reward, table.GetReward(group, rank, league)?.Key);
    }

    [Theory]
    [InlineData(2, "2")]
    [InlineData(RankingEventLeagueMasterInfo.NullLeagueId, "5")]
    public void An_unknown_league_is_the_first(int league, string found)
    {
        var table = TestTables.Load<RankingEventLeagueMasterData>("""[{"league_id":"5"}, {"league_id":"2"}]""");
        Assert.Equal(found, table.GetOrDefault(league)?.Key);
    }

    [Fact]
    public void A_login_bonus_without_rewards_lasts_no_day()
    {
        var table = TestTables.Load<TotalLoginBonusRewardMasterData>("""
            [{"reward_id":"1","bonus_id":"tray","day":3}, {"reward_id":"2","bonus_id":"tray","day":7},
             {"reward_id":"3","bonus_id":"tray","day":5}]
            """);
        Assert.Equal(7, table.GetMaxDay("tray"));
        Assert.Equal(0, table.GetMaxDay("Tray"));
    }
}
