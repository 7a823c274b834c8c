using Brindlecourt.Engine;

namespace Brindlecourt.Stages;

/// <summary>
/// A player who never waits, with more bombs and erasers than any stage gives: whatever can happen at the same time will.
/// </summary>
public sealed class HastyPlayer(PuzzleStage stage)
{
    private const int TouchPercent = 40;
    private const int GiftPercent = 10;
    private const int SpecialPercent = 50;

    public void DoSomething()
    {
        if (ProbabilityCalculator.DetectFromPercent(GiftPercent))
        {
            PutSpecialPiece();
        }

        if (ProbabilityCalculator.DetectFromPercent(TouchPercent))
        {
            var position = GetPosition();
            var direction = (DirectionType)Chance.Range(0, 5);
            Touch(position);
            Touch(Enum.IsDefined(direction) ? DirectionTypeUtility.GetAdvancedVector2Int(position, direction, 1) : position);
        }
    }

    /// <summary>Often that of a special piece.</summary>
    private Vector2Int GetPosition()
    {
        var specialSlots = stage.SlotSet.GetSlotList(PuzzlePieceType.Bomb);
        specialSlots.AddRange(stage.SlotSet.GetSlotList(PuzzlePieceType.OneColorEraser));
        return specialSlots.Count > 0 && ProbabilityCalculator.DetectFromPercent(SpecialPercent)
            ? specialSlots.GetAtRandom().Position
            : GetRandomPosition();
    }

    private void Touch(Vector2Int position)
    {
        if (stage.SlotSet.GetSlot(position) is { CanTouch: true } slot)
        {
            slot.OnTouch();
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
