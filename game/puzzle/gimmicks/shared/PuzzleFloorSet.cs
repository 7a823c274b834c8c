/*
 * Keeps the floors that a board has registered and hands the hits on a cell to the floor there.
 * CreateFloor only builds and places a floor; it takes hits, counts and passes on its Damaged
 * event once AddFloor has listed it. A floor that has lost its last step leaves the list, so later
 * hits on its cell pass through whole.
 */
namespace Brindlecourt;

/// <summary>The floors of one kind below a board.</summary>
public abstract class PuzzleFloorSet<T> : Behaviour
    where T : PuzzleFloor
{
    private const string FLOOR_PARENT_NAME = "FloorParent";

    protected readonly List<T> _floorList = [];

    private readonly List<int> _floorLayerNoList = [];
    private SceneObject? _floorParent;

    /// <summary>A floor loses a step.</summary>
    public event Action? Damaged;

    /// <summary>
    /// Must be set before CreateFloor, which takes the world position of the cell from it.
    /// </summary>
    public PuzzleStage Stage { get; set; } = null!;

    protected abstract string _floorTemplatePath { get; }

    /// <summary>Lays a floor that does not play yet.</summary>
    public T CreateFloor(Vector2Int position, int enduranceValue)
    {
        var floor = Templates.Make<T>(_floorTemplatePath, Object);
        floor.Object.Position = Stage.SlotSet.SlotPositionToWorldPosition(position);
        floor.Init(position, enduranceValue);
        return floor;
    }

    public virtual void AddFloor(T floor)
    {
        _floorParent ??= new SceneObject(FLOOR_PARENT_NAME, Object);
        floor.Object.SetParent(_floorParent);
        _floorList.Add(floor);
        floor.Damaged += OnDamage;
        SetAdditionLayerOrder(floor);
    }

    public List<Vector2Int> GetFloorPositionList() => _floorList.ConvertAll(static floor => floor.Position);

    /// <summary>
    /// While Damaged runs for a last step, that floor is still listed with 0 left, so it is
    /// filtered out here.
    /// </summary>
    public int GetFloorNum() => _floorList.Count(static floor => floor.EnduranceValue > 0);

    public bool ExistFloor(Vector2Int position) => GetFloor(position) is { EnduranceValue: > 0 };

    public T? GetFloor(Vector2Int position) => _floorList.Find(floor => floor.Position == position);

    /// <summary>Damages the floor of a cell.</summary>
    /// <returns>The damage that it did not use up, which goes on to what lies below.</returns>
    public virtual int DecreaseFloorEnduranceValue(Vector2Int position, int damage)
    {
        if (GetFloor(position) is not { } floor)
        {
            return damage;
        }

        // A hit of 3 on a floor with 2 steps takes both; the third call returns false, and 1 is
        // left to return.
        while (damage > 0 && floor.DecreaseEnduranceValueIfNeeded())
        {
            damage--;
        }

        if (floor.EnduranceValue == 0)
        {
            _floorList.Remove(floor);
        }

        return damage;
    }

    private void OnDamage() => Damaged?.Invoke();

    private void SetAdditionLayerOrder(T floor)
    {
        // Orders are not given back when a floor goes. Once all are used, the loop below could
        // search without end, so further floors keep the order they have.
        if (_floorLayerNoList.Count >= OrderInLayerUpdater.LAYER_SPAN)
        {
            return;
        }

        int order;
        do
        {
            order = Chance.Range(0, OrderInLayerUpdater.LAYER_SPAN);
        }
        while (_floorLayerNoList.Contains(order));

        _floorLayerNoList.Add(order);
        floor.SetAdditionLayerOrder(order);
    }
}
