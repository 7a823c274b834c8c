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

    [Theory]
    [MemberData(nameof(Stages))]
    public void A_player_who_never_waits_cannot_break_the_board(string name)
    {
        Chance.Seed(1);
        using var game = new StageGame(StageLibrary.Load().Find(stage => stage.Name == name).Setting);
        Assert.Equal("", game.PlayHastily().Problem);
    }
}
