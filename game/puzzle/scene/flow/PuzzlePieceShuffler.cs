namespace Brindlecourt;

/// <summary>Gives the plain pieces new places and colours when the player cannot move any more.</summary>
public sealed class PuzzlePieceShuffler : Behaviour
{
    private const string SHUFFLE_SE = "SE/ShufflePieces";
    private const float RestSeconds = 0.25f;
    private const float AnnouncementSeconds = 1f;
    private const int MostColorAttempts = 1000;
    private const int MostPositionAttempts = 100;
    private const int LeastOfOneColor = 3;

    /// <summary>After so many shuffles without a move, the player has time for a tool until the next hint is due.</summary>
    private const int MostShufflesInARow = 3;

    [FromTemplate] private Label _shuffleMessageText = null!;

    private readonly List<MatchingPuzzlePieceType> _newMatchingPieceTypeList = [];
    private readonly Dictionary<Vector2Int, PuzzlePiece> _oldPieceDict = [];
    private PuzzleStage _stage = null!;
    private MatchingPieceInfoSet _newMatchingPieceInfoSet = null!;
    private bool _shouldCheckShuffle;
    private float _autoShuffleDelay;
    private int _shufflesInARow;
    private bool _isShuffling;

    /// <summary>A shuffle starts (true) or has ended (false). The board is not to be touched meanwhile.</summary>
    public event Action<bool>? ChangedState;

    /// <summary>There is no move, and no plain piece that a shuffle could turn into one.</summary>
    public event Action? GotStuck;

    /// <summary>Whether only a tool can help. It lasts until something happens on the board.</summary>
    public bool IsStuck { get; private set; }

    public void SetStage(PuzzleStage stage)
    {
        _stage = stage;
        _stage.DoneSlotAction += _ => OnBoardChanged();
        _stage.OccurredMatch += _ => OnBoardChanged();
        _shuffleMessageText.Text = StringMasterData.Get("UI_PUZZLE_SHUFFLE_MESSAGE");
        _shuffleMessageText.Object.SetActive(false);
    }

    /// <summary>Looks for a move as soon as the board has come to rest.</summary>
    public void ActivateCheck()
    {
        _autoShuffleDelay = 0f;
        _shouldCheckShuffle = !_isShuffling;
    }

    /// <summary>The player waits for a hint, and there is none.</summary>
    public void OnHintNothing()
    {
        _shufflesInARow = 0;
        ActivateCheck();
    }

    protected override void OnUpdate()
    {
        if (!_shouldCheckShuffle || !CanShuffle())
        {
            return;
        }

        if (_autoShuffleDelay < RestSeconds)
        {
            _autoShuffleDelay += Time.Delta;
            return;
        }

        _shouldCheckShuffle = false;
        if (IsStuck || _shufflesInARow >= MostShufflesInARow || MoveablePieceChecker.GetHintInfo(_stage) != null)
        {
            return;
        }

        if (GetShuffledPieces().BasicPieceInfoList.Count > 0)
        {
            BeginShuffle();
        }
        else
        {
            IsStuck = true;
            GotStuck?.Invoke();
        }
    }

    private void OnBoardChanged()
    {
        IsStuck = false;
        _shufflesInARow = 0;
        ActivateCheck();
    }

    private bool CanShuffle() => PuzzlePresenter.CurrentState == PuzzlePresenter.State.Playing && _stage.IsAtRest;

    private void BeginShuffle()
    {
        _isShuffling = true;
        ChangedState?.Invoke(true);
        _shuffleMessageText.Object.SetActive(true);
        StartRoutine(this.DelayMethod(AnnouncementSeconds, Shuffle));
    }

    private void Shuffle()
    {
        _newMatchingPieceInfoSet = GetShuffledPieces();
        var positions = _newMatchingPieceInfoSet.BasicPieceInfoList.ConvertAll(info => info.Position);
        if (!CanShuffle() || positions.Count == 0)
        {
            // The stage may have ended during the announcement.
            FinishShuffle();
            return;
        }

        LoopPlayer.PlayBoolAction(ShuffleColor, "No colour three times.", MostColorAttempts);
        LoopPlayer.PlayBoolAction(ShufflePosition, "A match, or no move.", MostPositionAttempts);
        var targets = GetNewPositions(positions);
        ReplacePiece(targets);
        SEManager.Instance?.Play(SHUFFLE_SE);
        PlayAnimation(targets.Values);
    }

    /// <summary>The plain pieces that no block covers and that the stage does not keep still.</summary>
    private MatchingPieceInfoSet GetShuffledPieces()
    {
        var infoSet = _stage.SlotSet.GetMatchingPieceInfoSet(false);
        _stage.Setting.SlotSetting.NotShufflePositionList.ForEach(infoSet.RemoveMatchingPieceInfo);
        return infoSet;
    }

