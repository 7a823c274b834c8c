namespace Brindlecourt;

/// <summary>Finds the open window under a tap.</summary>
public sealed class MansionViewRayCaster : Behaviour
{
    [FromTemplate] private PanZoomBackground _background = null!;

    /// <summary>With the room's key.</summary>
    public Action<string>? OnRoomClicked { get; set; }

    protected override void OnCreate() => _background.OnClicked += OnClicked;

    private void OnClicked(Vector2 touchScreenPos)
    {
        if (_background.IsAnimating)
        {
            return;
        }

        var hits = new List<Collider>();
        Collider.FindAt(Camera.ScreenToWorld(_background.Camera, touchScreenPos), hits);
        var roomKey = hits.Select(hit => hit.Get<MansionFloorRoom>()?.RoomKey).OfType<string>()
            .FirstOrDefault(UserDataAccessorManager.StoryProgressDataAccessor.IsRoomUnlockAnimationPlayed);
        if (roomKey is not null)
        {
            OnRoomClicked?.Invoke(roomKey);
        }
    }
}
