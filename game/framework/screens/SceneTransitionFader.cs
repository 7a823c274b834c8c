/*
 * Fades a black image in over the screen and out again by moving its alpha, with one tween kept at
 * a time in _fade.
 */
namespace Brindlecourt;

/// <summary>Covers the whole screen for changes within a scene.</summary>
public sealed class SceneTransitionFader : Fader
{
    [FromTemplate] private Image _fadeImage = null!;
    [FromTemplate] private float _fadeInTime = 0.5f;
    [FromTemplate] private float _fadeOutTime = 0.5f;

    private Tween? _fade;

    public float Alpha
    {
        get => _fadeImage.Alpha;
        set
        {
            _fadeImage.Color = new Color(0f, 0f, 0f, value);
            _fadeImage.Object.SetActive(value > 0f);
        }
    }

    public override void FadeOut(Action? callback)
    {
        // The image is inactive after creation and after a finished fade-in, so it must be
        // switched on before the tween.
        _fadeImage.Object.SetActive(true);
        Fade(1f, _fadeOutTime, callback);
    }

    public override void FadeIn(Action? callback) => Fade(0f, _fadeInTime, () =>
    {
        _fadeImage.Object.SetActive(false);
        callback?.Invoke();
    });

    protected override void OnCreate() => Alpha = 0f;

    private void Fade(float alpha, float seconds, Action? callback)
    {
        // Two running tweens would pull the alpha towards different targets.
        _fade?.Stop();
        _fade = _fadeImage.FadeTo(alpha, seconds).OnEnd(() => callback?.Invoke());
    }
}
