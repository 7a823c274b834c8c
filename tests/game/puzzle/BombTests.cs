using static Brindlecourt.DirectionType;

namespace Brindlecourt.Tests;

public sealed class BombTests
{
    // The green piece in the third column goes down by one, and the red one that makes room for it ends up somewhere else.
    [Theory]
    [InlineData("..G/GGR", ".../...")]
    [InlineData("..G./GGRG", "..../..1.")]
    [InlineData("..G../GGRGG", "...../..2..")]
    [InlineData("..G./GGRG/YBGB/BYGY", "..../..../YB.B/BY3Y")]
    [InlineData("..G../GGRGG/YBGBY/BYGYB", "...../...../YB.BY/BY4YB")]
    public void A_large_match_leaves_a_bomb_behind(string before, string after)
    {
        using var board = new TestBoard(before);
        Assert.Equal(after, board.Swap(2, before.Split('/').Length - 1, Bottom).Rest().Replace('R', '.'));
    }

    [Theory]
    [InlineData(PuzzleBombType.Small, "...../..x../.x.x./..x../.....")]
    [InlineData(PuzzleBombType.Medium, ".xxx./xxxxx/xx.xx/xxxxx/.xxx.")]
    public void The_smaller_bombs_hit_what_is_around_them(PuzzleBombType bombType, string hit)
    {
        var range = PuzzleBomb.GetExplosionRange(new Vector2Int(2, 2), bombType, isDelete: true);
        Assert.Equal(hit, BoardPicture.Mark(hit, range));
    }

    [Theory]
    [InlineData(PuzzleBombType.Small, 4, 60)]
    [InlineData(PuzzleBombType.Medium, 20, 92)]
    [InlineData(PuzzleBombType.Large, 36, 132)]
    [InlineData(PuzzleBombType.Oversized, 60, 180)]
    public void The_larger_a_bomb_the_farther_it_is_felt(PuzzleBombType bombType, int hit, int felt)
    {
        Assert.Equal(hit, PuzzleBomb.GetExplosionRange(default, bombType, isDelete: true).Distinct().Count());
        Assert.Equal(felt, PuzzleBomb.GetExplosionRange(default, bombType, isDelete: false).Distinct().Count());
    }

    // The gain of the gauge: 15 for a small and 30 for a medium bomb, times 1.5 for two and 1.75 for three.
    [Theory]
    [InlineData("GR1YG/YBGBR", "G...G/YB.BR", 1, 15f)]
    [InlineData("GR11YG/YBGBRY", "G....G/YB..RY", 2, 45f)]
    [InlineData("GR21YBG", ".....BG", 2, 67.5f)]
    [InlineData("GR111YG", "G.....G", 3, 78.75f)]
    [InlineData("GR1Y1BG", "G...1BG", 1, 15f)]
    public void Bombs_set_each_other_off(string before, string after, int combo, float gain)
    {
        using var board = new TestBoard(before);
        Assert.Equal(after, board.Tap(2, before.Contains('/') ? 1 : 0).Rest());
        var counter = Assert.Single(board.Combos);
        Assert.Equal((combo, gain), (counter.ComboCount, counter.GetGaugeIncreaseValue()));
    }

    // A bomb goes off wherever it is swapped to.
    [Theory]
    [InlineData("GR1YBG", "GR...G", 1)]
    [InlineData("GR12BYRG", ".....YRG", 2)]
    public void A_swapped_bomb_explodes(string before, string after, int combo)
    {
        using var board = new TestBoard(before);
        Assert.Equal(after, board.Swap(2, 0, Right).Rest());
        Assert.Equal(combo, Assert.Single(board.Combos).ComboCount);
    }

    [Fact]
    public void A_skipped_explosion_has_done_all_that_it_would_have_done()
    {
        using var board = new TestBoard("GR2YBG");
        board.Tap(2, 0).Run(0.05);
        PuzzleBombPlayer.Skip();
        Assert.Single(board.Combos);
        Assert.Equal(".....G", board.Rest());
    }

    [Fact]
    public void A_bomb_that_is_being_made_can_be_there_at_once()
    {
        using var board = new TestBoard("GGGGG");
        var production = new PuzzleBombAppearProduction(board.Stage);
        production.SetTriggerSlot(board[1, 0]);
        board.Stage.SlotSet.GetSlotList(PuzzlePieceType.BasicPiece).ForEach(production.AddSlot);
        var finished = 0;
        production.Play(_ => finished++);
        production.Skip();
        Assert.Equal((".2...", 1, false), (board.Picture, finished, board[1, 0].IsLocked));
    }
}
