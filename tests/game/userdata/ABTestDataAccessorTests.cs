namespace Brindlecourt.Tests;

public sealed class ABTestDataAccessorTests : IDisposable
{
    private readonly TestTables _tables = new();
    private readonly TestSave _save = new();

    private static ABTestDataAccessor Trials => UserDataAccessorManager.ABTestDataAccessor;

    public void Dispose()
    {
        _save.Dispose();
        _tables.Dispose();
    }

    [Theory]
    [InlineData(100, 7, "odd")]
    [InlineData(100, 8, "even")]
    [InlineData(150, 8, "late")] // the last one that matches
    [InlineData(99, 7, "")]
    [InlineData(200, 7, "")]
    [InlineData(100, -1, "")]
    public void New_players_join_a_trial_by_their_id_and_time(int time, int userId, string trial)
    {
        TestTables.BuildIn("ABTestMasterData.bytes", """
            [{"id":"odd","registered_from":100,"registered_to":200,"group_count":2,"user_id_group":2},
             {"id":"even","registered_from":100,"registered_to":200,"group_count":2,"user_id_group":1},
             {"id":"none","registered_from":0,"registered_to":9999,"user_id_group":1},
             {"id":"late","registered_from":150,"registered_to":200,"group_count":2,"user_id_group":1}]
            """);
        Trials.UpdateTestGroupIfNeeded(time, userId);
        Assert.Equal("", Trials.CurrentTestId);
        Trials.NeedUpdateTestGroup = true;
        Trials.UpdateTestGroupIfNeeded(time, userId);
        Assert.Equal(trial, Trials.CurrentTestId);
    }

    [Fact]
    public void A_trial_gives_its_bonus_once_a_stage_until_it_ends()
    {
        TestTables.BuildIn("ABTestMasterData.bytes", """[{"id":"lives","finished_at":500,"test_type_flag":33}]""");
        TestSave.Put(SaveFile.FilePath, """{"ABTestGroupId":"lives","ABTestReceivedLifeBonus":"9, x"}""");
        _save.Restart();

        Assert.True(Trials.IsTestEnabled(ABTestType.PuzzleDifficultyB));
        Assert.False(Trials.IsTestEnabled(ABTestType.PuzzleDifficultyB | ABTestType.Present));
        Assert.False(Trials.CanReceiveInitialLifeBonus(9, out var seconds));
        Assert.False(Trials.CanReceiveInitialLifeBonus(10, out _));
        Assert.True(Trials.CanReceiveInitialLifeBonus(19, out seconds));
        Assert.Equal(7200, seconds);
        Trials.ReceiveInitialLifeBonus(19);
        _save.Restart();
        Assert.False(Trials.CanReceiveInitialLifeBonus(19, out _));

        Trials.UpdateTestGroupIfNeeded(499, 1);
        Assert.Equal("lives", Trials.CurrentTestId);
        Trials.UpdateTestGroupIfNeeded(500, 1);
        Assert.False(Trials.IsTestEnabled(ABTestType.PuzzleDifficultyB));
    }
}
