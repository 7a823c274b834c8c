using System.Diagnostics;

namespace Brindlecourt.Stages;

/// <summary>Plays a stage without a window, in a world of its own.</summary>
public sealed class StageGame : IPuzzleFinishObserver, IDisposable
{
    /// <summary>The longest frame that the game knows. A piece falls by one cell in each.</summary>
    private const float FrameSeconds = Time.LongestFrame;
    private const float LongestWaitSeconds = 60f;

    // How a hasty player plays. Locks that are forgotten would be lifted a little later than that.
    private const int HastyRounds = 4;
    private const int HastyFrames = 150;
    private const float LongestHastyWaitSeconds = 25f;

    /// <summary>A ribbon or a parcel still breaks when its cell is free already.</summary>
    private const int BreakingFrames = 3;

    private readonly World _world = new();
    private readonly PuzzleStage _stage;
    private readonly StagePlayer _player;
    private readonly PuzzleOneColorEraserGaugePresenter _gauge;
    private readonly List<string> _problems = [];
    private int _movesLeft;
    private int _clears;
    private int _shuffles;
    private bool _isShuffling;
    private bool _isLost;

    /// <param name="moves">How many moves the player has; 0 for as many as the stage gives.</param>
    /// <param name="isCasual">Whether the player thinks at every other move only.</param>
    public StageGame(PuzzleStageSetting setting, int moves = 0, bool isCasual = false)
    {
        Log.Written += NoteProblem;
        Templates.Make("Prefab/Common/CommonSpriteProvider");
        Templates.Make("Prefab/Puzzle/PuzzleBoardServices");
        RandomMatchingPieceDeterminer.Determine(setting);
        _stage = PuzzleStageCreator.Create(new SceneObject("StageParent"), setting);
        _player = new StagePlayer(_stage, isCasual);
        _movesLeft = moves > 0 ? moves : setting.ActionCountLimit;
        _stage.DoneSlotAction += _ => _movesLeft--;
        PuzzleIncreaseActionCountPiece.IncrementActionCountLimitAction = count => _movesLeft += count;

        var goalPresenter = new SceneObject("Goals").AddComponent<PuzzleGoalPresenter>();
        PuzzleStageWiring.Connect(_stage, goalPresenter);
        goalPresenter.Cleared += () => _clears++;
        _stage.TurnEndProcessorPlayer.SetFinishObserver(this);

        _gauge = Templates.Make<PuzzleOneColorEraserGaugePresenter>(
            "Prefab/Puzzle/UI/PuzzleOneColorEraserGauge", new SceneObject("Footer").AddComponent<Canvas>().Object);
        _gauge.Init(_stage, setting.PieceSpawnSetting.UnableAppearOneColorEraserPositionList);
        _stage.OccurredCombo += _gauge.OnOccurCombo;

        var shuffler = Templates.Make<PuzzlePieceShuffler>("Prefab/Puzzle/PuzzlePieceShuffler");
        shuffler.SetStage(_stage);
        shuffler.ChangedState += isShuffling =>
        {
            _isShuffling = isShuffling;
            _shuffles += isShuffling ? 1 : 0;
        };
        shuffler.ActivateCheck();
        _stage.StartFallingPieceDecision();
    }

    public PuzzleStage Stage => _stage;

    public bool IsFinishIncreaseOneColorEraserGauge => _gauge.IsFinishIncrease;

    private bool IsAtRest => !_isShuffling && _stage.IsAtRest;

    /// <summary>When a candle has burnt down, the moves that are left are worth nothing.</summary>
    public void FailureIfNeeded(bool isIgnoreActionCount) => _isLost |= isIgnoreActionCount;

    public void Dispose()
    {
        Log.Written -= NoteProblem;
        _world.Dispose();
    }

    /// <summary>Plays until the stage is cleared or no move is left.</summary>
    public GameResult Play()
    {
        var watch = Stopwatch.StartNew();
        while (WaitForMove() is { } move)
        {
            Do(move);
        }

        if (_clears > 1)
        {
            _problems.Add($"Cleared {_clears} times.");
        }

        return new GameResult(_clears > 0, _isLost && _clears == 0 ? 0 : _movesLeft, _shuffles, watch.Elapsed.TotalSeconds, string.Join("\n", _problems));
    }

