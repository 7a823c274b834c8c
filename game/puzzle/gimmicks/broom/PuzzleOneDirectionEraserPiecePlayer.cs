/*
 * Carries out one broom's sweep. Play locks the broom's cell, sorts the cells ahead through
 * FindTargets and TakeSlot, and starts the broom's animation, which later sets _isPlaying. From
 * then on OnUpdate calls Advance each frame to move this object, hit the floor cell by cell and
 * damage the targets it has passed. Busy cells are handed to DamageWhenFree, which can outlast the
 * sweep. The broom itself is removed by FinishInvoke when its animation ends, independently of the
 * sweep.
 */
using System.Collections;

namespace Brindlecourt;

/// <summary>What a broom sweeps before it: it runs from its cell to the edge of the board and hits every cell on the way.</summary>
public sealed class PuzzleOneDirectionEraserPiecePlayer : ReuseBehaviour
{
    /// <summary>Nothing withstands it.</summary>
    private const int Damage = 99;
    private const int FloorDamage = 3;

    private readonly List<PuzzleSlot> _particleTargetSlotList = [];
    /// <summary>
    /// Cells to hit once passed: those this sweep locked itself, and closed drawers under their own
    /// lock.
    /// </summary>
    private readonly List<PuzzleSlot> _lockedSlotList = [];

    /// <summary>Cells in which somebody else is at work, with what lay there.</summary>
    private readonly List<(PuzzleSlot Slot, List<PuzzlePiece> Pieces)> _busySlotList = [];
    private PuzzleStage _stage = null!;
    private DirectionType _directionType;
    private Vector2 _startPosition;
    private Vector2 _endPosition;
    /// <summary>
    /// The last cell whose floor was handled. It starts at the broom's own cell, whose floor
    /// FinishInvoke hits instead.
    /// </summary>
    private Vector2Int _currentSlotPosition;
    private float _currentTime;
    private bool _isPlaying;

    public void Play(PuzzleStage stage, PuzzleSlot oneDirectionEraserPieceSlot)
    {
        _stage = stage;
        _isPlaying = false;
        _currentTime = 0f;
        _particleTargetSlotList.Clear();
        _lockedSlotList.Clear();
        _busySlotList.Clear();

        var piece = (PuzzleOneDirectionEraserPiece)oneDirectionEraserPieceSlot.Piece!;
        _directionType = piece.DirectionType;
        _currentSlotPosition = oneDirectionEraserPieceSlot.Position;
        _startPosition = piece.Object.Position;
        // Stays here if there is no target; otherwise FindTargets moves it to the last one.
        _endPosition = _startPosition;
        Object.Position = _startPosition;
        oneDirectionEraserPieceSlot.Lock(PuzzleSlotLockType.OneDirectionEraserPieceTarget);
        FindTargets();
        piece.PlayInvokeAnimation(() => _isPlaying = true, () => FinishInvoke(stage, oneDirectionEraserPieceSlot, piece));
    }

    protected override void OnUpdate()
    {
        if (!_isPlaying)
        {
            return;
        }

        if (_stage.IsSkip)
        {
            Release();
        }
        else
        {
            Advance();
        }
    }

    /// <summary>
    /// Static, with its cell and piece passed in, because the sweep may be over and this object in
    /// use for another before the animation ends.
    /// </summary>
    private static void FinishInvoke(PuzzleStage stage, PuzzleSlot slot, PuzzleOneDirectionEraserPiece piece)
    {
        PuzzlePieceReleaser.ReleasePiece(stage, piece);
        slot.SetPiece(null, true);
        stage.DamageFloor(slot.Position, FloorDamage);
        stage.StartFallingPieceDecision();
    }

    /// <summary>
    /// Sweeping right from (2, 4) with a maximum X of 8, it checks (3, 4) to (8, 4). Gaps are
    /// stepped over and do not end the line; cells already locked for a broom are passed over too.
    /// </summary>
    private void FindTargets()
    {
        var max = _stage.SlotSet.PositionMax;
        for (var position = Next(_currentSlotPosition); position.X >= 0 && position.X <= max.X && position.Y >= 0 && position.Y <= max.Y;
            position = Next(position))
        {
            if (_stage.SlotSet.GetSlot(position) is { } slot
                && (PuzzleSlotUtility.CanPutPiece(slot) || slot is IReceiveBlastPuzzleSlot)
                && !slot.IsLockedFor(PuzzleSlotLockType.OneDirectionEraserPieceTarget))
            {
                _particleTargetSlotList.Add(slot);
                _endPosition = slot.Object.Position;
                TakeSlot(slot);
            }
        }

        Vector2Int Next(Vector2Int position) => DirectionTypeUtility.GetAdvancedVector2Int(position, _directionType, 1);
    }

