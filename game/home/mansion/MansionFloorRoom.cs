namespace Brindlecourt;

/// <summary>The window of a room, named by the room's key. It shows a photograph, or the room itself through its mask.</summary>
public sealed class MansionFloorRoom : Behaviour
{
    [FromTemplate] private MansionFloorCapturedImage _capturedImage = null!;
    [FromTemplate] private SpriteMask _mask = null!;
    [FromTemplate] private SceneObject _clearEffectRoot = null!;
    [FromTemplate] private SceneObject _openEffectRoot = null!;
    [FromTemplate] private MansionFloorAnimation _animation = null!;

    public string RoomKey => Object.Name;

    public Vector2 RoomCenter => Object.Position;

    public int MaskRoomSortingOrder => _capturedImage.SortingOrder + 1;

    public MansionFloorCapturedImage CapturedImage => _capturedImage;

    public MansionFloorAnimation Animation => _animation;

    public SceneObject OpenEffectRoot => _openEffectRoot;

    public void Initialize() =>
        _mask.SetRange(SortingLayer.Default, _capturedImage.SortingOrder - 1, SortingLayer.Default, MaskRoomSortingOrder);

    public void UpdateCapturedTexture(Texture? texture) => _capturedImage.UpdateTexture(texture, _mask.Sprite!.Size);

    public void AddOpenEffect() => Templates.Make("Prefab/Mansion/MansionRoomOpen", _openEffectRoot);

    public void AddClearEffect() => Templates.Make("Prefab/Mansion/MansionRoomClear", _clearEffectRoot);
}
