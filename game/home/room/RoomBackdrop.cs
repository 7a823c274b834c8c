namespace Brindlecourt;

/// <summary>Wall, floor and light of a room: worn and dull at first, and fresher with everything that is put in.</summary>
public sealed class RoomBackdrop : Behaviour
{
    private const float ChangePerSecond = 0.15f;

    [FromTemplate] private SpriteRenderer[] _surfaces = [];
    [FromTemplate] private SpriteRenderer[] _wornSurfaces = [];
    [FromTemplate] private SpriteRenderer _sun = null!;
    [FromTemplate] private Opacity _lights = null!;

    private float _goal;

    /// <summary>Both sides show only in a wide window.</summary>
    public static IReadOnlyList<string> SurfacePictures { get; } = ["wall", "floor", "left", "right"];

    /// <summary>How fresh it looks now, from 0 to 1.</summary>
    public float Freshness
    {
        get => _lights.Alpha;
        private set
        {
            _lights.Alpha = value;
            foreach (var surface in _wornSurfaces)
            {
                surface.Alpha = 1f - value;
            }
        }
    }

    protected override void OnUpdate()
    {
        var step = Time.Delta * ChangePerSecond;
        Freshness += Math.Clamp(_goal - Freshness, -step, step);
    }

    public void LoadSprite(SpriteAtlas atlas)
    {
        foreach (var (index, picture) in SurfacePictures.Index())
        {
            _surfaces[index].Sprite = atlas.GetSprite(picture);
            _wornSurfaces[index].Sprite = atlas.GetSprite(picture + WornPicture.Ending);
        }

        _sun.Sprite = atlas.GetSprite("sun");
    }

    public void Show(float freshness, bool isAnimated)
    {
        _goal = freshness;
        Freshness = isAnimated ? Freshness : freshness;
    }
}
