namespace Brindlecourt.Tests;

public class MasterDataTests
{
    [Fact]
    public void Every_table_has_its_rows_and_an_example_on_the_page()
    {
        var page = File.ReadAllText(ProjectFiles.PathOf("content/tables/README.md"));
        var files = MasterDataAccessor.TableTypes.Where(static type => type != typeof(StringMasterData)).Select(static type => $"{type.Name}.json");
        Assert.All(files, file => Assert.True(File.Exists(ProjectFiles.PathOf($"content/tables/{file}")) && page.Contains($"// {file}"), file));
    }

    [Fact]
    public void Of_rows_with_the_same_key_the_first_answers_and_rows_without_one_never_do()
    {
        var table = TestTables.Load<TotalLoginBonusRewardMasterData>("""
            [{"day":1}, null, {"reward_id":"a","day":2}, {"reward_id":"a","day":3}, {"reward_id":null,"day":4}]
            """);
        Assert.Equal([1, 2, 3, 4], table.InfoList.Select(info => info.Day));
        Assert.Equal(2, table.GetInfo("a")?.Day);
        Assert.Same(table.GetInfo("a"), table.GetInfoByDictionary("a"));
        Assert.Null(table.GetInfo("A"));
        Assert.Null(table.GetInfo(null));
    }

    [Theory]
    [InlineData(999, null, null)]
    [InlineData(1000, "1", "low")]
    [InlineData(1500, "1", "high")]    // the earlier row; the higher priority
    [InlineData(1999, "1", "high")]
    [InlineData(2000, "2", "equal")]
    [InlineData(3000, null, null)]
    public void The_first_current_row_counts_but_for_bonuses_the_highest_priority(int now, string? sale, string? bonus)
    {
        var sales = TestTables.Load<SaleMasterData>("""
            [{"id":"1","started_at":1000,"finished_at":2000}, {"id":"2","started_at":1500,"finished_at":3000}]
            """);
        const string Bonuses = """
            [{"id":"low","priority":1,"started_at":1000,"finished_at":2500},
             {"id":"equal","priority":5,"started_at":2000,"finished_at":3000},
             {"id":"high","priority":5,"started_at":1500,"finished_at":2000}]
            """;
        Assert.Equal(sale, sales.GetCurrentSale(now)?.Key);
        Assert.Equal(bonus, TestTables.Load<DailyBonusMasterData>(Bonuses).GetCurrentBonus(now)?.Key);
        Assert.Equal(bonus, TestTables.Load<ComeBackBonusMasterData>(Bonuses).GetCurrentBonus(now)?.Key);
    }

    [Theory]
    [InlineData(500, "b")]    // begins as early as c, but stands before it
    [InlineData(1000, "a")]
    [InlineData(3000, null)]
    public void The_next_ranking_event_is_the_one_that_begins_first(int now, string? next)
    {
        var events = TestTables.Load<RankingEventMasterData>("""
            [{"event_id":"a","started_at":3000,"finished_at":4000}, {"event_id":"b","started_at":1000,"finished_at":2000},
             {"event_id":"c","started_at":1000,"finished_at":2000}, {"event_id":"never","started_at":900,"finished_at":100}]
            """);
        Assert.Equal(next, events.GetNextEvent(now)?.Key);
    }

    [Fact]
    public void A_group_has_its_rows_in_the_order_of_the_file()
    {
        var characters = TestTables.Load<RoomCharacterMasterData>("""
            [{"id":"2","room_key":"hall","character_key":"Rollo"}, {"id":"3","room_key":"attic","character_key":"Nell"},
             {"id":"1","room_key":"hall","character_key":"Tamblin"}]
            """);
        Assert.Equal(["2", "1"], characters.GetCharacters("hall").Select(info => info.Key));
        Assert.Equal(["1"], characters.GetPositions("Tamblin", "hall").Select(info => info.Key));
        Assert.Empty(characters.GetCharacters("Hall"));
        Assert.Same(characters.GetCharacters("Hall"), characters.GetCharacters("cellar"));
    }

    [Fact]
    public void Without_a_group_no_head_start_is_given()
    {
        var bonuses = TestTables.Load<ContinuousClearBonusMasterData>("""
            [{"id":"lost","clear_count":0}, {"id":"5","bonus_group_id":"tower","clear_count":5},
             {"id":"3","bonus_group_id":"tower","clear_count":3}]
            """);
        Assert.Empty(bonuses.GetActiveBonuses(null, 9));
        Assert.Equal(["3"], bonuses.GetActiveBonuses("tower", 4).Select(bonus => bonus.Key));
        Assert.Equal(["5", "3"], bonuses.GetActiveBonuses("tower", 5).Select(bonus => bonus.Key));
    }
}
