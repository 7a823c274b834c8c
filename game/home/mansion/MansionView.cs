using System.Collections;

namespace Brindlecourt;

/// <summary>The whole house from outside, as far up as the player has come. It is active only while it is seen or built.</summary>
public sealed class MansionView : Behaviour
{
    [FromTemplate] private PanZoomBackground _panZoomBackground = null!;
    [FromTemplate] private MansionTransition _mansionTransition = null!;
    [FromTemplate] private MansionViewRayCaster _rayCaster = null!;
    [FromTemplate] private float _zoomDuration = 0.5f;

    // It must work on while the mansion is inactive, so the scene has it.
    [FromTemplate] private RoomCapture? _roomCapture;
    [FromTemplate] private SceneObject _roomRoot = null!;
    [FromTemplate] private AssetReference _seRoomOpen = null!;
    [FromTemplate] private AssetReference _seRoomClear = null!;
    [FromTemplate] private AssetReference _seGotoRoom = null!;
    [FromTemplate] private SceneObject _hiddenRoom = null!;
    [FromTemplate] private Sprite _roomCaptureDummy = null!;
    [FromTemplate] private SceneObject _hint = null!;

    private readonly MansionFloorSet _floors = new();

    /// <summary>With the room's key.</summary>
    public event Action<string>? OnRoomClicked;

    public bool EnableClick
    {
        get;
        set
        {
            field = value;
            _hint.SetActive(value);
        }
    } = true;

    public bool IsActive => Object.IsActiveItself;

    private MansionNews News => field ??= new MansionNews(this, _floors, _seRoomOpen, _seRoomClear, UpdateRoomImage);

    private static StoryProgressDataAccessor Progress => UserDataAccessorManager.StoryProgressDataAccessor;

    /// <summary>Builds the floors of all rooms that can be entered, and that of the room which opens next.</summary>
    public IEnumerator InitializeRoutine()
    {
        // The camera belongs to the room meanwhile, also when the window is resized.
        _panZoomBackground.IsEnabled = false;
        _floors.UnLoadAllFloors();
        var loads = MasterDataAccessor.RoomMaster.InfoList
            .Where(room => Progress.IsRoomPlayable(room) || Progress.IsReceivedAllReward(room.OpenConditionRoomKey))
            .Select(room => room.MansionAssetAddress)
            .Distinct()
            .Select(address => (address, MansionFloorCache.Instance.GetOrLoadCache(address)))
            .ToList();
        foreach (var (address, load) in loads)
        {
            yield return load;
            if (load.Result is { } template)
            {
                AddFloor(address, template.Copy(_roomRoot).Get<MansionFloor>()!);
            }
        }

        _panZoomBackground.IsEnabled = true;
        _rayCaster.OnRoomClicked = OnClicked;
        LoadRoomImagesIfNeeded();
        _floors.UpdateFloorState();
    }

    public void ClearLoadedFloors()
    {
        _floors.UnLoadAllFloors();
        MansionFloorCache.Clear();
    }

    public bool IsLoaded(string mansionAddress) => _floors.IsLoaded(mansionAddress);

    public Vector2 GetRoomPositionInMansion(string roomKey) => _floors.FindWindow(roomKey)?.RoomCenter ?? Vector2.Zero;

    public int GetRoomSpriteMaskOrder(string roomKey) => _floors.FindWindow(roomKey)?.MaskRoomSortingOrder ?? 0;

    public void GoToRoom(RoomAssetView focusedRoom, string focusRoomKey, bool withAnimation, Action onFinished)
    {
        News.End();
        if (_floors.FindWindow(focusRoomKey) is not { } window)
        {
            Arrive();
            return;
        }

        ShowInWindow(focusedRoom, window);
        _mansionTransition.ZoomIn(focusedRoom, window, withAnimation ? _zoomDuration : 0f, Arrive);

        void Arrive()
        {
            // The window may have been resized on the way.
            _panZoomBackground.Camera.HalfHeight = _panZoomBackground.MinZoomSize;
            focusedRoom.UpdateSpriteMaskInteraction(isMaskEnabled: false, maskOrder: 0);
            Object.SetActive(false);
            onFinished();
        }
    }

    /// <summary>False, and nothing has happened, when the room has no window.</summary>
    public bool GoOutFromRoom(RoomAssetView focusedRoom, string roomKey, bool withAnimation)
    {
        if (_floors.FindWindow(roomKey) is not { } window)
        {
            return false;
        }

        Object.SetActive(true);
        LoadRoomImagesIfNeeded();
        if (UserDataAccessorManager.MyRoomDataAccessor.IsRoomModified(roomKey))
        {
            UpdateRoomImage(window);
        }

        ShowInWindow(focusedRoom, window);
        _mansionTransition.ZoomOut(focusedRoom, window, withAnimation ? _zoomDuration : 0f, News.PlayRoomOpenAnimationIfNeeded);
        return true;
    }

    private void AddFloor(string address, MansionFloor floor)
    {
        _floors.Add(address, floor);
        _hiddenRoom.Position = floor.HiddenRoomPosition;

        // Counted from the mansion, which stands far away while it is rebuilt.
        var (bounds, offset) = (_panZoomBackground.Bounds, Object.Position);
        _panZoomBackground.UpdateBounds(Vector2.Min(bounds.Min, floor.Bounds.Min - offset), Vector2.Max(bounds.Max, floor.Bounds.Max - offset));
    }

    private void LoadRoomImagesIfNeeded()
    {
        foreach (var window in _floors.Windows.Where(window => !window.CapturedImage.IsImageLoaded))
        {
            window.CapturedImage.SetDummyCapture(_roomCaptureDummy);
            if (Progress.IsRoomPlayable(MasterDataAccessor.RoomMaster.GetInfo(window.RoomKey)))
            {
                _roomCapture?.GetOrCaptureRoom(window.RoomKey, window.UpdateCapturedTexture);
            }
        }
    }

    private void UpdateRoomImage(MansionFloorRoom window) => _roomCapture?.Refresh(window.RoomKey, texture =>
    {
        window.UpdateCapturedTexture(texture);
        UserDataAccessorManager.MyRoomDataAccessor.UpdateModifiedFlag(window.RoomKey, isModified: texture is null);
    });

    private void ShowAllCapturedRoomImages()
    {
        foreach (var window in _floors.Windows)
        {
            window.CapturedImage.Show();
        }
    }

    /// <summary>The room itself takes the place of its photograph.</summary>
    private void ShowInWindow(RoomAssetView room, MansionFloorRoom window)
    {
        ShowAllCapturedRoomImages();
        room.UpdateSpriteMaskInteraction(isMaskEnabled: true, window.MaskRoomSortingOrder);
        window.CapturedImage.Hide();
        EnableClick = false;
    }

    private void OnClicked(string roomKey)
    {
        if (!EnableClick || !News.LetsEnter(roomKey))
        {
            return;
        }

        SEManager.Instance.Play(_seGotoRoom);
        ShowAllCapturedRoomImages();
        OnRoomClicked?.Invoke(roomKey);
    }
}
