using System.Collections;

namespace Brindlecourt;

/// <summary>Photographs rooms for the mansion's windows, one after another, at a place where nothing else stands.</summary>
public sealed class RoomCapture : Behaviour
{
    private const int Width = 300;
    private const int Height = 545;

    [FromTemplate] private Camera _offScreenCamera = null!;
    [FromTemplate] private SceneObject _roomRoot = null!;

    private readonly RoomCaptureCache _cache = new();
    private readonly Queue<(RoomMasterInfo Room, Action<Texture?> OnFinished)> _captureRequests = new();
    private Routine? _captureRoutine;

    public bool IsBusy => _captureRoutine is { IsRunning: true };

    /// <summary>The one that is there already, without a look at the room.</summary>
    public Texture? FindPhotograph(string roomKey) => _cache.GetOrLoadCache(roomKey);

    /// <param name="onFinished">Gets null when there is no such room, or it cannot be loaded.</param>
    public void GetOrCaptureRoom(string roomKey, Action<Texture?> onFinished)
    {
        if (_cache.GetOrLoadCache(roomKey) is { } texture)
        {
            onFinished(texture);
        }
        else
        {
            CaptureRoom(roomKey, onFinished);
        }
    }

    /// <inheritdoc cref="GetOrCaptureRoom"/>
    public void Refresh(string roomKey, Action<Texture?> onFinished)
    {
        _cache.DeleteCache(roomKey);
        CaptureRoom(roomKey, onFinished);
    }

    private void CaptureRoom(string roomKey, Action<Texture?> onFinished)
    {
        if (MasterDataAccessor.RoomMaster.GetInfo(roomKey) is not { } room)
        {
            onFinished(null);
            return;
        }

        _captureRequests.Enqueue((room, onFinished));
        if (!IsBusy)
        {
            _captureRoutine = StartRoutine(ServeRequests());
        }
    }

    private IEnumerator ServeRequests()
    {
        while (_captureRequests.TryDequeue(out var request))
        {
            // A load of its own, so that letting go of it takes nothing from the home, which may have loaded that room.
            var load = Assets.Load<SceneObject>(request.Room.AssetAddress);
            Texture? photograph;
            try
            {
                // A frame at least, for the one that asked has the mansion to show.
                yield return load;
                photograph = load.Result is { } template ? Photograph(request.Room, template) : null;
            }
            finally
            {
                load.Release();
            }

            TextureMemory.FreeUnused();
            request.OnFinished(photograph);
        }
    }

    private Texture? Photograph(RoomMasterInfo room, SceneObject template)
    {
        var view = RoomLoader.InstantiateRoom(room, _roomRoot, template, Object.Position, isMaskEnabled: false, maskOrder: 0);
        var photograph = Photo.Take(_offScreenCamera, Width, Height);
        view.Object.SetActive(false);
        view.Object.Destroy();
        if (photograph is not null)
        {
            _cache.Save(photograph, room.RoomKey);
        }

        return photograph;
    }
}
