namespace Brindlecourt;

/// <summary>The cloth over a board's cells, and what is lost under it.</summary>
public sealed partial class PuzzleHiddenSet : PuzzleFloorSet<PuzzleHiddenFloor>
{
    private const string OBJECT_PARENT_NAME = "ObjectParent";

    /// <summary>Those that play, without those that a trunk keeps.</summary>
    private readonly List<PuzzleHiddenObject> _objectList = [];
    private SceneObject? _objectParent;

    /// <summary>Nothing covers it any more.</summary>
    public event Action<PuzzleHiddenObject>? DeletedHiddenObject;

    /// <summary>Whether an uncovered object has not been counted yet.</summary>
    public bool IsWorking
    {
        get
        {
            foreach (var hiddenObject in _objectList)
            {
                if (hiddenObject.IsMoving)
                {
                    return true;
                }
            }

            return false;
        }
    }

    protected override string _floorTemplatePath => "Prefab/Puzzle/Gimmick/PuzzleHiddenFloor";

    private SceneObject ObjectParent => _objectParent ??= new SceneObject(OBJECT_PARENT_NAME, Object);

    /// <summary>The floors that lie on these cells now have to go before the object is found.</summary>
    public void AddObject(PuzzleHiddenObject hiddenObject, IReadOnlyList<Vector2Int> positions)
    {
        hiddenObject.Object.SetParent(ObjectParent);
        hiddenObject.Deleted -= OnDeleteHiddenObject;
        hiddenObject.Deleted += OnDeleteHiddenObject;
        _objectList.Add(hiddenObject);
        foreach (var position in positions)
        {
            if (GetFloor(position) is { } floor)
            {
                hiddenObject.AddFloor(floor);
            }
        }
    }

    /// <summary>The cells where floors still cover an object.</summary>
    public List<Vector2Int> GetHiddenObjectFloorPositionList() =>
        [.. _objectList.SelectMany(static hiddenObject => hiddenObject.FloorPositionList).Where(ExistFloor)];

    /// <summary>Whether a floor there covers an object.</summary>
    public bool ExistValidFloor(Vector2Int position) =>
        _objectList.Exists(hiddenObject => hiddenObject.Object.IsActive && hiddenObject.ExistFloor(position));

    private void OnDeleteHiddenObject(PuzzleHiddenObject hiddenObject) => DeletedHiddenObject?.Invoke(hiddenObject);
}
