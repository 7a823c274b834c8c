/*
 * Runs the lessons of a stage one at a time and opens or shuts the board around them. PlayIfNeeded
 * queues the lessons of this stage and arms those that wait for a piece, which OnMatch or the
 * gauge event later moves into the queue. A lesson with a move ends through OnDoneSlotAction, the
 * others at a tap. Both go through Leave, which shuts the board and lets Transit hide the bubble
 * before the next step runs. Finish closes the view and calls back once the queue is empty. Init
 * must come before PlayIfNeeded, which supplies the two callbacks used everywhere else.
 */
using System.Collections;

namespace Brindlecourt;

/// <summary>Explains what is new on the board: the first moves, each firework, the tools, and every piece and gimmick.</summary>
public sealed class PuzzleTutorialPresenter : Behaviour
{
    /// <summary>
    /// A set of exactly 6 pieces leads to the large bomb lesson, and 7 or more to the oversized
    /// one.
    /// </summary>
    private const int LargeBombMatchNum = 6;

    [FromTemplate] private PuzzleTutorialView _view = null!;
    [FromTemplate] private PuzzleSubItemView _subItemView = null!;
    [FromTemplate] private PuzzleUsingSubItemView _usingSubItemView = null!;

    /// <summary>
    /// Lessons ready to be shown, in order. PlayNext takes them out, and Finish does not end while
    /// any are left.
    /// </summary>
    private readonly Queue<PuzzleBasicOperationTutorialInfo> _dueTutorials = [];

    /// <summary>What the player has still to see, and what comes with its piece.</summary>
    private readonly HashSet<PuzzleBasicOperationType> _armedTypes = [];

    private PuzzleStage _stage = null!;
    private PuzzleHintViewer _hintViewer = null!;
    private PuzzleSlotRayCaster _slotRayCaster = null!;
    private Action<bool> _changeOperable = null!;
    private Action _callback = null!;

    /// <summary>The way from one lesson to the next: the bubble goes, and the board comes to rest.</summary>
    private Routine? _transition;

    /// <summary>Stages lost one after the other, since the program started.</summary>
    public static int ContinuousFailureCount { get => ThisRun.ContinuousFailureCount; private set => ThisRun.ContinuousFailureCount = value; }

    public bool IsOpened => _view.Object.IsActiveItself;

    /// <summary>What the open lesson wants to be done on the board.</summary>
    public PuzzleHintInfo? RequestedMove { get; private set; }

    private static RunValues ThisRun => RunState.Of<RunValues>();

    private static PuzzleDataAccessor PuzzleData => UserDataAccessorManager.PuzzleDataAccessor;

    /// <summary>
    /// False once the stage is over or given up. PlayNext then drops its lessons, and Transit stops
    /// waiting for the board.
    /// </summary>
    private static bool IsPlaying => PuzzlePresenter.CurrentState == PuzzlePresenter.State.Playing && !PuzzlePresenter.IsGiveUp;

    /// <summary>
    /// The transition counts too, since the view may already be hidden while the next lesson is
    /// still to come.
    /// </summary>
    private bool IsBusy => IsOpened || _transition is { IsRunning: true };

    public static void IncreaseContinuousFailureCount() => ContinuousFailureCount++;

    public static void ResetContinuousFailureCount() => ContinuousFailureCount = 0;

    public void Init(
        PuzzleStage stage, PuzzleHintViewer hintViewer, PuzzleSlotRayCaster slotRayCaster, PuzzleOneColorEraserGaugePresenter gaugePresenter)
    {
        (_stage, _hintViewer, _slotRayCaster) = (stage, hintViewer, slotRayCaster);
        _view.Init(stage, OnClickBlackBack);
        stage.DoneSlotAction += OnDoneSlotAction;
        stage.OccurredMatch += OnMatch;
        // The eraser comes from the gauge and not from a match, so OnMatch cannot report it.
        gaugePresenter.AppearedOneColorEraser += () => PlayFirstGenerationTutorial(PuzzleBasicOperationType.OneColorEraser);
    }

    /// <param name="changeOperable">True while the player is asked to do something on the board.</param>
    /// <param name="callback">The player knows enough. It runs again after each lesson that comes later in the stage.</param>
    public void PlayIfNeeded(Action<bool> changeOperable, Action callback)
    {
        (_changeOperable, _callback) = (changeOperable, callback);
        // In normal mode, a stage other than the player's current one has no lessons: nothing is
        // queued or armed, and play starts at once. Other modes go on to the checks below.
        if (_stage.StageNo != PuzzleData.CurrentStageNo && PuzzleData.CurrentPuzzleMode == PuzzlePlayMode.Mode.NormalPuzzle)
        {
            callback();
            return;
        }

        foreach (var info in Enum.GetValues<PuzzleBasicOperationType>().Select(static type => new PuzzleBasicOperationTutorialInfo(type)))
        {
            // On stage 4, ActionCount and Gauge are queued, while OneColorEraser is armed if still
            // unseen. TapSmallBomb is queued on stage 2 and, if unseen, armed from stage 3 on. The
            // seen flag matters only for arming, so a queued lesson returns when its stage is
            // played again.
            if (!info.IsFirstAppearance && _stage.StageNo == info.StageNo)
            {
                _dueTutorials.Enqueue(info);
            }
            else if (info.CanWait && _stage.StageNo >= info.StageNo
                && !PuzzleData.IsEnabledBasicOperationTutorialFlag(info.BasicOperationType))
            {
                _armedTypes.Add(info.BasicOperationType);
            }
        }

        _hintViewer.IsEnabled = false;
        // Board lessons go first, then a new tool, then a gimmick or piece. A tool is looked for
        // only here, not after a later tap.
        var play = _dueTutorials.Count > 0 ? PlayNext : GetSubItemTutorial() ?? GetGimmickTutorial() ?? Finish;
        play();
    }

