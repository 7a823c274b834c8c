namespace Brindlecourt;

/// <summary>Sets what its camera sees by the screen's shape alone, and may be kept from coming nearer or going farther away.</summary>
public sealed class OrthographicSizeUpdater : Behaviour
{
    [FromTemplate] private float _baseWidth = 750f;
    [FromTemplate] private float _baseHeight = 1334f;
    [FromTemplate] private float _pixelPerUnit = 100f;
    [FromTemplate] private bool _isZoomIn = true;
    [FromTemplate] private bool _isZoomOut = true;

    public void UpdateOrthographicSize()
    {
        var share = (float)Screen.Height / Screen.Width / (_baseHeight / _baseWidth);
        share = _isZoomIn ? share : Math.Min(1f, share);
        share = _isZoomOut ? share : Math.Max(1f, share);
        Get<Camera>()!.HalfHeight = share * (_baseHeight * 0.5f / _pixelPerUnit);
    }

    protected override void OnCreate() => UpdateOrthographicSize();

    protected override void OnEnabled() => Screen.Resized += UpdateOrthographicSize;

    protected override void OnDisabled() => Screen.Resized -= UpdateOrthographicSize;
}
