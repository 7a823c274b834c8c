namespace Brindlecourt;

/// <summary>After the clear: sets off, one after the other, every bomb and eraser that is left on the board.</summary>
public sealed class PuzzleSpecialGimmickAutoExplosioner : Behaviour
{
    private const float BombIntervalSeconds = 0.3f;
    private const float RetrySeconds = 0.1f;
    private const float LongestRestSeconds = 5f;

    private readonly List<PuzzleSlot> _bombSlotList = [];
    private readonly List<PuzzleSlot> _oneColorEraserSlotList = [];
    private PuzzleStage _stage = null!;
    private Action? _callback;
    private bool _isWorking;
    private bool _isExplosionBomb;
    private float _explosionBombLimit;
    private float _oneColorEraserWait;
    private float _restSeconds;

    /// <summary>The eraser at work and its cell. The next one waits until it has gone.</summary>
    private (PuzzleSlot? Slot, PuzzlePiece? Piece) _currentOneColorEraser;

    /// <summary>
    /// Nothing has moved for so long that nothing will any more, as when no colour is left for an eraser. The callback does not
    /// come: <see cref="PuzzleClearBonus"/> skips the rest.
    /// </summary>
    public event Action? GotStuck;

    public void Init(PuzzleStage stage) => _stage = stage;

    /// <param name="callback">Runs when nothing is left to set off and the board is at rest.</param>
    public void BeginIfNeeded(Action callback)
    {
        if (_isWorking)
        {
            return;
        }

        _isWorking = true;
        _isExplosionBomb = true;
        _callback = callback;
        _explosionBombLimit = 0f;
        _oneColorEraserWait = 0f;
        _restSeconds = 0f;
        _bombSlotList.Clear();
        FindOneColorErasers();
        FindBombs();
        Advance(0f);
    }

    /// <summary>The player does not want to see the rest. The callback does not come.</summary>
    public void Stop() => _isWorking = false;

    protected override void OnUpdate()
    {
        if (_isWorking)
        {
            Advance(Time.Delta);
        }
    }

    private void Advance(float deltaTime)
    {
        if (_oneColorEraserSlotList.Count > 0)
        {
            PlayOneColorEraserIfNeeded(deltaTime);
        }

        if (_isExplosionBomb)
        {
            PlayBombIfNeeded(deltaTime);
        }

        _restSeconds = IsAnythingMoving() ? 0f : _restSeconds + deltaTime;
        if (!_isExplosionBomb && _oneColorEraserSlotList.Count == 0)
        {
            // A block may have uncovered one more.
            FindOneColorErasers();
            _isExplosionBomb = _oneColorEraserSlotList.Count > 0;
            if (!_isExplosionBomb)
            {
                _isWorking = false;
                _callback?.Invoke();
            }
        }
        else if (_restSeconds >= LongestRestSeconds)
        {
            _isWorking = false;
            GotStuck?.Invoke();
        }
    }

    private void PlayOneColorEraserIfNeeded(float deltaTime)
    {
        _oneColorEraserWait -= deltaTime;
        var (currentSlot, currentPiece) = _currentOneColorEraser;
        if (_oneColorEraserWait > 0f || (currentSlot != null && currentSlot.Piece == currentPiece))
        {
            return;
        }

        // Its pool may hand the piece out again.
        _currentOneColorEraser = default;
        if (GetMostFrequentColor() is not { } color)
        {
            _oneColorEraserWait = RetrySeconds;
            return;
        }

        var slot = _oneColorEraserSlotList.GetAndRemove(0);
        slot.UnlockFrom(PuzzleSlotLockType.WaitAutoPlayOneColorEraser);
        if (slot.Piece is PuzzleOneColorEraser eraser)
        {
            _currentOneColorEraser = (slot, eraser);
            PuzzleOneColorEraserPlayerCreator.PlayOneColorEraser(_stage, slot, color);
        }
    }

    /// <summary>Of the plain pieces that lie free; none when there are none.</summary>
    private MatchingPuzzlePieceType? GetMostFrequentColor() => _stage.SlotSet.GetSlotList(PuzzlePieceType.BasicPiece)
        .Where(static slot => !slot.IsLocked)
        .CountBy(PuzzleSlotUtility.SlotToMatchingPieceType)
        .OrderByDescending(static color => color.Value)
        .ThenBy(static color => color.Key)
        .Select(static color => (MatchingPuzzlePieceType?)color.Key)
        .FirstOrDefault();

    private void PlayBombIfNeeded(float deltaTime)
    {
        _explosionBombLimit -= deltaTime;
        if (_explosionBombLimit > 0f)
        {
            return;
        }

        _explosionBombLimit = BombIntervalSeconds;
        _stage.StartFallingPieceDecision();
        if (_bombSlotList.Count == 0)
        {
            FindBombs();
        }

        if (_bombSlotList.Count == 0)
        {
            _isExplosionBomb = _stage.IsWorking();
            return;
        }

        while (_bombSlotList.Count > 0)
        {
            var slot = _bombSlotList.GetAndRemove(0);
            if (!slot.IsLocked && slot.Piece is PuzzleBomb)
            {
                PuzzlePieceGimmickPlayer.PlayIfNeeded(_stage, slot, isSelectContinuous: false, unlockSlotAction: null);
                return;
            }
        }
    }

    /// <summary>They stay where they are until their turn comes.</summary>
    private void FindOneColorErasers()
    {
        _currentOneColorEraser = default;
        _oneColorEraserSlotList.Clear();
        _oneColorEraserSlotList.AddRange(
            _stage.SlotSet.GetSlotList(PuzzlePieceType.OneColorEraser).Where(static slot => !slot.IsLocked));
        _oneColorEraserSlotList.ForEach(static slot => slot.Lock(PuzzleSlotLockType.WaitAutoPlayOneColorEraser));
    }

    /// <summary>Also those that have formed or come free since.</summary>
    private void FindBombs() =>
        _bombSlotList.AddRange(_stage.SlotSet.GetSlotList(PuzzlePieceType.Bomb).Where(static slot => !slot.IsLocked));

    private bool IsAnythingMoving()
    {
        var isMoving = PuzzleProductionGenerator.Instance.GetUsingToGoalGimmickProductionNum(_stage) > 0;
        _stage.SlotSet.ExecuteActionInAllSlot(slot => isMoving |=
            slot != null && !slot.CanTouch && !PuzzleSlotUtility.IsSemiPermanentLock(slot)
            && !slot.IsLockedFor(PuzzleSlotLockType.WaitAutoPlayOneColorEraser));
        return isMoving;
    }
}
