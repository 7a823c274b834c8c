namespace Brindlecourt;

/// <summary>Counts the pieces that fall through warps, so that a board whose warps lead in a circle comes to rest.</summary>
public sealed class PuzzleWarpSlotPassingNumCounter : PuzzleTurnEndProcessor
{
    /// <summary>The most pieces that an entrance lets through in one turn.</summary>
    private const int PASSING_LIMIT = 30;

    private readonly Dictionary<Vector2Int, int> _passingNumDict;

    public PuzzleWarpSlotPassingNumCounter(PuzzleStage stage, Action callback)
        : base(stage, callback) =>
        _passingNumDict = stage.Setting.WarpSetting.InfoList.ToDictionary(info => info.EntrancePosition, _ => 0);

    public override bool ExistProcess() => _passingNumDict.Count > 0;

    public void IncreaseCount(Vector2Int position)
    {
        if (_passingNumDict.TryGetValue(position, out var passingNum))
        {
            _passingNumDict[position] = passingNum + 1;
        }
    }

    public bool CanPass(Vector2Int position) =>
        _passingNumDict.TryGetValue(position, out var passingNum) && passingNum < PASSING_LIMIT;

    protected override void PlayProcess()
    {
        foreach (var position in _passingNumDict.Keys)
        {
            _passingNumDict[position] = 0;
        }

        Finish();
    }
}
