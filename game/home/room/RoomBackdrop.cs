namespace Brindlecourt;

/// <summary>Wall, floor and light of a room: worn and dull at first, and fresher with everything that is put in.</summary>
public sealed class RoomBackdrop : Behaviour
{
    private const float ChangePerSecond = 0.15f;

    // Of the wall between both sides, in design pixels.
    private const float MiddleWidth = 900f;

    [FromTemplate] private SpriteRenderer[] _surfaces = [];
    [FromTemplate] private SpriteRenderer[] _wornSurfaces = [];
    [FromTemplate] private SceneObject _sides = null!;
    [FromTemplate] private SpriteRenderer _sun = null!;
    [FromTemplate] private Opacity _lights = null!;

    private float _goal;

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

    protected override void OnCreate() => FitToWindow();

    protected override void OnEnabled() => Screen.Resized += FitToWindow;

    protected override void OnDisabled() => Screen.Resized -= FitToWindow;

    protected override void OnUpdate()
    {
        if (Freshness != _goal)
        {
            var step = Time.Delta * ChangePerSecond;
            Freshness += Math.Clamp(_goal - Freshness, -step, step);
        }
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

    /// <summary>What is not drawn needs no texture.</summary>
    private void FitToWindow() => _sides.SetActive(Screen.FullDesignWidth > MiddleWidth);
}
