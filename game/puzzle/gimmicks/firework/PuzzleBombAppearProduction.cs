namespace Brindlecourt;

/// <summary>Lets the pieces of a large match run together and leave a bomb behind.</summary>
public sealed class PuzzleBombAppearProduction(PuzzleStage stage)
{
    private const string GENERATE_SE = "SE/GenerateBomb";

    // The piece in the middle seems to take in the others.
    private const float SwollenScale = 1.3f;
    private const float PressedScale = 0.7f;

    private readonly List<PuzzleSlot> _slotList = [];
    private PuzzleSlot _triggerSlot = null!;
    private PuzzleBombType _bombType;
    private Sequence? _moveSequence;
    private PuzzleBomb? _appearingBomb;
    private bool _hasAppeared;
    private Action<PuzzleBombAppearProduction>? _callback;

    /// <summary>The matched cells that still take part.</summary>
    public IReadOnlyList<PuzzleSlot> SlotList => _slotList;

    public void AddSlot(PuzzleSlot slot)
    {
        _slotList.Add(slot);
        slot.Lock(PuzzleSlotLockType.AppearBomb);
    }

    /// <param name="slot">One of the matched cells. The bomb appears there.</param>
    public void SetTriggerSlot(PuzzleSlot slot) => _triggerSlot = slot;

    /// <param name="callback">Runs when the bomb is ready.</param>
    public void Play(Action<PuzzleBombAppearProduction>? callback)
    {
        _callback = callback;
        _bombType = GetBombType(_slotList.Count);
        stage.Score.RecordCreatedBomb(_bombType);
        foreach (var slot in _slotList.Where(slot => slot != _triggerSlot).ToList())
        {
            LeaveOutIfNeeded(slot);
        }

        PlayMove();
        SEManager.Instance?.Play(GENERATE_SE);
    }

    /// <summary>Shows the bomb at once.</summary>
    public void Skip()
    {
        _moveSequence?.Complete();
        _appearingBomb?.FinishAppearAnimation();
    }

    private static PuzzleBombType GetBombType(int pieceNum) => pieceNum switch
    {
        5 => PuzzleBombType.Medium,
        6 => PuzzleBombType.Large,
        >= 7 => PuzzleBombType.Oversized,
        _ => PuzzleBombType.Small,
    };

    /// <summary>Blocks take their hit where they are, and some pieces vanish there.</summary>
    private void LeaveOutIfNeeded(PuzzleSlot slot)
    {
        if (slot.Piece is MatchingPuzzlePiece { ShouldMoveWhenGeneratingBomb: false } piece)
        {
            piece.PlayVanishParticleType(isBomb: false);
            Leave();
            stage.DeletePiece(slot, false, null);
        }
        else if (slot.Piece is PuzzleBlockPiece block)
        {
            Leave();
            block.GetUnderMatchingPieceIfNeeded()?.PlayMatchUnderBlockAnimation(block.PieceType, null);
            stage.ReleasePiece(slot, null, false);
        }

        void Leave()
        {
            _slotList.Remove(slot);
            slot.UnlockFrom(PuzzleSlotLockType.AppearBomb);
        }
    }

    private void PlayMove()
    {
        var adjustValue = PuzzleAdjustValue.Instance;
        _moveSequence = new Sequence(stage.Object);
        foreach (var slot in _slotList)
        {
            if (slot.Piece is not { } piece)
            {
                continue;
            }

            piece.StopLandingIfNeeded();
            if (slot == _triggerSlot)
            {
                Join(piece.Object.ScaleTo(piece is PuzzleBlockPiece ? 1f : SwollenScale, adjustValue.BombCombineTime));
                continue;
            }

            Join(piece.Object.MoveTo(_triggerSlot.Object.Position, adjustValue.BombCombineTime));
            Join(piece.Object.ScaleTo(PressedScale, adjustValue.BombCombineTime));
            PuzzleProductionGenerator.Instance.PlayReplacementParticle(slot, _triggerSlot);
        }

        _moveSequence.OnEnd(() =>
        {
            _moveSequence = null;
            ReleasePieces();
        });

        void Join(Tween tween) => _moveSequence.Join(tween.With(adjustValue.BombCombineAnimationCurve));
    }

