namespace Brindlecourt;

/// <summary>
/// The board in play. A move starts a swap, matches free cells, pieces fall and match again; when all is at rest, what acts once
/// a turn has its turn.
/// </summary>
public sealed partial class PuzzleStage : Behaviour, IPuzzleSpawnBoard
{
    /// <summary>The board looks at itself in its first frames of rest, and may go on. After so many it really rests.</summary>
    private const int FramesOfRest = 3;

    private const string MATCH_SE = "SE/Match";
    private const string SLOT_FOCUS_PATH = "Prefab/Puzzle/PuzzleSelectingSlotFocus";

    // Matches that follow each other within this time sound higher and higher.
    private const float StreakSeconds = 0.5f;
    private const float PitchStep = 0.1f;
    private const float HighestPitch = 5f;

    private readonly List<IPuzzleStageActivity> _activityList = [];
    private PuzzlePieceReplacer _pieceReplacer = null!;
    private PuzzlePieceFallingPlayer _puzzlePieceFallingPlayer = null!;
    private int _consecutiveMatcheCount;
    private float _consecutiveMatcheLimit;
    private bool _wasWorking;
    private int _restingFrames;

    /// <summary>A move is to be followed by a turn's end (true), or that has passed (false). No touches meanwhile.</summary>
    public event Action<bool>? ChangedTurningProsessState;

    public event Action<PuzzleMatchResult>? OccurredMatch;

    /// <summary>Bombs have exploded, and none sets off another one any more. Also raised for a single bomb.</summary>
    public event Action<PuzzleBombComboCounter>? OccurredCombo;

    /// <summary>The player has done something; true for an item, which costs no move.</summary>
    public event Action<bool>? DoneSlotAction;

    /// <summary>The latest board, for whom knows none. There is none outside the puzzle.</summary>
    public static PuzzleStage? InPlay => RunState.Of<RunValues>().InPlay is { IsAlive: true } stage ? stage : null;

    public PuzzleStageSetting Setting { get; private set; } = null!;

    public PuzzleSlotSet SlotSet { get; private set; } = null!;

    public PuzzlePieceSpawner PieceSpawner { get; private set; } = null!;

    public PuzzleSlotSelectionProcessor SlotSelectionProcessor { get; private set; } = null!;

    public PuzzleTurnEndProcessorPlayer TurnEndProcessorPlayer { get; private set; } = null!;

    public PuzzleAreaGimmick AreaGimmick { get; } = new();

    /// <summary>None when the board has no broom.</summary>
    public PuzzleOneDirectionEraserPieceSet? OneDirectionEraserPieceSet { get; set; }

    public PuzzleScore Score { get; private set; } = null!;

    /// <summary>Counts what leaves the board. None for a board that is only looked at.</summary>
    public PuzzleGoalPresenter? GoalPresenter { get; set; }

    /// <summary>Gives the player moves. The counter of moves sets it.</summary>
    public Action<int>? IncrementActionCountLimitAction { get; set; }

    public int StageNo => Setting.StageNo;

    /// <summary>A move waits for the end of its turn.</summary>
    public bool IsTurning { get; private set; }

    /// <summary>Whether all that a move has set going is over. To wait for the board is to wait for this.</summary>
    public bool IsAtRest => _restingFrames >= FramesOfRest && !IsBusy;

    /// <summary>Nothing matches any more.</summary>
    public bool IsSkip { get; private set; }

    private bool IsBusy => IsTurning || TurnEndProcessorPlayer.IsPlaying || IsWorking();

    /// <summary>The board on which something lies; the one in play for what lies on none.</summary>
    public static PuzzleStage? Of(SceneObject thing) => thing.GetAbove<PuzzleStage>() ?? InPlay;

    public void Init(PuzzleSlotSet slotSet, PuzzleStageSetting setting)
    {
        RunState.Of<RunValues>().InPlay = this;
        Setting = setting;
        SlotSet = slotSet;
        Score = Object.AddComponent<PuzzleScore>();
        SlotSelectionProcessor = new PuzzleSlotSelectionProcessor(this);
        SlotSet.SelectedSlot += SlotSelectionProcessor.OnSelect;
        _pieceReplacer = new PuzzlePieceReplacer(this);
        PieceSpawner = new PuzzlePieceSpawner(setting);
        _puzzlePieceFallingPlayer = Object.AddComponent<PuzzlePieceFallingPlayer>();
        _puzzlePieceFallingPlayer.Init(this);
        TurnEndProcessorPlayer = new PuzzleTurnEndProcessorPlayer(this);
        PuzzleComboIncreaseValue.Instance?.SetIncreaseRateByStage(setting.GaugeIncreaseRate);
        SlotSelectionProcessor.ChangedSelectingSlot += Templates.Make<PuzzleSelectingSlotFocus>(SLOT_FOCUS_PATH, Object).OnChangeSelectingSlot;
    }

    /// <summary>Whether anything moves, explodes or flies. The end of a turn, which is a part of the move, waits for this.</summary>
    public bool IsWorking() =>
        _pieceReplacer.IsPlaying
        || PuzzleProductionGenerator.Instance.GetUsingToGoalGimmickProductionNum(this) > 0
        || TurnEndProcessorPlayer.FloorGimmick.IsWorking()
        || AreaGimmick.IsWorking()
        || IsAnyActivityPlaying()
        || SlotSet.IsWorking();

