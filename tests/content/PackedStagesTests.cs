namespace Brindlecourt.Tests;

public sealed class PackedStagesTests
{
    // The lessons of the first stages point at these moves.
    [Theory]
    [InlineData(1, "h8 Left", "g7 g8 g9")]
    [InlineData(2, "b6 Right", "c5 c6 c7 c8")]
    [InlineData(2, "h4 Top", "f5 g5 h5 i5")]
    [InlineData(3, "d7 Left", "a7 b7 c7 c8 c9")]
    public void A_lesson_finds_the_pieces_that_it_points_at(int stageNo, string move, string matched)
    {
        var from = Cell(move.Split(' ')[0]);
        var to = DirectionTypeUtility.GetAdvancedVector2Int(from, Enum.Parse<DirectionType>(move.Split(' ')[1]), 1);
        for (var game = 0; game < 50; game++)
        {
            var stage = Load(stageNo);
            RandomMatchingPieceDeterminer.Determine(stage);
            var board = stage.SlotSetting.GetMatchingPieceInfoSet(true);
            var match = PuzzleMatchChecker.Check(board, new(default, to, default), new(default, from, default)).FistMatchSet!;
            Assert.Equal(to, match.TriggerPiecePosition);
            Assert.Equal(matched, string.Join(' ', match.MatchingPieceInfoList.Select(info => Name(info.Position)).Order()));
        }
    }

    private static PuzzleStageSetting Load(int stageNo)
    {
        PuzzleStageSettingCache.LoadCatalogFromResources();
        var name = PuzzleStageSettingUtility.GetStageSettingName(stageNo);
        var archive = Resources.FullPath($"{PackedStageArchives.Folder}/{PuzzleStageSettingCache.Catalog.GetArchiveName(name)}");
        return PuzzleStageSetting.FromJson(name, PuzzleStageArchiver.DecodeJson(PuzzleStageArchiver.Extract(archive)![name]))!;
    }

    private static Vector2Int Cell(string name) => new(name[0] - 'a', name[1] - '1');

    private static string Name(Vector2Int cell) => $"{(char)('a' + cell.X)}{cell.Y + 1}";
}
