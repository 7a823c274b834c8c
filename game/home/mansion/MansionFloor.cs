namespace Brindlecourt;

/// <summary>A floor of the mansion, with a window for each of its rooms.</summary>
public sealed class MansionFloor : Behaviour
{
    private const float SecondsWithoutWindow = 1f;

    /// <summary>A mask reaches from the order below its photograph to that of the room above it.</summary>
    private const int OrdersOfWindow = 3;

    [FromTemplate] private MansionFloorBounds _bounds = null!;
    [FromTemplate] private SceneObject _hiddenRoomPosition = null!;

    private readonly OrderedDictionary<string, MansionFloorRoom> _floorWindows = [];

    /// <summary>Open and Clear play once and end in the state that follows them.</summary>
    public enum State
    {
        Closed,
        Open,
        Opened,
        Clear,
        Cleared,
    }

    public IEnumerable<MansionFloorRoom> AllRooms => _floorWindows.Values;

    public Rect Bounds => _bounds.Bounds;

    /// <summary>Where the clouds stand while this is the highest floor.</summary>
    public Vector2 HiddenRoomPosition => _hiddenRoomPosition.Position;

    public void Initialize()
    {
        var windows = new List<MansionFloorRoom>();
        Object.GetAllBelow(windows, includesInactive: true);
        _floorWindows.Clear();
        foreach (var window in windows)
        {
            // A room is as wide as three windows, and is seen through its own one only.
            window.CapturedImage.SortingOrder += OrdersOfWindow * _floorWindows.Count;
            window.Initialize();
            _floorWindows[window.RoomKey] = window;
        }
    }

    public void UpdateState(string roomKey, State state) => _floorWindows.GetValueOrDefault(roomKey)?.Animation.UpdateState(state);

    /// <summary>Answers how many seconds it takes.</summary>
    public float PlayOpen(string roomKey) => Play(roomKey, State.Open, static window => window.AddOpenEffect());

    /// <inheritdoc cref="PlayOpen"/>
    public float PlayClear(string roomKey) => Play(roomKey, State.Clear, static window => window.AddClearEffect());

    private float Play(string roomKey, State state, Action<MansionFloorRoom> addEffect)
    {
        if (!_floorWindows.TryGetValue(roomKey, out var window))
        {
            return SecondsWithoutWindow;
        }

        window.Animation.UpdateState(state);
        addEffect(window);
        return window.Animation.SecondsOf(state) ?? SecondsWithoutWindow;
    }
}
