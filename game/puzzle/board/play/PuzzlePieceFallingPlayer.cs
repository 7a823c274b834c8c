namespace Brindlecourt;

/// <summary>
/// Lets pieces fall and new ones follow until no cell has room, and has each looked at for a match where it comes to rest.
/// </summary>
public sealed class PuzzlePieceFallingPlayer : Behaviour
{
    /// <summary>About how long a piece takes to fall past one cell.</summary>
    private const float PassSeconds = 0.1f;

    private readonly List<PuzzlePieceFaller> _playingFallerList = [];
    private readonly List<PuzzlePieceFaller> _advancingFallerList = [];
    private PuzzleStage _stage = null!;
    private PuzzleLandingMatcher _matcher = null!;
    private PuzzleAdjustValue _adjustValue = null!;

    public void Init(PuzzleStage stage)
    {
        _stage = stage;
        _matcher = new PuzzleLandingMatcher(stage);
        _adjustValue = PuzzleAdjustValue.Instance;
    }

    /// <summary>Sets everything in motion that has room below it, and fills up from above.</summary>
    public void StartDecision()
    {
        CreateFallerIfNeeded();
        SpawnIfNeeded();
    }

    protected override void OnUpdate()
    {
        if (_playingFallerList.Count > 0)
        {
            AdvanceFall(Time.Delta);
        }

        _matcher.MatchWaitingSlots(Time.Delta);
    }

    /// <summary>The lower of two pieces is served first, and of two in a row the one farther right.</summary>
    private static int CompareTargets(PuzzlePieceFaller a, PuzzlePieceFaller b)
    {
        var (cellA, cellB) = (a.TargetPuzzleSlot!.Position, b.TargetPuzzleSlot!.Position);
        return cellA.Y != cellB.Y ? cellA.Y.CompareTo(cellB.Y) : cellB.X.CompareTo(cellA.X);
    }

    private void CreateFallerIfNeeded()
    {
        var max = _stage.SlotSet.PositionMax;
        for (var y = 0; y <= max.Y; y++)
        {
            for (var x = max.X; x >= 0; x--)
            {
                if (_stage.SlotSet.GetSlot(new Vector2Int(x, y)) is { } slot
                    && PuzzlePieceFallingCalculator.GetFallSlotIfneeded(_stage, slot) is { } target)
                {
                    var faller = AddFaller(slot.Piece!);
                    UpdateFaller(faller, slot, target);
                }
            }
        }
    }

    private void SpawnIfNeeded() => _stage.PieceSpawner.SpawnIfNeeded(_stage, Spawn);

    private void Spawn(PuzzlePiece piece, Vector2Int position)
    {
        if (PuzzlePieceFallingCalculator.GetFallSlotIfneeded(_stage, position, isSpawn: false) is { } target)
        {
            Send(AddFaller(piece), target);
        }
    }

    private PuzzlePieceFaller AddFaller(PuzzlePiece piece)
    {
        var faller = new PuzzlePieceFaller(piece, _adjustValue);
        _playingFallerList.Add(faller);
        return faller;
    }

    private void UpdateFaller(PuzzlePieceFaller faller, PuzzleSlot fromPuzzleSlot, in PuzzleFallTarget target)
    {
        // Before a slide, a gap or a warp the piece stands still for a moment, which may be enough for a match.
        if (GetDistance(fromPuzzleSlot, target.Slot) > 1 && CheckMatchAfterFalling(faller))
        {
            _playingFallerList.Remove(faller);
            return;
        }

        fromPuzzleSlot.SetPiece(null, true);
        Send(faller, target);
        PassTrellises(fromPuzzleSlot.Position, target.Slot.Position);
    }

    private void PassTrellises(Vector2Int start, Vector2Int end)
    {
        for (var y = start.Y - 1; start.X == end.X && y > end.Y; y--)
        {
            (_stage.SlotSet.GetSlot(start with { Y = y }) as PuzzleDamageReleasePassThroughSlot)?.PassPiece((start.Y - 1 - y) * PassSeconds);
        }
    }

    /// <summary>The piece belongs to the target cell at once; its picture follows.</summary>
    private void Send(PuzzlePieceFaller faller, in PuzzleFallTarget target)
    {
        var piece = faller.TargetPiece;
        var currentSlot = _stage.SlotSet.GetSlot(_stage.SlotSet.WorldPositionToSlotPosition(piece.Object.Position));
        target.Slot.SetPiece(piece, false);
        target.Slot.Lock(PuzzleSlotLockType.Fall);
        faller.TargetPuzzleSlot = target.Slot;
        piece.StopLandingIfNeeded();

        var isTransparent = currentSlot == null || !PuzzleSlotUtility.CanPutPiece(currentSlot);
        if (target.WarpEntrance is { } warpEntrance)
        {
            _stage.TurnEndProcessorPlayer.WarpSlotPassingNumCounter.IncreaseCount(warpEntrance);
            faller.BeginWarp(isTransparent, OnFinishedFall);
        }
        else
        {
            faller.BeginFall(isTransparent, OnFinishedFall);
        }
    }

    private void AdvanceFall(float deltaTime)
    {
        // Pieces that set out meanwhile begin with the next frame.
        _advancingFallerList.Clear();
        _advancingFallerList.AddRange(_playingFallerList);
        _advancingFallerList.Sort(CompareTargets);
        foreach (var faller in _advancingFallerList)
        {
            if (faller.TargetPuzzleSlot!.Piece == faller.TargetPiece)
            {
                faller.AdvanceFall(deltaTime);
            }
            else
            {
                // Something has taken the piece out of the air.
                _playingFallerList.Remove(faller);
                faller.Stop();
            }
        }
    }

    private void OnFinishedFall(PuzzlePieceFaller targetFaller)
    {
        var slot = targetFaller.TargetPuzzleSlot!;
        slot.UnlockFrom(PuzzleSlotLockType.Fall);

        if (PuzzlePieceFallingCalculator.GetFallSlotIfneeded(_stage, slot) is { } target)
        {
            UpdateFaller(targetFaller, slot, target);
        }
        else
        {
            FinishFall(targetFaller);
        }

        SpawnIfNeeded();
    }

    private void FinishFall(PuzzlePieceFaller targetFaller)
    {
        _playingFallerList.Remove(targetFaller);
        if (PuzzleFallingQuotaPiece.FinishFallIfNeeded(_stage, targetFaller.TargetPuzzleSlot!))
        {
            CreateFallerIfNeeded();
        }
        else if (!CheckMatchAfterFalling(targetFaller))
        {
            targetFaller.Landed();
        }
    }

    private bool CheckMatchAfterFalling(PuzzlePieceFaller targetFaller) => _matcher.MatchIfLanded(targetFaller.TargetPuzzleSlot);

    private static int GetDistance(PuzzleSlot slotA, PuzzleSlot slotB) =>
        Math.Abs(slotA.Position.X - slotB.Position.X) + Math.Abs(slotA.Position.Y - slotB.Position.Y);
}
