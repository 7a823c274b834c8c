using System.Numerics;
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
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void A_player_who_never_waits_cannot_break_the_board(int seed)
    {
        Chance.Seed(seed);
        using var board = new TestBoard(string.Join('/', Enumerable.Repeat("?????????", 12)), arrange: setting =>
        {
            setting.Init(null);
            RandomMatchingPieceDeterminer.Determine(setting);
        });
        float[] frames = [0f, 0.001f, 1f / 60f, 1f / 30f, Time.LongestFrame];
        while (board.Matches.Count < 40)
        {
            board.Step(frames[Chance.Range(0, frames.Length)]);
            var moves = MoveablePieceChecker.GetMovedAfterResults(board.Stage, board.Stage.SlotSet.GetMatchingPieceInfoSet(true));
            if (moves.Count > 0 && Chance.Range(0, 3) == 0)
            {
                var move = new PuzzleHintInfo(moves.GetAtRandom());
                board.Swap(move.TriggerPiecePosition.X, move.TriggerPiecePosition.Y, move.TriggerMoveDirectionType);
            }
        }

        board.Rest();
        board.Run(0.5);
        Assert.False(PuzzleMatchChecker.Check(board.Stage.SlotSet.GetMatchingPieceInfoSet(true)).IsMatch);
        board.Stage.SlotSet.ExecuteActionInAllSlot(slot =>
        {
            var piece = slot!.Piece!;
            Assert.Equal(
                (false, false, true, 1f, Vector2.Zero, Vector2.One),
                (slot.IsLocked, piece.IsMoving, piece.Object.IsActive, piece.Alpha, piece.Object.LocalPosition, piece.Object.LocalScale));
            Assert.Single(slot.Object.Children, static child => child.Get<PuzzlePiece>() != null);
        });
    }
}