    /// <summary>Closes the lesson that is open, and drops those that wait behind it.</summary>
    public void Hide()
    {
        if (IsOpened)
        {
            // Must precede Leave, because Finish would otherwise see the waiting lessons and play
            // them.
            _dueTutorials.Clear();
            Leave(Finish);
        }
    }

    /// <summary>
    /// With the queue empty, each tap looks for another unseen gimmick or piece, so a stage with
    /// two new pieces explains both, one tap apart.
    /// </summary>
    private void OnClickBlackBack() => Leave(_dueTutorials.Count > 0 ? PlayNext : GetGimmickTutorial() ?? Finish, waitsForBoard: true);

    private void OnDoneSlotAction(bool isSubItem)
    {
        // Null for lessons that are closed by a tap, so an action on the board does not end those.
        if (RequestedMove != null)
        {
            Leave(PlayNext, waitsForBoard: true);
        }
    }

    private void OnMatch(PuzzleMatchResult result)
    {
        // A match during a lesson or transition is passed over. Its type stays armed and gets its
        // chance at a later match.
        if (_armedTypes.Count == 0 || IsBusy)
        {
            return;
        }

        // Tested from the special case down. If the large bomb lesson is no longer armed, a set of
        // 6 falls through to the last branch, where it can still bring up TapSmallBomb.
        if (_armedTypes.Contains(PuzzleBasicOperationType.LargeBomb)
            && result.MatchSetList.Any(static set => set.MatchingPieceInfoList.Count == LargeBombMatchNum))
        {
            PlayFirstGenerationTutorial(PuzzleBasicOperationType.LargeBomb);
        }
        else if (result.MatchSetList.Any(static set => set.MatchingPieceInfoList.Count > LargeBombMatchNum))
        {
            PlayFirstGenerationTutorial(PuzzleBasicOperationType.OversizedBomb);
        }
        else if (result.MatchSetList.Any(static set => set.MatchingPieceInfoList.Count >= PuzzleMatchProcessor.LeastPiecesForBomb))
        {
            PlayFirstGenerationTutorial(PuzzleBasicOperationType.TapSmallBomb);
        }
    }

    private void PlayFirstGenerationTutorial(PuzzleBasicOperationType type)
    {
        // Remove tests and disarms in one step, so callers may name a type that is not armed, and
        // nothing happens.
        if (!_armedTypes.Remove(type))
        {
            return;
        }

        _dueTutorials.Enqueue(new(type));
        // When busy, queueing is enough: the tap handler, PlayNext or Finish will find the entry.
        if (!IsBusy)
        {
            _hintViewer.IsEnabled = false;
            Leave(PlayNext, waitsForBoard: true);
        }
    }

    private void PlayNext()
    {
        if (!_dueTutorials.TryDequeue(out var info))
        {
            Finish();
        }
        else if (IsPlaying && !info.IsPossibleOn(_stage))
        {
            // A lucky chain of fireworks has taken its pieces. It would shut the board for a move that nobody can make.
            if (info.CanWait)
            {
                _armedTypes.Add(info.BasicOperationType);
            }

            // Ends because each round takes one entry out, and rearmed types go to the set and not
            // back to the queue.
            PlayNext();
        }
        else if (IsPlaying)
        {
            PlayBasicOperationTutorial(info);
        }
        else
        {
            // The lesson stays unseen. A player who goes on with a lost stage must find the board open.
            _dueTutorials.Clear();
            Close();
            // The board is opened without _callback, which is kept for the regular end in Finish.
            _changeOperable(true);
        }
    }

    private void PlayBasicOperationTutorial(PuzzleBasicOperationTutorialInfo info)
    {
        // Marked as seen when the lesson opens, not when its move is made.
        PuzzleData.EnabledBasicOperationTutorialFlag(info.BasicOperationType);
        _view.Show(info.GetMessage(), info.IsTopMessage);
        RequestedMove = info.GetTargetSlotPositionList(_stage);
        if (RequestedMove is { } move)
        {
            var cells = PuzzleBasicOperationTutorialInfo.GetMaskPositions(move);
            // Only TapSmallBomb can reach the other branch, as every other lesson with a move is
            // played on its own stage.
            if (_stage.StageNo == info.StageNo)
            {
                _view.CreateStageMask(cells);
            }
            else
            {
                _view.CreateStageMask(slot => cells.Contains(slot.Position));
            }

            _view.ShowHand(PuzzleBasicOperationTutorialInfo.GetMovePositions(move));
            _hintViewer.Show(move);
            // Limits input to the cells of the lesson until Leave resets the list.
            info.UpdateSlotRayCaster(_slotRayCaster, move);
            _changeOperable(true);
            return;
        }

        _view.EnableAllTouch();
        if (info.IsFirstAppearance)
        {
            _view.CreateStageMask(info.IsAbout);
        }
        else
        {
            _view.UpdateMask(info.BasicOperationType);
        }
    }

