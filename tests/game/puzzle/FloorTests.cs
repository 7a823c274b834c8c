using static Brindlecourt.PuzzlePieceType;

namespace Brindlecourt.Tests;

public sealed class FloorTests : IDisposable
{
    private TestBoard? _board;

    private PuzzleFloorGimmick Floors => _board!.Stage.TurnEndProcessorPlayer.FloorGimmick;

    public void Dispose() => _board?.Dispose();

    // Three layers of cloth, with jam on them. What the jam does not use up goes on to the cloth.
    [Theory]
    [InlineData("R", 1, 1, false, 3)]
    [InlineData("R", 3, 1, false, 1)]
    [InlineData("R", 9, 1, false, 0)]
    [InlineData("R", 1, 2, false, 2)]
    [InlineData("S", 3, 1, true, 3)]      // a block covers the floor
    [InlineData("X", 1, 1, true, 3)]      // so does a crate, until it has been hit
    [InlineData("X", 1, 2, false, 3)]
    public void Hits_wear_floors_down_from_the_top(string cell, int damage, int hits, bool isJamLeft, int clothLeft)
    {
        _board = new TestBoard(cell, new()
        {
            ['S'] = [new(MatchingPuzzlePieceType.Red), new(SealedPiece, 1)],
            ['X'] = [new(ObstaclePiece)],
        }, arrange: stage =>
        {
            stage.BreedingFloorSetting.PositionList.Add(default);
            stage.HiddenSetting.HiddenFloorSettingList.Add(new() { EnduranceValue = 3 });
        });
        for (var i = 0; i < hits; i++)
        {
            _board.Stage.DamageFloor(default, damage);
        }

        Assert.Equal(isJamLeft, Floors.ExistBreedingFloor(default));
        Assert.Equal(clothLeft, LayersOfCloth());

        // Nobody reaches what lies below a closed area.
        _board[0, 0].Lock(PuzzleSlotLockType.ConnectionArea);
        _board.Stage.DamageFloor(default, 1);
        Assert.Equal(clothLeft, LayersOfCloth());
        _board.Run(0.5);
    }

    [Theory]
    [InlineData(0, DirectionType.Top, "2,2 2,3")]
    [InlineData(0, DirectionType.Left, "2,2 1,2")]
    [InlineData(1, DirectionType.Right, "2,2 2,3 3,2 3,3 4,2 4,3 5,2 5,3")]
    [InlineData(1, DirectionType.Top, "2,2 2,3 2,4 2,5 1,2 1,3 1,4 1,5")]
    public void A_lost_thing_lies_clockwise_from_its_cell(int size, DirectionType direction, string cells)
    {
        var setting = new PuzzleHiddenObjectSetting { Position = new(2, 2), SizeNo = size, DirectionType = direction };
        Assert.Equal(cells, string.Join(' ', setting.GetFloorPositionList().Select(cell => $"{cell.X},{cell.Y}")));
    }

    [Fact]
    public void A_lost_thing_counts_once_when_all_cloth_over_it_is_gone()
    {
        _board = new TestBoard("RG/BY", goal: new(PuzzleGoalType.HiddenObject) { Num = 2 }, arrange: stage =>
        {
            stage.HiddenSetting.HiddenObjectSettingList.Add(new() { DirectionType = DirectionType.Top });
            stage.HiddenSetting.HiddenFloorSettingList.AddRange(
                [new() { EnduranceValue = 1 }, new() { Position = new(0, 1), EnduranceValue = 2 }, new() { Position = new(1, 0), EnduranceValue = 1 }]);
        });
        Floors.DeletedHiddenObject += found => found.BeginVanish(_board.Goals.UpdateHiddenObjectProgress);
        _board.Stage.DamageFloors([new(0, 0), new(0, 1)], 1);
        Assert.Equal([new(0, 1)], Floors.GetHiddenObjectFloorPositionList());
        Assert.False(_board.Stage.IsWorking());

        _board.Stage.DamageFloor(new(0, 1), 1);
        Assert.True(_board.Stage.IsWorking());
        Assert.Equal(2, _board.Goals.GetGoalNum(PuzzleGoalType.HiddenObject));
        _board.Run(2.5);
        Assert.False(_board.Stage.IsWorking());
        Assert.Equal(1, _board.Goals.GetGoalNum(PuzzleGoalType.HiddenObject));
    }

