namespace Brindlecourt;

/// <summary>Keeps the shape of its camera's picture, with bars at two sides.</summary>
public sealed class AspectCamera : Behaviour
{
    [FromTemplate] private Vector2 aspect = new(3f, 4f);

    private float aspectRate;
    private Camera _camera = null!;

    public Rect GetCameraRect() => _camera.Viewport;

    protected override void OnStart()
    {
        aspectRate = aspect.X / aspect.Y;
        _camera = Get<Camera>()!;
        UpdateViewport();
    }

    protected override void OnUpdate()
    {
        if (_camera.Aspect != aspectRate)
        {
            UpdateViewport();
        }
    }

    private void UpdateViewport()
    {
        var wanted = aspect.Y / aspect.X;
        var screen = (float)Screen.Height / Screen.Width;
        var (width, height) = wanted > screen ? (screen / wanted, 1f) : (1f, wanted / screen);
        _camera.Viewport = new Rect((1f - width) / 2f, (1f - height) / 2f, width, height);
    }
}
