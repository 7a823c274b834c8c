namespace Brindlecourt;

/// <summary>Wall, floor and light of a room: worn and dull at first, and fresher with everything that is put in.</summary>
public sealed class RoomBackdrop : Behaviour
{
    private const float ChangePerSecond = 0.15f;

    [FromTemplate] private SpriteRenderer _wall = null!;
    [FromTemplate] private SpriteRenderer _wornWall = null!;
    [FromTemplate] private SpriteRenderer _floor = null!;
    [FromTemplate] private SpriteRenderer _wornFloor = null!;
    [FromTemplate] private SpriteRenderer _sun = null!;
    [FromTemplate] private Opacity _lights = null!;

    private float _goal;

    /// <summary>How fresh it looks now, from 0 to 1.</summary>
    public float Freshness
    {
        get => _lights.Alpha;
        private set => (_lights.Alpha, _wornWall.Alpha, _wornFloor.Alpha) = (value, 1f - value, 1f - value);
    }

    protected override void OnUpdate()
    {
        var step = Time.Delta * ChangePerSecond;
        Freshness += Math.Clamp(_goal - Freshness, -step, step);
    }

    public void LoadSprite(SpriteAtlas atlas)
    {
        (_wall.Sprite, _wornWall.Sprite) = (atlas.GetSprite("wall"), atlas.GetSprite("wall" + WornPicture.Ending));
        (_floor.Sprite, _wornFloor.Sprite) = (atlas.GetSprite("floor"), atlas.GetSprite("floor" + WornPicture.Ending));
        _sun.Sprite = atlas.GetSprite("sun");
    }

    public void Show(float freshness, bool isAnimated)
    {
        _goal = freshness;
        Freshness = isAnimated ? Freshness : freshness;
    }
}