    [Fact]
    public void A_trunk_opens_by_one_step_for_each_match_and_spreads_cloth_over_what_was_in_it()
    {
        _board = new TestBoard("GBYPGB/BGPYBG/RRRPGB/BG..BG/GB..GB/BGBGBG", arrange: stage =>
        {
            stage.HiddenSetting.HiddenObjectAreaSetting.InfoList.Add(new() { Position = new(2, 1), Progress = 2 });
            stage.HiddenSetting.HiddenObjectSettingList.Add(new() { Position = new(2, 1), DirectionType = DirectionType.Top });
        });
        _board.Match();
        Assert.Equal(0, Floors.GetHiddenFloorNum());
        Assert.Equal(PuzzleSlotLockType.HiddenObjectArea, _board[2, 1].CurrentLockType);

        // A blast hits it once, however many of its cells it covers.
        List<PuzzleHiddenObjectArea> hit = [];
        Floors.DamageHiddenObjectAreaIfNeeded([new(2, 1), new(3, 1)], hit);
        Floors.DamageHiddenObjectAreaIfNeeded([new(2, 2)], hit);
        _board.Run(2);
        Assert.Single(hit);
        Assert.False(_board[2, 1].IsLocked);

        // The corners of six by six cells stay bare, and so does what lies outside the board.
        Assert.Equal(28, Floors.GetHiddenFloorNum());
        Assert.Equal([new(2, 1), new(2, 2)], Floors.GetHiddenObjectFloorPositionList());
    }

    [Fact]
    public void Pieces_fall_into_the_cells_of_a_trunk_that_opens_after_all_else_has_come_to_rest()
    {
        _board = new TestBoard("GB/../..", arrange: stage =>
            stage.HiddenSetting.HiddenObjectAreaSetting.InfoList.Add(new() { Position = new(0, 0), Progress = 3 }));
        Floors.DamageHiddenObjectAreaIfNeeded([new(0, 0)], []);
        Assert.Equal("../../GB", _board.Rest());
    }

    // Two more spots each quiet turn, on bare cells or as a spider over a piece that stands on jam.
    [Theory]
    [InlineData("GBG", "", 3)]
    [InlineData("GXG", "", 1)]     // walled in by things that jam cannot climb
    [InlineData("GBG", "hit", 1)]
    public void Jam_spreads_when_it_is_left_alone(string row, string move, int spots)
    {
        _board = new TestBoard(row, new() { ['X'] = [new(PackingPiece, 1)] }, new(PuzzleGoalType.BreedingFloor) { Num = 1 }, stage =>
            stage.BreedingFloorSetting.PositionList.AddRange([new(0, 0), .. move == "hit" ? [new Vector2Int(2, 0)] : Array.Empty<Vector2Int>()]));
        if (move == "hit")
        {
            _board.Stage.DamageFloor(new(2, 0), 1);
        }

        _board.Stage.OnDoneSlotAction(isSubItem: false);
        _board.Run(2);
        var spiders = _board.Stage.SlotSet.GetSlotList(BreedingFixedPiece).Count;
        Assert.Equal(spots, Floors.GetBreedingFloorNum() + spiders);
        Assert.Equal(Floors.GetBreedingFloorNum(), _board.Goals.GetGoalNum(PuzzleGoalType.BreedingFloor));
    }

    private int LayersOfCloth() => Floors.GetHiddenFloorPositionList().Count == 0
        ? 0
        : World.Find<PuzzleHiddenFloor>()!.EnduranceValue;
}