    /// <summary>Makes one move as soon as the board rests, and lets it come to rest again.</summary>
    /// <returns>The board after the move.</returns>
    public PuzzleStage Play(PuzzleHintInfo move)
    {
        WaitForMove();
        Do(move);
        WaitForMove();
        return _stage;
    }

    /// <summary>Plays without waiting for anything, and now and then looks whether the board is as it should be.</summary>
    public GameResult PlayHastily()
    {
        var watch = Stopwatch.StartNew();
        var player = new HastyPlayer(_stage);
        for (var round = 0; round < HastyRounds && _problems.Count == 0; round++)
        {
            for (var frame = 0; frame < HastyFrames; frame++)
            {
                player.DoSomething();
                _world.Step(Chance.Range(1f / 60f, FrameSeconds));
            }

            WaitForRest();
        }

        SetOffTheRest();
        return new GameResult(_clears > 0, _movesLeft, _shuffles, watch.Elapsed.TotalSeconds, string.Join("\n", _problems));
    }

    /// <summary>As after a clear: all bombs and erasers go off.</summary>
    private void SetOffTheRest()
    {
        // These explosions bring no new erasers, or a lively board would never be through.
        _stage.OccurredCombo -= _gauge.OnOccurCombo;
        var isDone = false;
        var player = _stage.Object.AddComponent<PuzzleSpecialGimmickAutoExplosioner>();
        player.Init(_stage);
        player.BeginIfNeeded(() => isDone = true);
        player.GotStuck += () => _problems.Add("Something on the board never went off.");
        for (var start = Time.Now; !isDone && _problems.Count == 0;)
        {
            _world.Step(FrameSeconds);
            if (Time.Now - start > LongestWaitSeconds)
            {
                _problems.Add("Explosions never end.");
            }
        }

        WaitForRest();
    }

    private void WaitForRest()
    {
        var start = Time.Now;
        do
        {
            _world.Step(FrameSeconds);
        }
        while (!(IsAtRest && _gauge.IsFinishIncrease) && Time.Now - start < LongestHastyWaitSeconds);

        if (!IsAtRest)
        {
            _problems.Add("The board does not come to rest.");
        }

        for (var frame = 0; frame < BreakingFrames; frame++)
        {
            _world.Step(FrameSeconds);
        }

        _problems.AddRange(BoardCheck.FindProblems(_stage));
    }

    /// <summary>The best move, as soon as the board rests. None when the game is over.</summary>
    private PuzzleHintInfo? WaitForMove()
    {
        for (var start = Time.Now; Time.Now - start < LongestWaitSeconds;)
        {
            _world.Step(FrameSeconds);
            if (_problems.Count > 0 || (IsAtRest && (_movesLeft == 0 || _isLost || _clears > 0)))
            {
                return null;
            }

            // Without a move, there will be a shuffle.
            if (IsAtRest && _player.Choose() is { } move)
            {
                return move;
            }
        }

        _problems.Add(IsAtRest ? "There is no move, and no shuffle has brought one." : "The board does not come to rest.");
        return null;
    }

    private void Do(PuzzleHintInfo move)
    {
        var movesBefore = _movesLeft;
        Touch(move.TriggerPiecePosition);
        Touch(move.IsSwap
            ? DirectionTypeUtility.GetAdvancedVector2Int(move.TriggerPiecePosition, move.TriggerMoveDirectionType, 1)
            : move.TriggerPiecePosition);
        if (_movesLeft == movesBefore)
        {
            _problems.Add($"The board refused to move {move.TriggerPiecePosition} to the {move.TriggerMoveDirectionType}.");
        }
    }

    private void Touch(Vector2Int position) => _stage.SlotSet.GetSlot(position)!.OnTouch();

    private void NoteProblem(Log.Level level, string text, Exception? exception)
    {
        if (level >= Log.Level.Warning)
        {
            _problems.Add($"{level}: {text} {exception}");
        }
    }
}
