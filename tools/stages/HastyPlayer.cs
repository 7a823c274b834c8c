using Brindlecourt.Engine;

namespace Brindlecourt.Stages;

/// <summary>
/// A player who never waits, with more bombs and erasers than any stage gives: whatever can happen at the same time will.
/// </summary>
public sealed class HastyPlayer(PuzzleStage stage)
{
    private const float TouchesInFrame = 0.3f;
    private const float GiftsInFrame = 0.06f;

    public void DoSomething()
    {
        if (Chance.Range(0f, 1f) < GiftsInFrame)
        {
            PutSpecialPiece();
        }

        if (Chance.Range(0f, 1f) < TouchesInFrame)
        {
            var position = GetRandomPosition();
            var direction = (DirectionType)Chance.Range(0, 5);
            stage.SlotSet.GetSlot(position)?.OnTouch();
            stage.SlotSet.GetSlot(Enum.IsDefined(direction)
                ? DirectionTypeUtility.GetAdvancedVector2Int(position, direction, 1)
                : position)?.OnTouch();
        }
    }

    private void PutSpecialPiece()
    {
        if (stage.SlotSet.GetSlot(GetRandomPosition()) is not { IsLocked: false, Piece: PuzzleBasicPiece { IsMoving: false } } slot)
        {
            return;
        }

        var kind = Chance.Range(0, 6);
        slot.ChangePiece(kind < 4
            ? PuzzlePieceGenerator.Instance.GetBomb((PuzzleBombType)kind)
            : PuzzlePieceGenerator.Instance.GetOneColorEraser());
    }

    private Vector2Int GetRandomPosition() =>
        new(Chance.Range(0, stage.SlotSet.PositionMax.X + 1), Chance.Range(0, stage.SlotSet.PositionMax.Y + 1));
}