    private void ReleasePieces()
    {
        // The extra callback keeps the set open until every piece has begun.
        var callbackSet = new CallbackSet(AppearBomb);
        var finishBeginning = callbackSet.GetCallback();

        // Snipers look for their targets when the others have gone.
        foreach (var slot in _slotList.OrderBy(static slot => PuzzleSlotUtility.SlotToPieceType(slot) == PuzzlePieceType.SniperPiece))
        {
            slot.UnlockFrom(PuzzleSlotLockType.AppearBomb);
            ReleasePiece(slot, callbackSet);
        }

        finishBeginning();
    }

    private void ReleasePiece(PuzzleSlot slot, CallbackSet callbackSet)
    {
        var isTrigger = slot == _triggerSlot;
        Action<PuzzleSlot>? afterLockAction = isTrigger ? LockTriggerIfNeeded : null;
        if (!PuzzlePieceFlyer.ShouldFlyPiece(slot))
        {
            stage.ReleasePiece(slot, afterLockAction, isAppearedBombSlot: isTrigger);
            return;
        }

        var isFlying = PuzzlePieceUtility.ShouldFlyGoal(PuzzleSlotUtility.SlotToPieceType(slot));
        PuzzlePieceFlyer.FlyIfNeeded(slot, isFlying ? callbackSet.GetCallback() : null, afterLockAction);
    }

    /// <summary>Nothing may come into the cell, or leave it, before the bomb is there. A block that stays sees to that itself.</summary>
    private void LockTriggerIfNeeded(PuzzleSlot slot)
    {
        if (!_hasAppeared && slot.Piece is not PuzzleBlockPiece)
        {
            slot.Lock(PuzzleSlotLockType.BombAppearTrigger);
        }
    }

    private void AppearBomb()
    {
        _hasAppeared = true;
        _appearingBomb = PuzzlePieceGenerator.Instance.GetBomb(_bombType);
        var isUnderBlock = _triggerSlot.Piece is PuzzleBlockPiece;
        if (isUnderBlock)
        {
            PutUnderBlock((PuzzleBlockPiece)_triggerSlot.Piece!, _appearingBomb);
        }
        else
        {
            var formerPiece = _triggerSlot.Piece;
            _triggerSlot.SetPiece(_appearingBomb, true);
            _triggerSlot.Lock(PuzzleSlotLockType.BombAppearTrigger);
            Remove(formerPiece);
        }

        _appearingBomb.PlayAppearAnimation(FinishAppear, shouldPlayParticle: true, isUnderBlock);
        stage.StartFallingPieceDecision();
    }

    private void PutUnderBlock(PuzzleBlockPiece block, PuzzleBomb bomb)
    {
        while (block.UnderPiece is PuzzleBlockPiece underBlock)
        {
            block = underBlock;
        }

        var formerPiece = block.ReleaseUnderPiece();
        block.SetUnderPiece(bomb);
        Remove(formerPiece);
    }

    /// <summary>A piece that came free under a breaking block, or that lies under one: it has matched, and the bomb takes its place.</summary>
    private void Remove(PuzzlePiece? piece)
    {
        if (piece == null)
        {
            return;
        }

        if (PuzzlePieceFlyer.ExistGoal(piece))
        {
            PuzzlePieceFlyer.PlayToGoalPieceProduction(piece);
        }

        if (piece is PuzzleSniperPiece)
        {
            PuzzleSniperPieceBulletShooter.Shot(stage, piece.Object.Position, PuzzleSniperPieceBulletShooter.BULLET_NUM);
        }

        PuzzlePieceReleaser.ReleasePiece(stage, piece);
    }

    private void FinishAppear()
    {
        _appearingBomb = null;
        _triggerSlot.UnlockFrom(PuzzleSlotLockType.BombAppearTrigger);
        _callback?.Invoke(this);
    }
}
