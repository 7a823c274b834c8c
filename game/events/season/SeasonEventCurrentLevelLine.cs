/*
 * Offers the ribbon's animations as routines and its fade as a tween, for a caller to put in order
 * with other steps.
 */
using System.Collections;

namespace Brindlecourt;

/// <summary>The ribbon under the page that the player has reached. It shades all below it.</summary>
public sealed class SeasonEventCurrentLevelLine : Behaviour
{
    [FromTemplate] private Area _grayOut = null!;
    [FromTemplate] private Animator _animator = null!;
    [FromTemplate] private Opacity _canvasGroup = null!;
    [FromTemplate] private float _fadeDuration = 1f;

    /// <summary>
    /// Sets the height alone and keeps the width, so the shade can be fitted to the rows below.
    /// </summary>
    public void ResizeHeight(float height) => _grayOut.Size = _grayOut.Size with { Y = height };

    public IEnumerator PlayLevelUpStart() => _animator.PlayToEnd(AnimationKey.OPEN);

    public IEnumerator PlayLevelUpFinish() => _animator.PlayToEnd(AnimationKey.CLOSE);

    public IEnumerator PlayClear() => _animator.PlayToEnd(Animator.Key("FadeOut"));

    /// <summary>
    /// The fade lasts 1 unless the template sets another duration.
    /// </summary>
    public Tween FadeOut() => _canvasGroup.FadeTo(0f, _fadeDuration);
}
