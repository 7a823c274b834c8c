/*
 * Plays the arrival and the removal of a piece of dirt and tells the caller when each is over.
 * Both go through Play, which starts a routine that waits for the animator and then briefly for
 * the particles. The object is not hidden after a removal; that is left to the callback.
 */
using System.Collections;

namespace Brindlecourt;

/// <summary>Dirt that a story brings or takes away. Its picture has its name in the room's atlas.</summary>
public sealed class RoomDirtyObject : Behaviour
{
    private const float MostEffectSeconds = 0.5f;

    [FromTemplate] private RoomObjectEffectPlace? _addEffect;
    [FromTemplate] private RoomObjectEffectRemove? _removeEffect;
    [FromTemplate] private SpriteRenderer _spriteRenderer = null!;
    [FromTemplate] private Animator _animator = null!;

    public SpriteRenderer Picture => _spriteRenderer;

    public void PlayAddAnimation(Action? onFinished) => Play(AnimationKey.PLACED, _addEffect, onFinished);

    public void PlayRemovedAnimation(Action? onFinished) => Play(AnimationKey.REMOVED, _removeEffect, onFinished);

    public void StopAddEffectEmitter() => _addEffect?.StopEmitter();

    public void StopRemoveEffectEmitter() => _removeEffect?.StopEmitter();

    public void UpdateParticleSpriteShape()
    {
        // This also creates the particles on first use; without them IsPlaying is false and
        // PlayAndWait does not wait for an effect.
        _removeEffect?.UpdateSpriteShape(_spriteRenderer);
        _addEffect?.UpdateSpriteShape(_spriteRenderer);
    }

    public void LoadSprite(SpriteAtlas atlas) => _spriteRenderer.Sprite = atlas.GetSprite(Object.Name);

    public void SetDefault()
    {
        // A routine stopped here does not reach its callback, so nobody may still be waiting for
        // it.
        StopAllRoutines();
        _animator.Play(AnimationKey.DEFAULT);
    }

    private void Play(int trigger, RoomObjectEffect? effect, Action? onFinished)
    {
        // Dirt can be switched off until its story adds it, see RoomLoader.Dress.
        Object.SetActive(true);
        StartRoutine(PlayAndWait(trigger, effect, onFinished));
    }

    private IEnumerator PlayAndWait(int trigger, RoomObjectEffect? effect, Action? onFinished)
    {
        yield return _animator.PlayToEnd(trigger);
        // With frames of 0.25 seconds this waits two frames at most; without an effect it waits
        // none.
        for (var seconds = 0f; effect is not null && effect.IsPlaying() && seconds < MostEffectSeconds; seconds += Time.Delta)
        {
            yield return null;
        }

        onFinished?.Invoke();
    }
}
