/*
 * Disturbs a running stage at random, one call of DoSomething before each world step. A call may
 * first swap a plain piece for a bomb or an eraser; then it either sets something off, while a
 * turn ends, or selects a tool and touches two cells. Every choice is drawn from the shared random
 * source, so a game can be repeated from its seed.
 */
namespace Brindlecourt.Stages;

/// <summary>
/// A player who never waits, with more bombs, erasers and tools than any stage gives: whatever can happen at the same time will.
/// </summary>
public sealed class HastyPlayer
{
    private const int TouchPercent = 40;
    private const int GiftPercent = 10;
    private const int SpecialPercent = 50;
    private const int ToolPercent = 3;

    private readonly PuzzleStage _stage;
    private readonly PuzzleSubItemPresenter _tools;

    public HastyPlayer(PuzzleStage stage)
    {
        _stage = stage;
        _tools = stage.Object.AddComponent<PuzzleSubItemPresenter>();
        stage.SlotSelectionProcessor.SetSubItemPresenter(_tools);
    }

    public void DoSomething()
    {
        if (ProbabilityCalculator.DetectFromPercent(GiftPercent))
        {
            PutSpecialPiece();
        }

        // Nobody can touch the board while a turn ends, but areas and lost planes go off in it.
        if (_stage.TurnEndProcessorPlayer.IsPlaying)
        {
            SetOffSomething();
            return;
        }

        if (ProbabilityCalculator.DetectFromPercent(ToolPercent))
        {
            _tools.SelectSubItem((PuzzleSubItemType)Chance.Range(0, 3));
        }

        if (ProbabilityCalculator.DetectFromPercent(TouchPercent))
        {
            // Two touches make a move: on neighbouring cells they ask for a swap, on the same cell
            // for a tap. A number that is no direction gives the tap.
            var position = GetPosition();
            var direction = (DirectionType)Chance.Range(0, 5);
            Touch(position);
            Touch(Enum.IsDefined(direction) ? DirectionTypeUtility.GetAdvancedVector2Int(position, direction, 1) : position);
        }
    }

    private void SetOffSomething()
    {
        // The shot is only the fallback: it flies when PlayIfNeeded returns false for the chosen
        // slot.
        if (ProbabilityCalculator.DetectFromPercent(GiftPercent) && _stage.SlotSet.GetSlot(GetPosition()) is { CanTouch: true } slot
            && !PuzzlePieceGimmickPlayer.PlayIfNeeded(_stage, slot, isSelectContinuous: true, unlockSlotAction: null))
        {
            PuzzlePieceFlyer.ShotSniperPieceBullet(_stage, slot.Object.Position, PuzzleSniperPieceBulletShooter.BULLET_NUM);
        }
    }

    /// <summary>Often that of a special piece.</summary>
    private Vector2Int GetPosition()
    {
        var specialSlots = _stage.SlotSet.GetSlotList(PuzzlePieceType.Bomb);
        specialSlots.AddRange(_stage.SlotSet.GetSlotList(PuzzlePieceType.OneColorEraser));
        return specialSlots.Count > 0 && ProbabilityCalculator.DetectFromPercent(SpecialPercent)
            ? specialSlots.GetAtRandom().Position
            : GetRandomPosition();
    }

    private void Touch(Vector2Int position)
    {
        // A step from the edge can lead to a position without a slot, so a missing slot is passed
        // over like one that can't be touched.
        if (_stage.SlotSet.GetSlot(position) is { CanTouch: true } slot)
        {
            slot.OnTouch();
        }
    }

    private void PutSpecialPiece()
    {
        // Only a plain piece that lies still in an unlocked slot is replaced; a missing slot fails
        // the pattern too.
        if (_stage.SlotSet.GetSlot(GetRandomPosition()) is not { IsLocked: false, Piece: PuzzleBasicPiece { IsMoving: false } } slot)
        {
            return;
        }

        var kind = Chance.Range(0, 6);
        // Kinds 0 to 3 are cast to a bomb type, and anything above gives an eraser.
        slot.ChangePiece(kind < 4
            ? PuzzlePieceGenerator.Instance.GetBomb((PuzzleBombType)kind)
            : PuzzlePieceGenerator.Instance.GetOneColorEraser());
    }

    private Vector2Int GetRandomPosition() =>
        new(Chance.Range(0, _stage.SlotSet.PositionMax.X + 1), Chance.Range(0, _stage.SlotSet.PositionMax.Y + 1));
}