    private Action? GetSubItemTutorial()
    {
        foreach (var type in Enum.GetValues<PuzzleSubItemType>())
        {
            // The stage must match exactly, so a tool's lesson is not made up for on a later
            // stage.
            if (_stage.StageNo == PuzzleTutorialUtility.GetUsableSubItemStageNo(type) && !PuzzleData.IsOccurredTutorial(type))
            {
                return () => Play(type);
            }
        }

        return null;
    }

    /// <summary>The lesson ends when the tool is taken up.</summary>
    private void Play(PuzzleSubItemType subItemType)
    {
        var items = UserDataAccessorManager.ItemPossessionNumDataAccessor;
        // Raises the stock to one so that the tool can be tried: with 0 in hand the gift is 1, and
        // with 1 or more there is none.
        if (items.GetSubItemNum(subItemType) is < 1 and var num)
        {
            Gift.Grant(GiftReason.Lesson, RewardItem.Find(subItemType)!.Key, 1 - num);
            _subItemView.UpdateUI();
        }

        // RequestedMove stays null here, so OnDoneSlotAction does not close this lesson.
        _usingSubItemView.IsTutorial = true;
        _view.Show(PuzzleTutorialUtility.GetSubItemTutorialMessage(subItemType), isTop: false);
        _view.ShowSubItemMask(_subItemView.GetUI(subItemType));
        _changeOperable(true);
    }

    private Action? GetGimmickTutorial()
    {
        if (PuzzleTutorialUtility.FindDueEtcGimmick(_stage.Setting) is not PuzzleEtcGimmickType.None and var gimmickType)
        {
            // Set even when no text or cells are found, so such a gimmick is not picked again.
            PuzzleData.EnabledEtcGimmickFlag(gimmickType);
            var message = PuzzleTutorialUtility.GetEtcGimmickTutorialMessage(gimmickType);
            var positions = PuzzleTutorialUtility.GetEtcGimmickPositions(_stage, gimmickType);
            return message.Length > 0 && positions.Count > 0 ? () => Play(message, positions) : null;
        }

        var pieceType = PuzzleTutorialUtility.FindDuePiece(_stage.Setting, ContinuousFailureCount);
        return pieceType == PuzzlePieceType.None ? null : () => Play(pieceType);
    }

    private void Play(string message, List<Vector2Int> positions)
    {
        _view.Show(message, isTop: false);
        _view.EnableAllTouch();
        _view.CreateStageMask(positions);
    }

    private void Play(PuzzlePieceType pieceType)
    {
        PuzzleData.EnabledPieceTutorialFlag(pieceType);
        _view.Show(PuzzleTutorialUtility.GetPieceTutorialMessage(pieceType), isTop: false);
        _view.EnableAllTouch();
        // AutoMovePiece is lit up by the type of its slot, every other piece by what lies in the
        // slot.
        _view.CreateStageMask(slot => pieceType == PuzzlePieceType.AutoMovePiece
            ? slot.SlotType == PuzzleSlotType.AutoMovePieceSlot
            : PuzzleSlotUtility.GetPiece(slot, pieceType, shouldCheckMatchingBlockType: true) != null);
    }

    /// <summary>Shuts the board and takes the bubble away before whatever comes next.</summary>
    private void Leave(Action next, bool waitsForBoard = false)
    {
        // Cleared first, so that a further board action cannot leave the same lesson twice.
        RequestedMove = null;
        _slotRayCaster.ResetTargetSlotPositionList();
        _changeOperable(false);
        // A newer request replaces the older one, so only one next step is ever pending.
        _transition?.Stop();
        _transition = StartRoutine(Transit(next, waitsForBoard));
    }

    private IEnumerator Transit(Action next, bool waitsForBoard)
    {
        yield return _view.Hide();
        // Checked once a frame. If play ends meanwhile, the wait is given up and the next step
        // deals with the new state.
        while (waitsForBoard && IsPlaying && !_stage.IsAtRest)
        {
            yield return null;
        }

        // Cleared before the call, because next may start another Leave, which would otherwise
        // stop the routine it is running in.
        _transition = null;
        next();
    }

    private void Finish()
    {
        // A piece may have made its first appearance while the last bubble went.
        if (_dueTutorials.Count > 0)
        {
            Leave(PlayNext, waitsForBoard: true);
            return;
        }

        Close();
        // Comes after Close, so the caller finds the view hidden and hints enabled.
        _callback();
    }

    private void Close()
    {
        _view.Object.SetActive(false);
        _hintViewer.IsEnabled = true;
    }

    private sealed class RunValues
    {
        public int ContinuousFailureCount { get; set; }
    }
}
