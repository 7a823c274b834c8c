namespace Brindlecourt.Tests;

public sealed class PuzzleDataAccessorTests : IDisposable
{
    // Read first: the tables of the test take the place of all packed content.
    private readonly int _musicCount = CountMusic();
    private readonly TestTables _tables = new();
    private readonly TestSave _save = new();

    public PuzzleDataAccessorTests() => StageFiles.Catalogue("stages.psc", 200);

    private static PuzzleDataAccessor Puzzle => UserDataAccessorManager.PuzzleDataAccessor;

    public void Dispose()
    {
        _save.Dispose();
        _tables.Dispose();
    }

    private void Restart()
    {
        _save.Restart();
        PuzzleStageSettingCache.LoadCatalogFromCache("stages.psc");
    }

    private static int CountMusic()
    {
        GameContent.Open();
        return AudioSetting.Entity.GetPuzzleBGMMaxNo(PuzzleDifficultyType.Normal);
    }

    [Theory]
    [InlineData(0, 1, 1)]
    [InlineData(7, 7, 8)]
    [InlineData(200, 200, 201)]
    [InlineData(900, 201, 201)]
    public void The_next_stage_lies_within_the_catalogue(int stored, int read, int afterClear)
    {
        TestSave.Put(SaveFile.FilePath, $$"""{"CurrentPuzzleStageNo":{{stored}}}""");
        Restart();
        Assert.Equal(read, Puzzle.CurrentStageNo);
        Assert.Contains($"\"CurrentPuzzleStageNo\":{stored}", TestSave.Text);
        Assert.True(Puzzle.IsCleared(read - 1));
        Assert.False(Puzzle.IsCleared(read));

        Puzzle.IncreaseTriedNum();
        Puzzle.IncreaseCurrentStageNo(1);
        Assert.Equal((afterClear, 0), (Puzzle.CurrentStageNo, Puzzle.TriedNum));
        Assert.Contains($"\"CurrentPuzzleStageNo\":{afterClear}", TestSave.Text);
    }

    [Theory]
    [InlineData(0, -1, -1)]
    [InlineData(3, 1, 3)]
    [InlineData(99, 1, 99)]
    [InlineData(102, 100, 102)]
    public void The_extra_stage_is_drawn_from_all_but_the_lessons(int maxStage, int first, int last)
    {
        StageFiles.Catalogue("stages.psc", maxStage);
        var drawn = new HashSet<int>();
        for (var i = 0; i < 30; i++)
        {
            drawn.Add(Puzzle.ExtraStageNo);
            Assert.Equal(Puzzle.ExtraStageNo, Puzzle.ExtraStageNo);
            Puzzle.ClearExtraStage();
        }

        Assert.All(drawn, stage => Assert.InRange(stage, first, last));
        Assert.Equal(first != last, drawn.Count > 1);
    }

    [Fact]
    public void A_stage_keeps_its_music_and_the_next_one_changes_it()
    {
        var music = Puzzle.GetBGMNo(PuzzleDifficultyType.Normal);
        for (var i = 0; i < 30; i++)
        {
            Assert.Equal(music, Puzzle.GetBGMNo(PuzzleDifficultyType.Normal));
            Puzzle.IncreaseCurrentStageNo(1);
            Assert.NotEqual(music, music = Puzzle.GetBGMNo(PuzzleDifficultyType.Normal));
            Assert.InRange(music, 1, _musicCount);
        }

        Restart();
        Assert.Equal(music, Puzzle.GetBGMNo(PuzzleDifficultyType.Normal));
        Assert.Equal(1, Puzzle.GetBGMNo(PuzzleDifficultyType.Ultimate));
    }

    [Fact]
    public void Lessons_are_remembered_by_name()
    {
        Puzzle.EnabledPieceTutorialFlag(PuzzlePieceType.SniperPiece);
        Puzzle.EnabledBasicOperationTutorialFlag(PuzzleBasicOperationType.Gauge);
        Puzzle.EnabledEtcGimmickFlag(PuzzleEtcGimmickType.None);
        Assert.True(Puzzle.IsOccurredTutorial(PuzzlePieceType.SniperPiece));
        Assert.False(Puzzle.IsOccurredTutorial(PuzzleSubItemType.SwapPieces));
        Assert.True(Puzzle.IsOccurredTutorial(PuzzleSubItemType.SwapPieces));

        Restart();
        Assert.Contains("\"PuzzlePieceTutorialFlag_SniperPiece\":true", TestSave.Text);
        Assert.Contains("\"PuzzleEtcGimmickTutorialFlag_None\":true", TestSave.Text);
        Assert.True(Puzzle.IsEnabledBasicOperationTutorialFlag(PuzzleBasicOperationType.Gauge));
        Assert.False(Puzzle.IsOccurredTutorial(PuzzlePieceType.SniperPiece));
        Assert.False(Puzzle.IsOccurredTutorial(PuzzleSubItemType.SwapPieces));

        Puzzle.ResetAllTutorialFlag();
        Assert.False(Puzzle.IsEnabledPieceTutorialFlag(PuzzlePieceType.SniperPiece));
    }

    [Theory]
    [InlineData(200, PuzzleDifficultyType.Hard, "Hard 12", "12")]
    [InlineData(11, PuzzleDifficultyType.Hard, "Again", "？")]
    public void A_stage_has_a_name_by_its_difficulty(int maxStage, PuzzleDifficultyType difficulty, string name, string number)
    {
        TestTables.BuildIn("StringMasterData_ja.bytes", """
            [{"key":"UI_PUZZLE_STAGE_HARD_NAME","value":"Hard {0}"},{"key":"UI_PUZZLE_EXTRA_STAGE_NAME","value":"Again"}]
            """);
        Puzzle.IncreaseCurrentStageNo(11);
        StageFiles.Catalogue("stages.psc", maxStage);
        Assert.Equal(name, Puzzle.GetCurrentStageName(new PuzzleStageSetting { DifficultyType = difficulty }));
        Assert.Equal(number, Puzzle.CurrentStageNoText);
    }
}
