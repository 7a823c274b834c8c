using System.Collections;

namespace Brindlecourt;

/// <summary>
/// Moves the camera over the mansion: with a finger or the wheel, gliding on after a flick, and on the flights. The view never leaves
/// the content. Sizes are half of the height that is seen.
/// </summary>
public sealed class PanZoomBackground : TapArea, IDragPossible, IDragEnd, IScroll
{
    private const float LongestFlickSeconds = 0.5f;
    private const float SlowestGlide = 0.1f;
    private const float WheelViewsPerSecond = 0.9f;

    // Of the house's windows, in design pixels, from as near as a room is seen.
    private const float WindowWidth = 900f;

    // A flight begins in the frame in which a photograph is taken, and must not skip what that has cost.
    private const float LongestFlightStep = 1f / 30f;

    [FromTemplate] private float _maxZoomSize = 7f;
    [FromTemplate] private Vector2 _contentMinPos;
    [FromTemplate] private Vector2 _contentMaxPos;
    [FromTemplate] private float _decelerationRate = 0.875f;
    [FromTemplate] private PanDirection _panDirection = PanDirection.Horizontal | PanDirection.Vertical;

    private Routine? _scrollRoutine;
    private Routine? _zoomingRoutine;
    private bool _isResized;

    /// <summary>With the place on the screen.</summary>
    public event Action<Vector2>? OnClicked;

    [Flags]
    public enum PanDirection
    {
        Horizontal = 2,
        Vertical = 4,
    }

    public Camera Camera => Camera.Main!;

    /// <summary>At this size a room fills the screen.</summary>
    public float MinZoomSize => CameraSizeFitter.FittingSize(Screen.Width, Screen.Height);

    /// <summary>At this size a window of the house is as wide as the game's, or as the room behind it.</summary>
    public float NearestZoomSize => MinZoomSize * MathF.Min(1f, WindowWidth / WindowArea.Width);

    /// <summary>Grows on a tall screen, so that the view stays as wide.</summary>
    public float MaxZoomSize => _maxZoomSize * Screen.DesignSize.Y / Screen.DesignHeight;

    public Rect Bounds => Rect.Between(_contentMinPos, _contentMaxPos);

    public bool IsAnimating => _zoomingRoutine is { IsRunning: true };

    protected override void OnEnabled()
    {
        _isResized = false;
        Screen.Resized += NoteResize;
    }

    protected override void OnDisabled() => Screen.Resized -= NoteResize;

    protected override void OnLayout()
    {
        // After the camera has fitted itself to the room.
        if (_isResized)
        {
            _isResized = false;
            SetZoomAndCenter(Camera.Object.Position, MaxZoomSize);
        }
    }

    public void OnDragPossible(PointerEvent e) => _scrollRoutine?.Stop();

    public override void OnDrag(PointerEvent e)
    {
        base.OnDrag(e);
        if (!IsAnimating && Pointer.Touches.Count == 1)
        {
            Pan(-CalcScreenToWorldDelta(e.Delta));
        }
    }

    public void OnDragEnd(PointerEvent e)
    {
        if (Pointer.Touches is [{ DeltaSeconds: < LongestFlickSeconds } touch])
        {
            StartGlide(-CalcScreenToWorldDelta(touch.Delta) / (touch.DeltaSeconds + 0.0001f));
        }
    }

    public void OnScroll(PointerEvent e) => StartGlide(e.Scroll * WheelViewsPerSecond * 2f * Camera.HalfHeight);

    public void UpdateBounds(Vector2 min, Vector2 max) => (_contentMinPos, _contentMaxPos) = (min, max);

    public void SetZoomAndCenter(Vector2 targetPos, float zoomSize)
    {
        Camera.HalfHeight = Math.Clamp(zoomSize, NearestZoomSize, MathF.Max(NearestZoomSize, MaxZoomSize));
        Camera.Object.Position = ApplyConstraint(targetPos, Camera.HalfHeight);
    }

    /// <summary>Flies from the present view to another. Without a duration it is there, and calls back, at once.</summary>
    public void StartZoomAndCentering(Vector2 targetPos, float targetZoom, float duration, Action? onCompleted)
    {
        _scrollRoutine?.Stop();
        _zoomingRoutine?.Stop();
        _zoomingRoutine = StartRoutine(Fly(targetPos, targetZoom, duration, onCompleted));
    }

    private void NoteResize() => _isResized = true;

    protected override void OnTapped(PointerEvent e) => OnClicked?.Invoke(e.Position);

    private Vector2 CalcScreenToWorldDelta(Vector2 delta) => Camera.ScreenToWorld(Camera, delta) - Camera.ScreenToWorld(Camera, Vector2.Zero);

    private void Pan(Vector2 delta) =>
        Camera.Object.Position = ApplyConstraint(Camera.Object.Position + GetRestrictedPanDirection(delta), Camera.HalfHeight);

    private Vector2 GetRestrictedPanDirection(Vector2 delta) =>
        new((_panDirection & PanDirection.Horizontal) != 0 ? delta.X : 0f, _panDirection == PanDirection.Horizontal ? 0f : delta.Y);

    /// <summary>A view that is larger than the content holds on to its left or lower edge.</summary>
    private Vector2 ApplyConstraint(Vector2 center, float zoomSize)
    {
        var half = new Vector2(zoomSize * Camera.Aspect, zoomSize);
        return Vector2.Max(Vector2.Min(center, _contentMaxPos - half), _contentMinPos + half);
    }

    private void StartGlide(Vector2 velocity)
    {
        _scrollRoutine?.Stop();
        _scrollRoutine = IsAnimating ? null : StartRoutine(Glide(velocity));
    }

    private IEnumerator Glide(Vector2 velocity)
    {
        for (; MathF.Abs(velocity.X) > SlowestGlide || MathF.Abs(velocity.Y) > SlowestGlide; velocity *= _decelerationRate)
        {
            Pan(velocity * Time.Delta);
            yield return null;
        }
    }

    private IEnumerator Fly(Vector2 targetPos, float targetZoom, float duration, Action? onCompleted)
    {
        // Between two views inside the content no edge is met, which would bend the way.
        var (start, initialZoom, end) = (Camera.Object.Position, Camera.HalfHeight, ApplyConstraint(targetPos, targetZoom));
        for (var elapsed = 0f; elapsed < duration; elapsed += MathF.Min(Time.Delta, LongestFlightStep))
        {
            // Equal steps in the ratio of sizes look even; equal steps in size would begin with a leap.
            var zoomSize = initialZoom * MathF.Pow(targetZoom / initialZoom, Curve.InOutQuad.Evaluate(elapsed / duration));
            var share = initialZoom == targetZoom ? elapsed / duration : (zoomSize - initialZoom) / (targetZoom - initialZoom);
            SetZoomAndCenter(Vector2.Lerp(start, end, share), zoomSize);
            yield return null;
        }

        SetZoomAndCenter(end, targetZoom);
        onCompleted?.Invoke();
    }
}
