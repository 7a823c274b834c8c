using static Brindlecourt.PuzzlePieceType;

namespace Brindlecourt.Tests;

public sealed class DamageTests : IDisposable
{
    private TestBoard? _board;

    public void Dispose() => _board?.Dispose();

    // X lies beside one piece of the match, or beside two of them.
    [Theory]
    [InlineData(ObstaclePiece, 0, "", "")]
    [InlineData(DurabilityObstaclePiece, 2, "DurabilityObstaclePiece1", "")]
    [InlineData(PackingPiece, 3, "PackingPiece2 BasicPiece", "PackingPiece1 BasicPiece")]
    [InlineData(PackingPiece, 1, "BasicPiece", "BasicPiece")]
    [InlineData(WeakFixedPiece, 2, "WeakFixedPiece1 BasicPiece", "BasicPiece")]
    [InlineData(HardPiece, 2, "HardPiece2 BasicPiece", "HardPiece2 BasicPiece")]   // only something stronger cracks it
    [InlineData(HardPiece, 1, "BasicPiece", "BasicPiece")]
    [InlineData(SealedPiece, 2, "SealedPiece2 BasicPiece", "SealedPiece2 BasicPiece")]
    [InlineData(FixedPiece, 2, "FixedPiece2 BasicPiece", "FixedPiece2 BasicPiece")]
    public void A_match_hits_its_neighbours_once_for_each_piece_that_touches_them(
        PuzzlePieceType pieceType, int endurance, string besideOne, string besideTwo)
    {
        var info = new PuzzlePieceInfo(pieceType, endurance);
        Dictionary<char, PuzzlePieceInfo[]> special = new()
        {
            ['X'] = PuzzlePieceUtility.IsBlockType(pieceType) ? [new(MatchingPuzzlePieceType.Blue), info] : [info],
        };
        using (var board = new TestBoard("RRR/ X ", special))
        {
            board.Match();
            Assert.Equal(besideOne, board.Contents(1, 0));
        }

        _board = new TestBoard("R  /RRR/RX ", special);
        _board.Match();
        Assert.Equal(besideTwo, _board.Contents(1, 0));
    }

    public static TheoryData<PuzzlePieceType> KindsThatBreak() =>
        [.. PuzzlePieceKind.All.Where(static kind => kind.Type is not (None or RandomMatchingPiece) && !kind.IsNotBroken).Select(static kind => kind.Type)];

    /// <summary>A match beside it comes first, for wool must be dyed, and then the mallet.</summary>
    [Theory]
    [MemberData(nameof(KindsThatBreak))]
    public void Every_kind_takes_hits_and_counts_for_its_goal(PuzzlePieceType type)
    {
        var kind = PuzzlePieceKind.Of(type);
        var info = new PuzzlePieceInfo(type, kind.MostEndurance ?? 1);
        var goal = new PuzzleGoalInfo(kind.Goal ?? PuzzleGoalType.ConnectionArea) { Num = 99 };
        _board = new TestBoard("RRR/ X ", new() { ['X'] = kind.Layer > 0 ? [new(MatchingPuzzlePieceType.Blue), info] : [info] }, goal);
        _board.Match();
        for (var hit = 0; hit < 4 && _board[1, 0].Piece != null; hit++)
        {
            _board.Hit(1, 0);
        }

        Assert.True(kind.Goal == null || _board.GoalNum < 99, "Nothing has counted. Is it an IPuzzleGoalPiece, and does it go at its last hit?");
    }

    [Theory]
    [InlineData("RRR", "ColorPackingPiece1 BasicPiece")]
    [InlineData("BBB", "ColorPackingPiece2 BasicPiece")]
    public void A_coloured_parcel_opens_for_its_own_colour_only(string match, string contents)
    {
        _board = new TestBoard($"{match}/ X ", new()
        {
            ['X'] = [new(MatchingPuzzlePieceType.Green), new(ColorPackingPiece, MatchingPuzzlePieceType.Red) { EnduranceValue = 2 }],
        });
        _board.Match();
        Assert.Equal(contents, _board.Contents(1, 0));
    }

    [Theory]
    [InlineData(SealedPiece)]
    [InlineData(FixedPiece)]
    [InlineData(BreedingFixedPiece)]
    public void A_piece_below_a_block_matches_and_the_block_takes_the_hit(PuzzlePieceType block)
    {
        _board = new TestBoard("RXR/ P ", new()
        {
            ['X'] = [new(MatchingPuzzlePieceType.Red), new(block, 2)],
            ['P'] = [new(ObstaclePiece)],
        });
        _board.Match();
        Assert.Equal($"{block}1 BasicPiece", _board.Contents(1, 1));

        // The match is the block's business, not that of its neighbours.
        Assert.Equal("ObstaclePiece", _board.Contents(1, 0));
    }

