/*
 * Runs one eraser from its start to its report through timers and callbacks. Begin locks the
 * eraser and its targets and sends a particle to each target; when the last has arrived,
 * BeginDelay waits, and BeginDisappearance then deletes the eraser and either sends off or
 * vanishes each target. The OneColorEraserTarget lock holds the cells from Begin until their
 * pieces go. The callback given to Begin runs once the vanishing pieces are done, or earlier if
 * Skip is called after the eraser has fired.
 */
namespace Brindlecourt;

/// <summary>One eraser at work: it marks its targets one after the other, waits a moment and removes them all at once.</summary>
public sealed class PuzzleOneColorEraserPlayer(PuzzleStage stage, List<PuzzleSlot> targetSlotList, PuzzleSlot oneColorEraserSlot)
{
    private const string INVOKE_SE = "SE/InvokeOneColorEraser";
    private const float ParticleIntervalSeconds = 0.05f;

    /// <summary>
    /// Holds the staggered particle starts and the delay before firing, so that Skip can stop
    /// whichever are still pending.
    /// </summary>
    private readonly List<Tween> _timerList = [];
    private ReuseParticlePlayer? _driftParticlePlayer;
    private Action<PuzzleOneColorEraserPlayer, Vector2>? _callback;
    /// <summary>
    /// Stopping timers does not recall particles already in flight; their callbacks can still
    /// complete the set, and this flag then keeps BeginDelay from going on.
    /// </summary>
    private bool _isSkip;

    /// <summary>None before the eraser has fired, and after it was told.</summary>
    private Action? _finishAction;

    /// <summary>A target has flown off to where it is collected: from which cell, and what it was.</summary>
    public event Action<Vector2Int, PuzzlePieceInfo>? DeletedPiece;

    /// <summary>What an eraser does to a piece that it hits.</summary>
    public static void PlayVanishWithOneColorEraserAnimation(PuzzlePiece piece, Action? callback)
    {
        PuzzleProductionGenerator.Instance.PlayVanishPieceParticle(piece, PuzzleProductionGenerator.VanishType.OneColorEraser);
        piece.PlayAwaitedAnimation(AnimationKey.VANISH_WITH_ONE_COLOR_ERASER, () =>
        {
            // Pieces are reused, so the scale is put back before the callback can release this
            // one.
            piece.Object.LocalScale = Vector2.One;
            callback?.Invoke();
        });
    }

    /// <param name="callback">Gets the place of the eraser when all has vanished.</param>
    public void Begin(Action<PuzzleOneColorEraserPlayer, Vector2> callback)
    {
        // The target list must not be empty, since BeginDisappearance reads its first entry; the
        // creator handles an empty list without making a player.
        _callback = callback;
        var position = oneColorEraserSlot.Object.Position;
        stage.Score.RecordUsedOneColorEraserPosition(position);
        stage.Score.AddOneColorEraserTargetCount(position, targetSlotList.Count);
        oneColorEraserSlot.Lock(PuzzleSlotLockType.OneColorEraserTarget);
        targetSlotList.ForEach(static slot => slot.Lock(PuzzleSlotLockType.OneColorEraserTarget));

        (oneColorEraserSlot.Piece as PuzzleOneColorEraser)?.PlayWaitInvokeAnimation();
        _driftParticlePlayer = PuzzleProductionGenerator.Instance.PlayParticle(PuzzleParticleType.OneColorEraserDriftParticle, position);
        PlayToPieceParticles();
    }

    /// <summary>Stops where it is, for good. An eraser that has fired is through.</summary>
    public void Skip()
    {
        _isSkip = true;
        _timerList.ForEach(static timer => timer.Stop());
        _driftParticlePlayer?.Release();
        // Before firing this is null and nothing is reported, which is why the creator clears its
        // player list itself. After firing it reports at once, without waiting for the vanish
        // animations.
        _finishAction?.Invoke();
    }

    private void PlayToPieceParticles()
    {
        var callbackSet = new CallbackSet(BeginDelay);
        for (var i = 0; i < targetSlotList.Count; i++)
        {
            var (slot, callback) = (targetSlotList[i], callbackSet.GetCallback());
            // Starts are 0.05 seconds apart: the first target has no delay, the third (i = 2)
            // waits 0.1 seconds.
            _timerList.Add(stage.Object.CallAfter(i * ParticleIntervalSeconds, () => PlayToPieceParticle(slot, callback)));
        }
    }

    private void PlayToPieceParticle(PuzzleSlot slot, Action callback)
    {
        var player = PuzzleProductionGenerator.Instance.PlayParticle(
            PuzzleParticleType.OneColorEraserToPieceParticle, oneColorEraserSlot.Object.Position);
        ((ToGoalParticlePlayer)player).Init(
            PuzzleAdjustValue.Instance.OneColorEraserToPieceParticleInfo,
            slot.Object.Position,
            () =>
            {
                // The target is looked up on arrival and may be null by then; the callback runs
                // regardless, or the set would never complete.
                PuzzleSlotUtility.GetOneColorEraserTargetPieceIfNeeded(slot)?.PlayLoopAnimation(AnimationKey.WAIT_INVOKE_ONE_COLOR_ERASER);
                callback();
            },
            null);
    }

