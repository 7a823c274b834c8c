namespace Brindlecourt;

/// <summary>Resolves one match on the board: its pieces fly to where they are collected, or vanish, and their cells are freed.</summary>
public sealed class PuzzleMatchProcessor
{
    public const int LeastPiecesForBomb = 4;

    private readonly List<PuzzleSlot> _matchSlotList = [];
    private readonly List<PuzzleSlot> _matchAnimationSlotList = [];
    private PuzzleStage _stage = null!;

    /// <summary>Keeps the cell for a match. It may have been locked for it before, and may have lost that lock since.</summary>
    public static void LockMatchSlot(PuzzleSlot matchSlot)
    {
        if (!matchSlot.IsLockedFor(PuzzleSlotLockType.Match))
        {
            matchSlot.Lock(PuzzleSlotLockType.Match);
        }
    }

    public static void UnlockMatchSlot(PuzzleSlot matchSlot) => matchSlot.UnlockFrom(PuzzleSlotLockType.Match);

    public void OnMatch(PuzzleStage stage, PuzzleMatchSet matchSet)
    {
        _stage = stage;
        foreach (var info in matchSet.MatchingPieceInfoList)
        {
            var slot = stage.SlotSet.GetSlot(info.Position)!;
            _matchSlotList.Add(slot);
            LockMatchSlot(slot);
        }

        // The extra callback keeps the set open until every piece has begun. Without soot the match goes on at once.
        var triggerSlot = stage.SlotSet.GetSlot(matchSet.TriggerPiecePosition)!;
        var callbackSet = new CallbackSet(() => ProcessingSlots(triggerSlot));
        var finishBeginning = callbackSet.GetCallback();
        if (matchSet.MatchingPieceInfoList.Exists(static info => info.PieceType == PuzzlePieceType.InterferenceGoalBasicPiece))
        {
            _matchSlotList.ForEach(slot => ChangeInterferenceGoalBasicPieceIfNeeded(slot, callbackSet));
        }

        finishBeginning();
    }

    /// <summary>Soot spreads to the plain pieces of its match, and then they count for no goal.</summary>
    private static void ChangeInterferenceGoalBasicPieceIfNeeded(PuzzleSlot slot, CallbackSet callbackSet)
    {
        (slot.Piece as PuzzleInterferenceGoalBasicPiece)?.IsMatch = true;
        if (slot.Piece is PuzzleBasicPiece basicPiece)
        {
            var info = new PuzzlePieceInfo(PuzzlePieceType.InterferenceGoalBasicPiece, basicPiece.MatchingPieceType);
            var sootyPiece = (PuzzleInterferenceGoalBasicPiece)PuzzlePieceGenerator.Instance.GetPiece(info)!;
            sootyPiece.IsChangedWithBasicPiece = true;
            slot.ChangePiece(sootyPiece);
            LockMatchSlot(slot);
            sootyPiece.PlayAppearAnimation(callbackSet.GetCallback());
        }
    }

    private void ProcessingSlots(PuzzleSlot triggerSlot)
    {
        var isBomb = _matchSlotList.Count >= LeastPiecesForBomb;

        // The extra callback keeps the set open until every piece has begun, for some may be done at once.
        var callbackSet = new CallbackSet(OnMatchAfter);
        var finishBeginning = callbackSet.GetCallback();
        var damagePositionList = new List<Vector2Int>();
        foreach (var slot in _matchSlotList)
        {
            if (!PuzzlePieceUtility.IsBlockType(PuzzleSlotUtility.SlotToPieceType(slot)))
            {
                damagePositionList.Add(slot.Position);
                (slot as IReceiveActionTrigger)?.OnTriggerMatch();
            }

            if (!isBomb)
            {
                ProcessingSlot(slot, callbackSet);
            }
        }

        if (isBomb)
        {
            FormBomb(triggerSlot);
        }

        _stage.DamageFloors(damagePositionList, 1);
        finishBeginning();
    }

    private void ProcessingSlot(PuzzleSlot targetSlot, CallbackSet callbackSet)
    {
        if (PuzzlePieceFlyer.ShouldFlyPiece(targetSlot))
        {
            var pieceType = PuzzleSlotUtility.SlotToPieceType(targetSlot);
            if (pieceType == PuzzlePieceType.SniperPiece || PuzzlePieceUtility.ShouldFlyGoal(pieceType))
            {
                UnlockMatchSlot(targetSlot);
                PuzzlePieceFlyer.FlyIfNeeded(targetSlot, null, null);
                return;
            }

            PuzzlePieceFlyer.GetAdvancePieceProgressAction(_stage, new PuzzlePieceInfo(targetSlot.Piece))?.Invoke();
        }

        if (targetSlot.Piece is MatchingPuzzlePiece piece)
        {
            _matchAnimationSlotList.Add(targetSlot);
            piece.PlayMatchAnimation(callbackSet.GetCallback());
        }
        else
        {
            // A block over the piece that matches takes the hit.
            UnlockMatchSlot(targetSlot);
            _stage.ReleasePiece(targetSlot, null, false);
        }
    }

    private void FormBomb(PuzzleSlot triggerSlot)
    {
        var production = new PuzzleBombAppearProduction(_stage);
        _matchSlotList.ForEach(production.AddSlot);

        // The match may have been found from a piece that does not count for it.
        production.SetTriggerSlot(_matchSlotList.Contains(triggerSlot) ? triggerSlot : _matchSlotList[0]);
        production.Play(_ => _stage.StartFallingPieceDecision());
    }

    private void OnMatchAfter()
    {
        if (_matchAnimationSlotList.Count == 0)
        {
            return;
        }

        _matchAnimationSlotList.ForEach(UnlockMatchSlot);
        _matchAnimationSlotList.ForEach(slot => _stage.ReleasePiece(slot, null, false));
        _stage.StartFallingPieceDecision();
    }
}
