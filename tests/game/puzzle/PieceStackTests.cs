using static Brindlecourt.PuzzlePieceType;

namespace Brindlecourt.Tests;

public sealed class PieceStackTests
{
    [Theory]
    [InlineData("BasicPiece")]
    [InlineData("RandomMatchingPiece", BasicPiece)]                            // the same once more: any colour
    [InlineData("BasicPiece SealedPiece", SealedPiece)]
    [InlineData("BasicPiece", SealedPiece, SealedPiece)]                       // the same once more: away with it
    [InlineData("BasicPiece ColorPackingPiece", PackingPiece, ColorPackingPiece)]
    [InlineData("BasicPiece FixedPiece BreedingFixedPiece", BreedingFixedPiece, FixedPiece)]
    [InlineData("WeakPiece FixedPiece", FixedPiece, WeakPiece)]                // a weak piece fills its cell
    [InlineData("Bomb HardPiece", Bomb, HardPiece)]                            // but a bomb can wait under it
    [InlineData("WeakPiece", HardPiece, WeakPiece)]
    [InlineData("ObstaclePiece WeakPiece FixedPiece", FixedPiece, WeakPiece, ObstaclePiece)]
    [InlineData("None", WeakPiece, WeakPiece)]
    public void Pieces_go_under_blocks_and_blocks_lie_in_order(string expected, params PuzzlePieceType[] put)
    {
        var cell = new PuzzlePieceInfoSet();
        cell.ChangeInfo(new PuzzlePieceInfo(BasicPiece), shouldCheckSame: true);
        foreach (var kind in put)
        {
            cell.ChangeInfo(new PuzzlePieceInfo(kind), shouldCheckSame: true);
        }

        Assert.Equal(expected, string.Join(' ', cell.InfoList.Select(info => info.PieceType)));
    }

    [Fact]
    public void A_block_with_another_endurance_takes_the_place_of_the_old_one()
    {
        var cell = new PuzzlePieceInfoSet();
        cell.ChangeInfo(new PuzzlePieceInfo(SealedPiece, 3), shouldCheckSame: false);
        cell.ChangeInfo(new PuzzlePieceInfo(SealedPiece, 2), shouldCheckSame: false);
        Assert.Equal(2, Assert.Single(cell.InfoList, info => info.PieceType == SealedPiece).EnduranceValue);
    }

    [Fact]
    public void Looking_down_stops_at_a_block_that_stops_matches()
    {
        var cell = new PuzzlePieceInfoSet();
        foreach (var kind in new[] { BasicPiece, SealedPiece, PackingPiece })
        {
            cell.ChangeInfo(new PuzzlePieceInfo(kind), shouldCheckSame: false);
        }

        Assert.Equal(PackingPiece, cell.GetUnderPieceOrPieceInfo(false)?.PieceType);
        Assert.Equal(BasicPiece, cell.GetUnderPieceOrPieceInfo(true)?.PieceType);
    }

    [Fact]
    public void A_copy_keeps_only_what_its_kind_uses()
    {
        var strange = new PuzzlePieceInfo(BasicPiece, 5) { MatchingPieceType = MatchingPuzzlePieceType.Blue };
        var copy = PuzzlePieceInfo.Clone(strange);
        Assert.Equal((0, MatchingPuzzlePieceType.Blue), (copy.EnduranceValue, copy.MatchingPieceType));
        Assert.True(copy.IsEqual(strange));
        Assert.False(copy.IsEqual(new PuzzlePieceInfo(MatchingPuzzlePieceType.Red)));
    }
}
