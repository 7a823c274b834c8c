namespace Brindlecourt.Tests;

public sealed class ActionCountTests : IDisposable
{
    private readonly TestTables _tables = new();
    private readonly TestSave _save = new();

    public void Dispose()
    {
        _save.Dispose();
        _tables.Dispose();
    }

    [Theory]
    [InlineData(ABTestType.None, 200, 0, 30, 25)]
    [InlineData(ABTestType.PuzzleDifficultyB, 200, 0, 30, 25)]      // the trial has no number of its own here
    [InlineData(ABTestType.PuzzleDifficultyC, 200, 0, 30, 30)]
    [InlineData(ABTestType.PuzzleDifficultyB, 200, 28, 30, 28)]
    [InlineData(ABTestType.PuzzleDifficultyC, 0, 28, 30, 25)]       // nor do stages that are played again
    public void Players_of_a_trial_have_other_moves(ABTestType trial, int maxStage, int movesB, int movesC, int expected)
    {
        TestTables.BuildIn("ABTestMasterData.bytes", $$"""
            [{"id":"1","registered_to":9,"group_count":1,"user_id_group":1,"test_type_flag":{{(int)trial}}}]
            """);
        UserDataAccessorManager.ABTestDataAccessor.RegisterTestGroup(registerUnixTime: 5, userId: 1);
        StageFiles.Catalogue("stages.psc", maxStage);
        var stage = new PuzzleStageSetting { ActionCountLimit = 25, ActionCountLimitB = movesB, ActionCountLimitC = movesC };
        Assert.Equal(expected, stage.GetActionCount());
    }
}
