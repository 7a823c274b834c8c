using Brindlecourt.Stages;

namespace Brindlecourt.Tests;

public sealed class WholeGameTests
{
    public WholeGameTests() => PuzzleSceneParts.OpenContent();

    public static TheoryData<string> Stages()
    {
        PuzzleSceneParts.OpenContent();
        return [.. StageLibrary.Load().Select(stage => stage.Name)];
    }

    [Theory]
    [MemberData(nameof(Stages))]
    public void Every_stage_can_be_played_to_its_end(string name)
    {
        for (var seed = 1; seed <= 3; seed++)
        {
            Chance.Seed(seed);
            using var game = new StageGame(StageLibrary.Load().Find(stage => stage.Name == name).Setting);
            var result = game.Play();
            Assert.Equal("", result.Problem);
            Assert.True(result.IsCleared || result.MovesLeft == 0);
        }
    }

    // What falls after a lesson must not carry its firework away from the next one.
    [Theory]
    [InlineData("2", "b6 Right", "c5", PuzzleBombType.Small)]
    [InlineData("2", "b6 Right, c5 Top, h4 Top", "h5", PuzzleBombType.Small)]
    [InlineData("3", "d7 Left", "c7", PuzzleBombType.Medium)]
    public void A_lesson_leaves_its_firework_where_the_next_one_needs_it(string name, string moves, string cell, PuzzleBombType size)
    {
        var setting = StageLibrary.Load().Find(stage => stage.Name == name).Setting;
        for (var seed = 1; seed <= 20; seed++)
        {
            Chance.Seed(seed);
            using var game = new StageGame(PuzzleStageSetting.Clone(setting));
            PuzzleStage? stage = null;
            foreach (var move in moves.Split(", "))
            {
                stage = game.Play(new PuzzleHintInfo(Cell(move[..2]), Enum.Parse<DirectionType>(move[3..])));
            }

            Assert.Equal(size, Assert.IsType<PuzzleBomb>(stage!.SlotSet.GetSlot(Cell(cell))!.Piece).BombType);
        }
    }

    [Theory]
    [MemberData(nameof(Stages))]
    public void A_player_who_never_waits_cannot_break_the_board(string name)
    {
        Chance.Seed(1);
        using var game = new StageGame(StageLibrary.Load().Find(stage => stage.Name == name).Setting);
        Assert.Equal("", game.PlayHastily().Problem);
    }

    private static Vector2Int Cell(string name) => new(name[0] - 'a', name[1] - '1');
}
