/*
 * Plays packed stages through StageGame and checks how the games end. The stage library is loaded
 * once, on first use, and serves both the lists of stage names and Start, which looks a stage up
 * by its name. Each test seeds Chance before it starts a game, so a failure comes back with the
 * same seed and stage.
 */
using Brindlecourt.Stages;

namespace Brindlecourt.Tests;

public sealed class WholeGameTests
{
    // Unpacking all stages takes longer than playing one.
    private static readonly Lazy<List<(string Name, PuzzleStageSetting Setting)>> Library = new(static () =>
    {
        GameContent.Open();
        return StageLibrary.Load();
    });

    public static TheoryData<string> Stages() => [.. Library.Value.Select(stage => stage.Name)];

    /// <summary>These mix the most things. `stages --hasty` plays the others too.</summary>
    public static TheoryData<string> HardStages() =>
        [.. Library.Value.Where(stage => stage.Setting.DifficultyType != PuzzleDifficultyType.Normal).Select(stage => stage.Name)];

    [Theory]
    [MemberData(nameof(Stages))]
    public void Every_stage_can_be_played_to_its_end(string name)
    {
        Chance.Seed(1);
        using var game = Start(name);
        var result = game.Play();
        Assert.Equal("", result.Problem);
        Assert.True(result.IsCleared || result.MovesLeft == 0);
    }

    // What falls after a lesson must not carry its firework away from the next one.
    [Theory]
    [InlineData("2", "b6 Right", "c5", PuzzleBombType.Small)]
    [InlineData("2", "b6 Right, c5 Top, h4 Top", "h5", PuzzleBombType.Small)]
    [InlineData("3", "d7 Left", "c7", PuzzleBombType.Medium)]
    public void A_lesson_leaves_its_firework_where_the_next_one_needs_it(string name, string moves, string cell, PuzzleBombType size)
    {
        // What falls in depends on chance, so one seed would prove little; twenty must all leave
        // the firework in place.
        for (var seed = 1; seed <= 20; seed++)
        {
            Chance.Seed(seed);
            using var game = Start(name);
            PuzzleStage? stage = null;
            foreach (var move in moves.Split(", "))
            {
                // 'b6 Right' gives the cell 'b6' and, after the space, the direction 'Right'. Only
                // the stage after the last move is checked.
                stage = game.Play(new PuzzleHintInfo(Cell(move[..2]), Enum.Parse<DirectionType>(move[3..])));
            }

            Assert.Equal(size, Assert.IsType<PuzzleBomb>(stage!.SlotSet.GetSlot(Cell(cell))!.Piece).BombType);
        }
    }

    [Theory]
    [MemberData(nameof(HardStages))]
    public void A_player_who_never_waits_cannot_break_the_board(string name)
    {
        Chance.Seed(1);
        using var game = Start(name);
        Assert.Equal("", game.PlayHastily().Problem);
    }

    /// <summary>
    /// The library is shared, so each game plays on a clone of the setting.
    /// </summary>
    private static StageGame Start(string name) => new(PuzzleStageSetting.Clone(Library.Value.Find(stage => stage.Name == name).Setting));

    /// <summary>
    /// Counts column and row from zero: 'b6' becomes (1, 5). Only one digit is read.
    /// </summary>
    private static Vector2Int Cell(string name) => new(name[0] - 'a', name[1] - '1');
}