    /// <returns>Whether to try again, because no colour could match.</returns>
    private bool ShuffleColor()
    {
        var pieceNum = _newMatchingPieceInfoSet.BasicPieceInfoList.Count;
        _newMatchingPieceTypeList.Clear();
        if (_stage.SlotSet.GetSlotList(PuzzlePieceType.BasicProductionPiece).Count > 0)
        {
            // What has been produced with effort does not change its colour.
            var producedNum = _stage.SlotSet.GetSlotList(PuzzlePieceType.BasicPiece)
                .Count(slot => PuzzleSlotUtility.SlotToMatchingPieceType(slot) == MatchingPuzzlePieceType.Green);
            if (producedNum >= LeastOfOneColor || pieceNum - producedNum >= LeastOfOneColor)
            {
                _newMatchingPieceTypeList.AddRange(
                    Enumerable.Repeat(MatchingPuzzlePieceType.Green, Math.Min(producedNum, pieceNum)));
            }
        }

        while (_newMatchingPieceTypeList.Count < pieceNum)
        {
            _newMatchingPieceTypeList.Add(_stage.PieceSpawner.GetMatchingPieceTypeAtRandom());
        }

        return !_newMatchingPieceTypeList.CountBy(static color => color).Any(static count => count.Value >= LeastOfOneColor);
    }

    /// <returns>Whether to try again, because something matches already or nothing can be moved.</returns>
    private bool ShufflePosition()
    {
        var colors = _newMatchingPieceTypeList.ToList();
        var board = _stage.SlotSet.GetMatchingPieceInfoSet(true);
        foreach (var info in _newMatchingPieceInfoSet.BasicPieceInfoList)
        {
            info.MatchingPieceType = colors.GetAndRemoveAtRandom();
            board.SetTmp(info.Position, info.PieceType, info.MatchingPieceType);
        }

        return PuzzleMatchChecker.Check(board).IsMatch || MoveablePieceChecker.GetHintInfo(_stage, board) == null;
    }

    /// <summary>One ring through all cells, so that every piece moves.</summary>
    private static Dictionary<Vector2Int, Vector2Int> GetNewPositions(List<Vector2Int> positions)
    {
        var ring = positions.ToList().Shuffle();
        return ring.Select((position, i) => (From: position, To: ring[(i + 1) % ring.Count]))
            .ToDictionary(move => move.From, move => move.To);
    }

    private void ReplacePiece(Dictionary<Vector2Int, Vector2Int> targets)
    {
        var pieces = targets.Keys.ToDictionary(position => position, position => _stage.SlotSet.GetSlot(position)!.Piece!);
        foreach (var (from, to) in targets)
        {
            var piece = (MatchingPuzzlePiece)pieces[from];
            var slot = _stage.SlotSet.GetSlot(to)!;
            slot.SetPiece(piece, false);
            var color = _newMatchingPieceInfoSet.GetMatchingPieceInfo(to)!.MatchingPieceType;
            if (piece.MatchingPieceType != color)
            {
                var newPiece = PuzzlePieceGenerator.Instance.GetMatchingPiece(color);
                newPiece.Object.Position = piece.Object.Position;
                newPiece.Alpha = 0f;
                _oldPieceDict.Add(to, piece);
                slot.SetPiece(newPiece, false);
            }
        }
    }

    private void PlayAnimation(IEnumerable<Vector2Int> positions)
    {
        var adjustValue = PuzzleAdjustValue.Instance;
        var sequence = new Sequence(Object);
        foreach (var position in positions)
        {
            var piece = _stage.SlotSet.GetSlot(position)!.Piece!;
            if (_oldPieceDict.TryGetValue(position, out var oldPiece))
            {
                sequence.Join(Ease(oldPiece.SpriteRenderer.FadeTo(0f, adjustValue.ShuffleTime)));
                sequence.Join(Ease(piece.SpriteRenderer.FadeTo(1f, adjustValue.ShuffleTime)));
                sequence.Join(Ease(oldPiece.Object.MoveLocalTo(Vector2.Zero, adjustValue.ShuffleTime)));
            }

            sequence.Join(Ease(piece.Object.MoveLocalTo(Vector2.Zero, adjustValue.ShuffleTime))
                .OnEnd(() => piece.UpdateSortingOrder(0)));
        }

        sequence.OnEnd(FinishShuffle);

        Tween Ease(Tween tween) => tween.With(adjustValue.ShuffleAnimationCurve);
    }

    private void FinishShuffle()
    {
        _isShuffling = false;
        _shuffleMessageText.Object.SetActive(false);
        foreach (var piece in _oldPieceDict.Values)
        {
            piece.Release();
        }

        _oldPieceDict.Clear();
        _shufflesInARow++;
        ChangedState?.Invoke(false);
        _stage.MatchIfNeeded();

        // The last arrangement stands, whether it gave a move or not.
        ActivateCheck();
    }
}
