namespace Brindlecourt;

/// <summary>The cloth over a board's cells, and what is lost under it.</summary>
public sealed partial class PuzzleHiddenSet : PuzzleFloorSet<PuzzleHiddenFloor>
{
    private const string OBJECT_PARENT_NAME = "ObjectParent";

    /// <summary>Those that play, without those that a trunk keeps.</summary>
    private readonly List<PuzzleHiddenObject> _objectList = [];
    private readonly List<PuzzleHiddenSniperObject> _sniperObjectList = [];
    private SceneObject? _objectParent;

    /// <summary>Nothing covers it any more.</summary>
    public event Action<PuzzleHiddenObject>? DeletedHiddenObject;

    /// <summary>Whether an uncovered object has not been counted yet or has not fired, or a trunk is opening.</summary>
    public bool IsWorking =>
        _objectList.Exists(static hiddenObject => hiddenObject.IsMoving)
        || _sniperObjectList.Exists(static sniper => sniper.IsVanishing)
        || _openedAreaList.Exists(static area => area.IsOpening);

    protected override string _floorTemplatePath => "Prefab/Puzzle/Gimmick/PuzzleHiddenFloor";

    private SceneObject ObjectParent => _objectParent ??= new SceneObject(OBJECT_PARENT_NAME, Object);

    /// <summary>The floors that lie on these cells now have to go before the object is found.</summary>
    public void AddObject(PuzzleHiddenObject hiddenObject, IReadOnlyList<Vector2Int> positions)
    {
        hiddenObject.Deleted -= OnDeleteHiddenObject;
        hiddenObject.Deleted += OnDeleteHiddenObject;
        _objectList.Add(hiddenObject);
        Cover(hiddenObject, positions);
    }

    /// <inheritdoc cref="AddObject"/>
    public void AddSniperObject(PuzzleHiddenSniperObject sniperObject, IReadOnlyList<Vector2Int> positions)
    {
        _sniperObjectList.Add(sniperObject);
        Cover(sniperObject, positions);
    }

    /// <summary>The cells where floors still cover an object.</summary>
    public List<Vector2Int> GetHiddenObjectFloorPositionList() => GetCoveredPositionList(_objectList);

    public List<Vector2Int> GetHiddenSniperObjectFloorPositionList() => GetCoveredPositionList(_sniperObjectList);

    /// <summary>Whether a floor there covers an object of either kind.</summary>
    public bool ExistValidFloor(Vector2Int position) =>
        _objectList.Concat(_sniperObjectList).Any(hiddenObject => hiddenObject.Object.IsActive && hiddenObject.ExistFloor(position));

    private void Cover(PuzzleHiddenObject hiddenObject, IReadOnlyList<Vector2Int> positions)
    {
        hiddenObject.Object.SetParent(ObjectParent);
        foreach (var floor in positions.Select(GetFloor).OfType<PuzzleHiddenFloor>())
        {
            hiddenObject.AddFloor(floor);
        }
    }

    private List<Vector2Int> GetCoveredPositionList(IEnumerable<PuzzleHiddenObject> hiddenObjects) =>
        [.. hiddenObjects.SelectMany(static hiddenObject => hiddenObject.FloorPositionList).Where(ExistFloor)];

    private void OnDeleteHiddenObject(PuzzleHiddenObject hiddenObject) => DeletedHiddenObject?.Invoke(hiddenObject);
}
