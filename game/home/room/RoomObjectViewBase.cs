/*
 * What RoomObjectHolder needs of a look, whatever it is drawn with. The holder calls OnShown on
 * the chosen look and OnHidden on the others.
 */
namespace Brindlecourt;

/// <summary>One look of a piece of furniture.</summary>
public abstract class RoomObjectViewBase : Behaviour, IRoomClickable
{
    /// <summary>
    /// Null makes the change window hide the button of this look.
    /// </summary>
    public abstract Sprite? RoomObjectIcon { get; }

    public abstract SpriteRenderer Picture { get; }

    public abstract int SortingOrder { get; }

    /// <summary>
    /// An implementation must call onFinished at the end, as the holder only hands it on.
    /// </summary>
    public abstract void PlayPlacedAnimation(Action? onFinished);

    public abstract void PlayClickedAnimation();

    public abstract void PlayChangedAnimation();

    public abstract void PlayChangeOkAnimation();

    public abstract void OnShown();

    public abstract void OnHidden();

    public abstract void StopPlaceEffectEmitter();

    public abstract void StopOkEffectEmitter();

    public abstract void UpdateCollider(bool isEnabled);

    public abstract void UpdateParticleSpriteShape();

    public abstract void LoadSprite(SpriteAtlas atlas);
}