    /// <summary>
    /// A locked cell that fits neither list, such as one with a block locked for a match, stays a
    /// particle target but its piece is not hit.
    /// </summary>
    private void TakeSlot(PuzzleSlot slot)
    {
        if (!slot.IsLocked)
        {
            slot.Lock(PuzzleSlotLockType.OneDirectionEraserPieceTarget);
            _lockedSlotList.Add(slot);
        }
        else if (slot is PuzzleDamageReleaseSlot { ShouldReceiveBlast: true })
        {
            // A closed drawer keeps its own lock.
            _lockedSlotList.Add(slot);
        }
        else if (!PuzzleSlotUtility.IsSemiPermanentLock(slot)
            && !(slot.Piece is PuzzleBlockPiece && slot.CurrentLockType == PuzzleSlotLockType.Match))
        {
            _busySlotList.Add((slot, PuzzleSlotUtility.GetAllPiece(slot)));
        }
    }

    private void Advance()
    {
        var duration = PuzzleAdjustValue.Instance.OneDirectionEraserPieceAnimationTime;
        _currentTime = Math.Min(_currentTime + Time.Delta, duration);
        Object.Position = Vector2.Lerp(_startPosition, _endPosition, _currentTime / duration);

        // A long frame takes it over several cells.
        var slotPosition = _stage.SlotSet.WorldPositionToSlotPosition(Object.Position);
        // From (2, 4) to (5, 4) in one frame, the floors of (3, 4), (4, 4) and (5, 4) are each hit
        // once.
        while (_currentSlotPosition != slotPosition)
        {
            DirectionTypeUtility.Advance(ref _currentSlotPosition, DirectionTypeUtility.GetDirectionType(_currentSlotPosition, slotPosition), 1);
            _stage.DamageFloor(_currentSlotPosition, FloorDamage);
        }

        var isFinished = _currentTime >= duration;
        PlayParticles(isFinished);
        // FindAll returns a new list, so removing inside the loop is allowed. The sweep stops at
        // the last target's centre, where IsPassed is still false, so that cell is hit through
        // isFinished.
        foreach (var slot in _lockedSlotList.FindAll(slot => isFinished || IsPassed(slot)))
        {
            _lockedSlotList.Remove(slot);

            // If the cell was cleared since, it was also unlocked, and something else may match there by now.
            if (slot.IsLockedFor(PuzzleSlotLockType.OneDirectionEraserPieceTarget))
            {
                DamagePiece(_stage, slot);
            }
            else
            {
                (slot as PuzzleDamageReleaseSlot)?.OnReceiveBlast(Damage);
            }
        }

        foreach (var (slot, pieces) in _busySlotList.FindAll(busy => isFinished || IsPassed(busy.Slot)))
        {
            _busySlotList.Remove((slot, pieces));
            // Run by the stage, because this object is released when the sweep ends.
            _stage.StartRoutine(DamageWhenFree(_stage, slot, pieces));
        }

        if (isFinished)
        {
            Release();
        }
    }

    /// <summary>
    /// Moving right, a point 0.5 beyond a cell's centre gives 0.5 and counts as passed; exactly on
    /// the centre gives 0 and does not.
    /// </summary>
    private bool IsPassed(PuzzleSlot slot) =>
        Vector2.Dot(Object.Position - slot.Object.Position, DirectionTypeUtility.DirectionTypeToVector2(_directionType)) > 0f;

    /// <summary>One a frame, unless the sweep is over.</summary>
    private void PlayParticles(bool isFinished)
    {
        // The list is in path order, so while the first cell is not passed, those behind it need
        // no check.
        while (_particleTargetSlotList.Count > 0 && (isFinished || IsPassed(_particleTargetSlotList[0])))
        {
            var slot = _particleTargetSlotList.GetAndRemove(0);
            PuzzleProductionGenerator.Instance
                .PlayParticle(PuzzleParticleType.InvokeOneDirectionEraserPieceParticle, slot.Object.Position)
                .Object.LocalAngle = _directionType switch
                {
                    DirectionType.Bottom => 180f,
                    DirectionType.Left => 90f,
                    DirectionType.Right => -90f,
                    _ => 0f,
                };
            if (!isFinished)
            {
                return;
            }
        }
    }

    /// <summary>What has fallen into the cell since is spared.</summary>
    private static IEnumerator DamageWhenFree(PuzzleStage stage, PuzzleSlot slot, List<PuzzlePiece> pieces)
    {
        while (slot.IsLocked)
        {
            yield return null;
        }

        if (slot.Piece != null && pieces.Contains(slot.Piece))
        {
            // Locked again because DamagePiece unlocks from this very type when the erasure is
            // done.
            slot.Lock(PuzzleSlotLockType.OneDirectionEraserPieceTarget);
            DamagePiece(stage, slot);
        }
    }

    private static void DamagePiece(PuzzleStage stage, PuzzleSlot slot)
    {
        if (slot is IReceiveBlastPuzzleSlot { ShouldReceiveBlast: true } receiver)
        {
            receiver.OnReceiveBlast(Damage);
        }

        // The unlock waits for Erase to call back. If that has not happened yet, the cell is still
        // locked at the check below and no eraser is set off.
        PuzzleSlotUtility.Erase(
            stage, slot, Damage, shouldPlayParticle: true, () => slot.UnlockFrom(PuzzleSlotLockType.OneDirectionEraserPieceTarget), null);

        // The hit may have freed an eraser.
        if (slot is { IsLocked: false, Piece: PuzzleOneColorEraser })
        {
            PuzzleOneColorEraserPlayerCreator.PlayOneColorEraserAtRandom(stage, slot);
        }
    }
}