    private void BeginDelay()
    {
        if (_isSkip)
        {
            return;
        }

        _driftParticlePlayer!.Release();
        _timerList.Add(stage.Object.CallAfter(PuzzleAdjustValue.Instance.OneColorEraserDisappearanceDelay, BeginDisappearance));
    }

    private void BeginDisappearance()
    {
        var position = oneColorEraserSlot.Object.Position;
        AffectedToAdjacentMatchProcessor.BeginDeleteByOneColorEraser(stage);
        SEManager.Instance?.Play(INVOKE_SE);
        PuzzleProductionGenerator.Instance.PlayParticle(PuzzleParticleType.InvokeOneColorEraserParticle, position);
        AffectedToAdjacentMatchProcessor.OnDeleteOneColorEraser(stage, oneColorEraserSlot, targetSlotList[0]);
        DeleteOneColorEraser();

        // The extra callback keeps the set open until every piece has begun, for some may be done at once.
        _finishAction = () =>
        {
            // Cleared before the call, so that a second finish, from Skip or from the callback
            // set, does nothing.
            _finishAction = null;
            _callback?.Invoke(this, position);
        };
        // Reads the field when the set completes instead of capturing the action, so it finds null
        // if Skip has already reported.
        var callbackSet = new CallbackSet(() => _finishAction?.Invoke());
        var finishBeginning = callbackSet.GetCallback();
        foreach (var slot in targetSlotList)
        {
            slot.OnDamageInObject(1);
            if (PuzzlePieceFlyer.ShouldFlyPiece(slot))
            {
                // Takes no callback from the set: pieces that fly off do not hold up the finish,
                // only vanishing ones do.
                SendOff(slot);
            }
            else
            {
                VanishPiece(slot, callbackSet.GetCallback());
            }
        }

        finishBeginning();
    }

    private void DeleteOneColorEraser()
    {
        oneColorEraserSlot.UnlockFrom(PuzzleSlotLockType.OneColorEraserTarget);
        if (!PuzzlePieceFlyer.FlyIfNeeded(oneColorEraserSlot, null, null))
        {
            stage.DeletePiece(oneColorEraserSlot, shouldDamageSlot: true, null);
            (oneColorEraserSlot as IReceiveActionTrigger)?.OnTriggerGimmick();
        }
    }

    private void SendOff(PuzzleSlot slot)
    {
        // Taken before DeletePiece, because the event below still has to tell what the piece was.
        var pieceInfo = new PuzzlePieceInfo(slot.Piece);
        PuzzleProductionGenerator.Instance.PlayParticle(PuzzleParticleType.VanishPieceOfGoalParticle, slot.Object.Position);
        PuzzleProductionGenerator.Instance.PlayVanishPieceParticle(slot.Piece!, PuzzleProductionGenerator.VanishType.OneColorEraser);
        slot.UnlockFrom(PuzzleSlotLockType.OneColorEraserTarget);
        stage.DeletePiece(slot, shouldDamageSlot: true, null);
        DeletedPiece?.Invoke(slot.Position, pieceInfo);
    }

    private void VanishPiece(PuzzleSlot slot, Action callback)
    {
        AffectedToAdjacentMatchProcessor.OnDeleteByOneColorEraser(stage, slot);
        stage.DamageFloor(slot.Position, 1);
        var targetPiece = PuzzleSlotUtility.GetOneColorEraserTargetPieceIfNeeded(slot)!;
        // The two differ when something lies over the target: slot.Piece is then the cover, and
        // only that is released, while the target drops its waiting animation and stays.
        if (targetPiece == slot.Piece)
        {
            PlayVanishWithOneColorEraserAnimation(targetPiece, () =>
            {
                ReleasePiece(slot);
                callback();
            });
        }
        else
        {
            // The block over it takes the hit.
            targetPiece.PlayIdleAnimation();
            PuzzleProductionGenerator.Instance.PlayVanishPieceParticle(slot.Piece!, PuzzleProductionGenerator.VanishType.OneColorEraser);
            ReleasePiece(slot);
            // No animation is awaited here, so this can run while the loop in BeginDisappearance
            // is still handing out callbacks.
            callback();
        }
    }

    private void ReleasePiece(PuzzleSlot slot)
    {
        // The animation takes time, and the cell may have lost this lock meanwhile; its piece is
        // then left alone, but falling is still requested.
        if (slot.IsLockedFor(PuzzleSlotLockType.OneColorEraserTarget))
        {
            slot.Unlock();
            stage.ReleasePiece(slot, null, false);
        }

        stage.StartFallingPieceDecision();
    }
}
