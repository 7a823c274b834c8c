/*
 * Times how long a resting board goes without an action and then animates a possible move.
 * OnUpdate counts only between StartWork and StopWork, and calls Show once the wait is over; Show
 * either starts an endless sequence or reports that there is no move. Hide stops the sequence,
 * eases the cells back and restarts the wait, after a slot action, when the board stirs or on
 * StopWork. SetStage has to come before StartWork, because OnUpdate reads the stage and the adjust
 * values.
 */
namespace Brindlecourt;

/// <summary>
/// Shows a move when the player has not found one for a while: the piece leans to where it could go, and all that would match
/// swell with it.
/// </summary>
public sealed class PuzzleHintViewer : Behaviour
{
    private readonly List<PuzzleSlot> _hintSlotList = [];
    private PuzzleStage _stage = null!;
    private PuzzleAdjustValue _adjustValue = null!;
    /// <summary>
    /// Set only while a swap hint leans a cell; null tells Hide that there is nothing to move back.
    /// </summary>
    private PuzzleSlot? _triggerSlot;
    private Sequence? _hintTweenSequence;
    private float _currentWait;
    private bool _isWorking;
    private bool _isDisplaying;

    /// <summary>There is no move to show.</summary>
    public event Action? OnHintNothing;

    public void SetStage(PuzzleStage stage)
    {
        _stage = stage;
        _stage.DoneSlotAction += OnDoneSlotAction;
        _adjustValue = PuzzleAdjustValue.Instance;
    }

    public void StartWork() => _isWorking = true;

    public void StopWork()
    {
        _isWorking = false;
        Hide();
    }

    /// <summary>Shows the best move there is.</summary>
    public void Show()
    {
        if (MoveablePieceChecker.GetHintInfo(_stage) is { } hintInfo)
        {
            Show(hintInfo);
        }
        else
        {
            // Set although nothing is shown, so that OnUpdate does not search again in the next
            // frame. Hide clears it.
            _isDisplaying = true;
            OnHintNothing?.Invoke();
        }
    }

    public void Show(PuzzleHintInfo hintInfo)
    {
        _isDisplaying = true;
        var triggerSlot = _stage.SlotSet.GetSlot(hintInfo.TriggerPiecePosition)!;
        _hintSlotList.Clear();
        _hintSlotList.Add(triggerSlot);
        // The trigger may be among the matching cells too; leaving it out here keeps it from being
        // scaled twice.
        _hintSlotList.AddRange(hintInfo.MatchSlotPositionList.Select(position => _stage.SlotSet.GetSlot(position)!).Except([triggerSlot]));

        // The cell moves with its piece, and with what feels the player's finger.
        var (time, ease) = (_adjustValue.HintTweenTime, _adjustValue.HintTweenSpanAnimationCurve);
        var sequence = new Sequence(Object);
        if (hintInfo.IsSwap)
        {
            _triggerSlot = triggerSlot;
            // The lean is a share of one cell: a rate of 0.2 moves it a fifth of the way. Its
            // target is measured from the resting place, so a cell still on its way back does not
            // drift.
            var lean = DirectionTypeUtility.DirectionTypeToVector2(hintInfo.TriggerMoveDirectionType)
                * PuzzleSizeConfig.SLOT * _adjustValue.HintTweenPositionRate;
            sequence.Join(triggerSlot.Object.MoveTo(GetRestingPosition(triggerSlot) + lean, time).With(ease));
        }

        foreach (var slot in _hintSlotList)
        {
            sequence.Join(slot.Object.ScaleTo(new Vector2(_adjustValue.HintTweenScaleRate), time).With(ease));
        }

        // The wait before the first hint also serves as the pause between repetitions.
        sequence.Pause(_adjustValue.HintWait);
        sequence.RepeatForever();
        _hintTweenSequence = sequence;
    }

    /// <summary>All cells go back to where they belong.</summary>
    public void Hide()
    {
        // Runs even when no hint is shown, so each finished action restarts the wait.
        _currentWait = 0f;
        _isDisplaying = false;
        if (_hintTweenSequence == null)
        {
            return;
        }

        // The cells can be caught in mid-swing, so each needs its own way back to its place and to
        // full size.
        _hintTweenSequence.Stop();
        _hintTweenSequence = null;
        if (_triggerSlot != null)
        {
            Return(_triggerSlot, _triggerSlot.Object.MoveTo(GetRestingPosition(_triggerSlot), _adjustValue.HintReturnTweenTime));
            _triggerSlot = null;
        }

        foreach (var slot in _hintSlotList)
        {
            Return(slot, slot.Object.ScaleTo(Vector2.One, _adjustValue.HintReturnTweenTime));
        }
    }

    protected override void OnUpdate()
    {
        if (!_isWorking)
        {
            return;
        }

        // Any movement starts the count again: with a wait of 5 seconds, 4 seconds of rest before
        // a fall count for nothing.
        if (!_stage.IsAtRest)
        {
            _currentWait = 0f;
            if (_isDisplaying)
            {
                Hide();
            }
        }
        else if (!_isDisplaying)
        {
            _currentWait += Time.Delta;
            if (_currentWait >= _adjustValue.HintWait)
            {
                Show();
            }
        }
    }

    /// <summary>Whatever happens in a locked cell must happen in its place.</summary>
    private static void Return(PuzzleSlot slot, Tween tween)
    {
        // A locked cell jumps to the end of its tween at once; the others ease back.
        if (slot.IsLocked)
        {
            tween.Complete();
        }
    }

    private Vector2 GetRestingPosition(PuzzleSlot slot) => _stage.SlotSet.SlotPositionToWorldPosition(slot.Position);

    private void OnDoneSlotAction(bool isSubItem) => Hide();
}
