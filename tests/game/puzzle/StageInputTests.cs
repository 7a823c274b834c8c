using System.Numerics;

namespace Brindlecourt.Tests;

/// <summary>What the player's finger does on the board, and what the board does when it waits for the finger.</summary>
public sealed class StageInputTests
{
    [Theory]
    [InlineData("GYGBR", "", "0123", "01")]     // one press moves one piece
    [InlineData("..GYG", "", "01234", "0123")]  // there is nothing to move in an empty cell
    [InlineData("GYGBR", "12", "0123", "12")]
    [InlineData("GYGBR", "12", "1 1", "1")]     // a lesson of two cells waits for the second
    [InlineData("GYGBR", "1", "1 1", "11")]
    public void A_finger_reaches_the_cells_that_it_may_touch(string picture, string targets, string drags, string touched)
    {
        using var stage = new TestStage(picture).Begin();
        Engine.World.Find<PuzzleSlotRayCaster>()!.SetTargetSlotPositionList([.. targets.Select(Cell)]);
        var heard = "";
        stage.Stage.SlotSet.SelectedSlot += slot => heard += slot.Position.X;
        foreach (var drag in drags.Split(' '))
        {
            stage.Drag([.. drag.Select(Cell)]);
            stage.World.Step();
        }

        Assert.Equal(touched, heard);
    }

    [Theory]
    [InlineData("01", "01")]    // a flick
    [InlineData("04", "01")]    // far beyond its neighbour
    [InlineData("2 2", "22")]   // a double click
    public void What_a_hand_does_within_one_frame_counts_from_where_it_went_down(string drags, string touched)
    {
        using var stage = new TestStage("GYGBR").Begin();
        var heard = "";
        stage.Stage.SlotSet.SelectedSlot += slot => heard += slot.Position.X;
        foreach (var drag in drags.Split(' '))
        {
            Pointer.Press(stage.ToScreen(Cell(drag[0])));
            Pointer.Move(stage.ToScreen(Cell(drag[^1])));
            Pointer.Lift();
        }

        stage.World.Run(0.1);
        Assert.Equal(touched, heard);
    }

    [Fact]
    public void A_piece_that_enters_a_cell_swollen_by_the_hint_keeps_its_size()
    {
        using var stage = new TestStage().Begin();
        var (swollen, other) = (stage.Stage.SlotSet.GetSlot(new Vector2Int(0, 0))!, stage.Stage.SlotSet.GetSlot(new Vector2Int(1, 0))!);
        swollen.Object.LocalScale = new Vector2(1.15f);

        swollen.SetPiece(other.Piece, shouldResetPosition: false);
        Assert.Equal(Vector2.One, swollen.Piece!.Object.LocalScale);
    }

    [Fact]
    public void An_idle_player_is_shown_a_move_until_the_next_one()
    {
        using var stage = new TestStage().Begin();
        var places = PlacesOf(stage);

        // The piece leans to where it can go, and the cells of the match swell with it.
        stage.WaitUntil(() => PlacesOf(stage).Except(places).Count() == 3);

        stage.Match(row: 3);
        stage.World.Run(1.5);
        Assert.Equal(places, PlacesOf(stage));
    }

    [Fact]
    public void A_board_without_a_move_is_shuffled_while_the_player_waits()
    {
        using var stage = new TestStage("RGYB/YBRG/RGYB/YBRG").Begin();
        Assert.Null(MoveablePieceChecker.GetHintInfo(stage.Stage));
        stage.WaitUntil(() => !stage.CanOperate);
        stage.WaitUntil(() => stage.CanOperate);
        Assert.NotNull(MoveablePieceChecker.GetHintInfo(stage.Stage));
        Assert.Equal(10, stage.MovesLeft);
    }

    /// <summary>With two plain pieces, no shuffle finds a move. Between the shakes there is time for a tool.</summary>
    [Fact]
    public void Shuffles_go_on_for_as_long_as_there_is_no_move()
    {
        using var stage = new TestStage("RG", arrange: static setting => setting.GoalSetting.InfoList[0].Num = 9).Begin();
        var shakes = 0;
        Engine.World.Find<PuzzlePieceShuffler>()!.ChangedState += isShuffling => shakes += isShuffling ? 1 : 0;
        stage.WaitUntil(() => shakes == 3);
        stage.WaitUntil(() => stage.CanOperate);
        stage.World.Run(2);
        Assert.Equal((3, true), (shakes, stage.CanOperate));
        stage.WaitUntil(() => shakes > 6);
    }

    [Fact]
    public void A_board_without_anything_to_shuffle_says_so_once_and_can_be_left_for_nothing()
    {
        using var stage = new TestStage("RR.R", arrange: static setting => setting.GoalSetting.InfoList[0].Num = 9).Begin().Match(row: 0);
        DialogBox? message = null;
        stage.WaitUntil(() => (message = Engine.World.Find<DialogBox>()) != null);
        message!.OnOkPushed();
        stage.World.Run(15);
        Assert.Equal((null, true), (Engine.World.Find<DialogBox>(), stage.CanOperate));

        stage.PressBack();
        stage.WaitUntil(() => Scenes.CurrentName == SceneName.MyRoom);
        Assert.Equal(TestStage.FullLives, TestStage.Lives);
    }

    private static Vector2Int Cell(char x) => new(x - '0', 0);

    private static List<(Vector2 Position, Vector2 Scale)> PlacesOf(TestStage stage)
    {
        var places = new List<(Vector2, Vector2)>();
        stage.Stage.SlotSet.ExecuteActionInAllSlot(slot => places.Add((slot!.Object.Position, slot.Object.LocalScale)));
        return places;
    }
}
