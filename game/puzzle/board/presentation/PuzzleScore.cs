namespace Brindlecourt;

/// <summary>The record of one play: what was removed, made and used. The live events count it.</summary>
public sealed class PuzzleScore : Behaviour
{
    private readonly Dictionary<PuzzleBombType, int> _createdBombCountDict = CreateCounts<PuzzleBombType>();
    private readonly Dictionary<PuzzleBombType, int> _usedBombCountDict = CreateCounts<PuzzleBombType>();
    private readonly Dictionary<MatchingPuzzlePieceType, int> _deletedPieceCountDict = CreateCounts<MatchingPuzzlePieceType>();
    private readonly Dictionary<PuzzleSubItemType, int> _usedSubItemCountDict = CreateCounts<PuzzleSubItemType>();
    private int _createdOneColorEraserCount;
    private int _usedAllEraserCount;
    private PuzzleAnalyticsInfo? _analyticsInfo;
    private bool _shouldRecord = true;
    private PuzzleRankingEventPoints? _points;

    public int UsedOneColorEraserCount { get; private set; }

    /// <summary>Pieces that erasers have hit.</summary>
    public int OneColorEraserTargetCount { get; private set; }

    public IReadOnlyDictionary<MatchingPuzzlePieceType, int> DeletedPieceCountDict => _deletedPieceCountDict;

    /// <summary>A board outside the puzzle scene has no such record.</summary>
    public void BeginAnalytics(PuzzleAnalyticsInfo analyticsInfo) => _analyticsInfo = analyticsInfo;

    /// <summary>The play counts for a ranking event. From now on each move shows its points.</summary>
    public void ShowPointsOf(RankingEventGoalType goalType) => _points = new PuzzleRankingEventPoints(goalType);

    /// <summary>A piece leaves the board.</summary>
    public void Record(PuzzlePiece piece)
    {
        if (!_shouldRecord)
        {
            return;
        }

        switch (piece)
        {
            case PuzzleBasicPiece basicPiece:
                _deletedPieceCountDict[basicPiece.MatchingPieceType]++;
                _points?.AddRankingEventGoalCount(GetGoalType(basicPiece.MatchingPieceType), piece.Object.Position, 1);
                break;
            case PuzzleBomb bomb:
                _usedBombCountDict[bomb.BombType]++;
                _points?.AddRankingEventGoalCount(RankingEventGoalType.Bomb, piece.Object.Position, 1);
                break;
            case PuzzleOneColorEraser:
                UsedOneColorEraserCount++;
                break;
        }
    }

    /// <summary>So many bombs have set each other off.</summary>
    public void RecordCombo(int combo) => _analyticsInfo?.RecordCombo(combo);

    public void RecordUsedSubItem(PuzzleSubItemType subItemType) => _usedSubItemCountDict[subItemType]++;

    public void RecordCreatedBomb(PuzzleBombType bombType) => _createdBombCountDict[bombType]++;

    public void RecordCreatedOneColorEraser() => _createdOneColorEraserCount++;

    public void RecordUsedOneColorEraserPosition(Vector2 position) => _points?.ShowAt(position);

    public void RecordUsedAllEraser(Vector2 position)
    {
        _usedAllEraserCount++;
        RecordUsedOneColorEraserPosition(position);
    }

    /// <summary>The board has come to rest.</summary>
    public void ForgetOneColorEraserPosition() => _points?.ForgetPlace();

    public void AddOneColorEraserTargetCount(Vector2 position, int count)
    {
        if (_shouldRecord)
        {
            OneColorEraserTargetCount += count;
            _points?.AddRankingEventGoalCount(RankingEventGoalType.OneColorEraser, position, count);
        }
    }

    /// <summary>What the play adds to a ranking event.</summary>
    public int CalcEventScore(RankingEventGoalType goalType) => goalType switch
    {
        RankingEventGoalType.Bomb => _usedBombCountDict.Values.Sum(),
        RankingEventGoalType.OneColorEraser => OneColorEraserTargetCount,
        _ => _deletedPieceCountDict.GetValueOrDefault((MatchingPuzzlePieceType)(goalType - RankingEventGoalType.PieceGreen)),
    };

    /// <summary>What the play adds to a quota event.</summary>
    public int CalcQuotaEventScore(QuotaEventGoalType goalType) => goalType switch
    {
        QuotaEventGoalType.Bomb => _createdBombCountDict[PuzzleBombType.Medium],
        QuotaEventGoalType.OneColorEraser => _createdOneColorEraserCount,
        QuotaEventGoalType.NormalPiece => _deletedPieceCountDict.Values.Sum(),
        QuotaEventGoalType.ClearCount => 1,
        _ => 0,
    };

    /// <summary>The stage is cleared: what the bonus removes does not count.</summary>
    public void StopRecord() => _shouldRecord = false;

    public EventParameter[] GetFinishedParameters(PuzzleAnalyticsInfo.FinishedType finishedType) =>
        UpdateAnalyticsInfo().GetFinishedParameters(finishedType);

    public EventParameter[] GetFailedParameters(bool isContinue) => UpdateAnalyticsInfo().GetFailedParameters(isContinue);

    public EventParameter[] GetBalloonEventParameters(string eventId, int eventStage, int eventLife, PuzzleAnalyticsInfo.FinishedType finishedType) =>
        UpdateAnalyticsInfo().GetBalloonEventFinishedParameters(eventId, eventStage, eventLife, finishedType);

    protected override void OnUpdate()
    {
        _analyticsInfo?.AdvancePlayTime(Time.ScreenDelta);
        _points?.Advance(Time.Delta);
    }

    private static Dictionary<T, int> CreateCounts<T>()
        where T : struct, Enum => Enum.GetValues<T>().ToDictionary(static kind => kind, static _ => 0);

    private static RankingEventGoalType GetGoalType(MatchingPuzzlePieceType matchingPieceType) =>
        RankingEventGoalType.PieceGreen + (int)matchingPieceType;

    private PuzzleAnalyticsInfo UpdateAnalyticsInfo()
    {
        _analyticsInfo!.SetUsedItems(UsedOneColorEraserCount, _usedAllEraserCount, _usedBombCountDict, _usedSubItemCountDict);
        return _analyticsInfo;
    }
}
