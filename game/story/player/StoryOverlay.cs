namespace Brindlecourt;

/// <summary>A colour over the whole stage.</summary>
public sealed class StoryOverlay : Behaviour
{
    [FromTemplate] private Image _image = null!;

    private Tween? _tween;

    public bool IsAnimating => _tween is { IsRunning: true };

    protected override void OnCreate() => _image.IsEnabled = false;

    public void PlayAnimation(Color startColor, Color endColor, float duration)
    {
        _tween?.Stop();
        _image.IsEnabled = true;
        _image.Color = startColor;
        _tween = _image.ColorTo(endColor, duration).OnEnd(() => _image.IsEnabled = endColor.A > 0f);
    }
}