    [Fact]
    public void A_broken_block_frees_its_piece_and_what_was_too_much_goes_on_below()
    {
        _board = new TestBoard("X", new()
        {
            ['X'] = [new(MatchingPuzzlePieceType.Red), new(SealedPiece, 1), new(PackingPiece, 1)],
        }, new PuzzleGoalInfo { MatchingPieceType = MatchingPuzzlePieceType.Red, Num = 2 });
        var slot = _board[0, 0];
        var parcel = (PuzzleBlockPiece)slot.Piece!;
        Assert.False(parcel.UnderPiece!.Object.IsActive);

        // Three hits at once: parcel, ribbon and apple.
        parcel.OnReceiveExplosionDamage(slot, 3, () => _board.Stage.DeletePiece(slot, shouldDamageSlot: true, null));
        _board.Run(1);
        Assert.Equal("", _board.Contents(0, 0));
        Assert.False(slot.IsLocked);
        Assert.Equal(1, _board.Stage.Score.DeletedPieceCountDict[MatchingPuzzlePieceType.Red]);
    }

    // A blast can hit a stone while the hit before is still playing, and the next one may come from within its callback.
    [Theory]
    [InlineData(DurabilityObstaclePiece)]
    [InlineData(WeakPiece)]
    public void Each_hit_ends_with_its_own_animation(PuzzlePieceType pieceType)
    {
        _board = new TestBoard("X", new() { ['X'] = [new(pieceType, 3)] });
        var slot = _board[0, 0];
        var target = (IReceiveDamagePuzzleObject)slot.Piece!;
        var ends = new List<string>();
        target.OnReceiveExplosionDamage(slot, 1, () =>
        {
            ends.Add("first");
            target.OnReceiveExplosionDamage(slot, 1, () => ends.Add("second"));
        });
        _board.Run(0.1);
        Assert.Empty(ends);
        Assert.True(target.CancelAffectIfNeeded());
        Assert.Equal(["first"], ends);

        // Now the animation would have ended that was cut short.
        _board.Run(0.17);
        Assert.Equal(["first"], ends);
        _board.Run(0.3);
        Assert.Equal(["first", "second"], ends);
    }

    [Fact]
    public void A_destroyed_piece_says_so_and_takes_no_further_hit()
    {
        _board = new TestBoard("X", new() { ['X'] = [new(DurabilityObstaclePiece, 2)] });
        var slot = _board[0, 0];
        var crate = (PuzzleDamageablePiece)slot.Piece!;
        var events = new List<string>();
        crate.Deleted += _ => events.Add("deleted");
        crate.OnReceiveExplosionDamage(slot, 3, () => events.Add("hit"));
        crate.OnReceiveEtcDamage(slot, 1, shouldPlayParticle: true, () => events.Add("ignored"));
        Assert.Equal((false, false, true), (crate.CanFall, crate.ShouldReceiveDamage, crate.ShouldDeleteWhenDamage));
        _board.Run(0.5);
        Assert.Equal(["ignored", "deleted", "hit"], events);
    }

    [Fact]
    public void Lamps_go_together_when_all_of_them_burn_and_their_cells_are_free()
    {
        _board = new TestBoard("LRRR L", new() { ['L'] = [new(TogetherDisappearPiece)] });
        var (near, far) = (_board[0, 0], _board[5, 0]);
        _board.Match();
        Assert.NotNull(near.Piece);

        var unlock = near.Lock(PuzzleSlotLockType.SniperPieceTarget);
        ((IReceiveDamagePuzzleObject)far.Piece!).OnReceiveEtcDamage(far, 1, shouldPlayParticle: true, null);
        _board.Run(1);
        Assert.NotNull(far.Piece);

        unlock();
        Assert.True(AffectedToAdjacentMatchProcessor.IsDisappearingTogetherDisappearPiece);

        // A tool that takes a cell while they go keeps it.
        unlock = near.Lock(PuzzleSlotLockType.EraseCrossPieces);
        _board.Run(1);
        Assert.True(near.IsLocked);

        unlock();
        _board.Run(1);
        Assert.Equal((null, null), (near.Piece, far.Piece));
        Assert.False(AffectedToAdjacentMatchProcessor.IsDisappearingTogetherDisappearPiece);
    }
}
