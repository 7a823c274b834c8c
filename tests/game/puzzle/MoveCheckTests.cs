namespace Brindlecourt.Tests;

public sealed class MoveCheckTests
{
    [Theory]
    [InlineData(PuzzlePieceType.ObstaclePiece, true)]
    [InlineData(PuzzlePieceType.OneColorEraser, true)]
    [InlineData(PuzzlePieceType.SniperPiece, true)]
    [InlineData(PuzzlePieceType.FallingQuotaPiece, false)]
    [InlineData(PuzzlePieceType.HardPiece, false)]
    public void An_eraser_can_start_a_stage_beside_a_piece_that_it_erases(PuzzlePieceType neighbor, bool isMove)
    {
        var stage = BoardPicture.Stage("..");
        stage.GetPieceInfoSet(new Vector2Int(0, 0)).Init(new PuzzlePieceInfo(PuzzlePieceType.OneColorEraser));
        stage.GetPieceInfoSet(new Vector2Int(1, 0)).Init(new PuzzlePieceInfo(neighbor));
        Assert.Equal(isMove, MoveablePieceChecker.ExistOneColorEraserSlot(stage));

        stage.ChangeMoatState(new Vector2Int(0, 0), DirectionType.Right);
        Assert.False(MoveablePieceChecker.ExistOneColorEraserSlot(stage));
    }
}