    /// <summary>What a kind of activity keeps of this board.</summary>
    public T GetActivity<T>()
        where T : class, IPuzzleStageActivity, new()
    {
        foreach (var activity in _activityList)
        {
            if (activity is T found)
            {
                return found;
            }
        }

        var made = new T();
        _activityList.Add(made);
        return made;
    }

    /// <summary>The player wants to swap two neighbours.</summary>
    /// <param name="result">What the swap would match.</param>
    /// <param name="callback">Runs when the pieces have arrived or turned back.</param>
    public void SelectTwoSlot(PuzzleSlot slotA, PuzzleSlot slotB, PuzzleMatchResult result, Action callback)
    {
        if (!result.IsMatch && !PuzzlePieceReplacer.ShouldInvokeWhenReplace(slotA, slotB))
        {
            _pieceReplacer.PlayNotMatchAciton(slotA, slotB, StartFallingPieceDecision + callback);
            return;
        }

        Replace(slotA, slotB, result, shouldPlayGimmick: true, callback);
        OnDoneSlotAction(false);
    }

    /// <summary>Swaps two pieces. What they will match waits for them.</summary>
    public void Replace(PuzzleSlot slotA, PuzzleSlot slotB, PuzzleMatchResult result, bool shouldPlayGimmick, Action? callback)
    {
        foreach (var position in result.GetMatchPositionList())
        {
            PuzzleMatchProcessor.LockMatchSlot(SlotSet.GetSlot(position)!);
        }

        _pieceReplacer.Replace(slotA, slotB, result, shouldPlayGimmick, callback);
    }

    /// <summary>The player has done something that counts.</summary>
    public void OnDoneSlotAction(bool isSubItem)
    {
        if (!isSubItem && TurnEndProcessorPlayer.ExistProcess())
        {
            IsTurning = true;
            ChangedTurningProsessState?.Invoke(true);
        }

        DoneSlotAction?.Invoke(isSubItem);
    }

    /// <summary>Resolves whatever matches on the board now.</summary>
    public bool MatchIfNeeded() => MatchIfNeeded(PuzzleMatchChecker.Check);

    /// <summary>Resolves what matches through one cell.</summary>
    public bool MatchIfNeeded(Vector2Int position) => MatchIfNeeded(infoSet => PuzzleMatchChecker.Check(infoSet, position));

    public void OnMatch(PuzzleMatchResult result)
    {
        if (IsSkip)
        {
            // A swap may have kept cells for this match.
            result.GetMatchPositionList().ForEach(position => PuzzleMatchProcessor.UnlockMatchSlot(SlotSet.GetSlot(position)!));
            return;
        }

        foreach (var matchSet in result.MatchSetList)
        {
            new PuzzleMatchProcessor().OnMatch(this, matchSet);
        }

        SEManager.Instance?.Play(MATCH_SE, pitch: Math.Min(1f + (PitchStep * _consecutiveMatcheCount), HighestPitch));
        _consecutiveMatcheCount++;
        _consecutiveMatcheLimit = StreakSeconds;
        OccurredMatch?.Invoke(result);
    }

    public void OccurCombo(PuzzleBombComboCounter counter) => OccurredCombo?.Invoke(counter);

    /// <summary>Lets fall whatever has room below it. Call it after emptying a cell.</summary>
    public void StartFallingPieceDecision() => _puzzlePieceFallingPlayer.StartDecision();

    /// <summary>The player does not want to see the rest: nothing matches any more.</summary>
    public void Skip() => IsSkip = true;

    protected override void OnUpdate()
    {
        SlotSelectionProcessor.Update();
        UpdateStreak();

        var isWorking = TurnEndProcessorPlayer.IsPlaying || _pieceReplacer.IsPlaying || SlotSet.IsWorking();
        if (!isWorking && _wasWorking)
        {
            // The first frame of rest: what was left over falls or matches now.
            Score.ForgetOneColorEraserPosition();
            _wasWorking = MatchIfNeeded();
            StartFallingPieceDecision();
            return;
        }

        _wasWorking = isWorking;
        if (!isWorking && IsTurning && TurnEndProcessorPlayer.CanBegin && !AffectedToAdjacentMatchProcessor.IsDisappearing(this))
        {
            IsTurning = false;
            TurnEndProcessorPlayer.Begin(FinishTurnEndProcess);
        }
    }

    // Last in the frame, when what ends with it is over.
    protected override void OnAnimate() => _restingFrames = IsBusy ? 0 : _restingFrames + 1;

    private bool IsAnyActivityPlaying()
    {
        foreach (var activity in _activityList)
        {
            if (activity.IsPlaying)
            {
                return true;
            }
        }

        return false;
    }

    private bool MatchIfNeeded(Func<MatchingPieceInfoSet, PuzzleMatchResult> check)
    {
        if (IsSkip || check(SlotSet.GetMatchingPieceInfoSet(true)) is not { IsMatch: true } result)
        {
            return false;
        }

        OnMatch(result);
        return true;
    }

    private void UpdateStreak()
    {
        if (_consecutiveMatcheLimit > 0f)
        {
            _consecutiveMatcheLimit -= Time.Delta;
            _consecutiveMatcheCount = _consecutiveMatcheLimit > 0f ? _consecutiveMatcheCount : 0;
        }
    }

    private void FinishTurnEndProcess()
    {
        StartFallingPieceDecision();
        MatchIfNeeded();
        ChangedTurningProsessState?.Invoke(false);
    }

    private sealed class RunValues
    {
        public PuzzleStage? InPlay { get; set; }
    }
}
