/*
 * Draws a look with one picture, a shadow, an animator and two optional effects. LoadSprite finds
 * the pictures by the names of this object and its parent and moves the turning point to the
 * pivot. Before an animation for placing, changing or confirming, the effects are switched off, so
 * that the animation can switch them on anew. Only the placing animation reports its end, through
 * a routine.
 */
using System.Collections;

namespace Brindlecourt;

/// <summary>A look that is one picture: look "2" of the "rug" takes "rug_2" from the room's atlas.</summary>
public sealed class RoomObjectSprite : RoomObjectViewBase
{
    [FromTemplate] private Sprite? _icon;
    [FromTemplate] private RoomObjectEffectPlace? _placeEffect;
    [FromTemplate] private RoomObjectEffectOk? _okEffect;
    [FromTemplate] private SpriteRenderer _spriteRenderer = null!;
    [FromTemplate] private SpriteRenderer _shadow = null!;
    [FromTemplate] private Animator _animator = null!;
    [FromTemplate] private Collider _collider = null!;

    // The height around which it squashes and swings, from 0 at its lower edge to 1.
    [FromTemplate] private float _pivotHeight;

    public override Sprite? RoomObjectIcon => _icon;

    public override SpriteRenderer Picture => _spriteRenderer;

    /// <summary>
    /// Needs a SortingGroup above it. RoomTouchArea compares this number to find the thing in
    /// front.
    /// </summary>
    public override int SortingOrder => Object.GetAbove<SortingGroup>()!.SortingOrder;

    /// <summary>
    /// Built from object names and not from the index in the holder, so renaming either object
    /// changes which pictures are loaded.
    /// </summary>
    public string SpriteName => $"{Object.Parent!.Name}_{Object.Name}";

    public override void PlayPlacedAnimation(Action? onFinished)
    {
        DisableEffects();
        StartRoutine(PlayPlaced(onFinished));
    }

    public override void PlayClickedAnimation() => _animator.SetTrigger(AnimationKey.TAPPED);

    public override void PlayChangedAnimation()
    {
        DisableEffects();
        _animator.SetTrigger(AnimationKey.CHANGED);
    }

    public override void PlayChangeOkAnimation()
    {
        DisableEffects();
        _animator.SetTrigger(AnimationKey.OK);
    }

    public override void OnShown() => Object.SetActive(true);

    public override void OnHidden()
    {
        Object.SetActive(false);
        // Otherwise an effect could still be switched on when this look is shown again.
        DisableEffects();
    }

    public override void StopPlaceEffectEmitter() => _placeEffect?.StopEmitter();

    public override void StopOkEffectEmitter() => _okEffect?.StopEmitter();

    public override void UpdateCollider(bool isEnabled) => _collider.IsEnabled = isEnabled;

    public override void UpdateParticleSpriteShape()
    {
        _okEffect?.UpdateSpriteShape(_spriteRenderer);
        _placeEffect?.UpdateSpriteShape(_spriteRenderer);
    }

    public override void LoadSprite(SpriteAtlas atlas)
    {
        _spriteRenderer.Sprite = atlas.GetSprite(SpriteName);
        // Replaces the icon from the template.
        _icon = atlas.GetSprite("icon_" + SpriteName);

        // The picture stays where it is, while the point that animations turn and scale around moves to the pivot.
        var toPivot = new Vector2(0f, (_pivotHeight - 0.5f) * (_spriteRenderer.Sprite?.Size.Y ?? 0f) / Sprite.PixelsPerUnit);
        // For a picture 2 units high and a pivot at 0, toPivot is (0, -1): this object goes down
        // by 1 and the picture up by 1. At 0.5, or without a sprite, nothing is shifted.
        Object.LocalPosition = toPivot;
        _spriteRenderer.Object.LocalPosition = -toPivot;
        _shadow.Sprite = atlas.GetSprite(SpriteName + Sprite.ShadowEnding);
        // Subtracted and not assigned, because the shadow has an offset of its own that must be
        // kept. This counts on one load per object.
        _shadow.Object.LocalPosition -= toPivot;
    }

    private IEnumerator PlayPlaced(Action? onFinished)
    {
        // The callback has to wait for the animator here, since starting the animation returns at
        // once.
        yield return _animator.PlayToEnd(AnimationKey.PLACED);
        onFinished?.Invoke();
    }

    private void DisableEffects()
    {
        _placeEffect?.Object.SetActive(false);
        _okEffect?.Object.SetActive(false);
    }
}
