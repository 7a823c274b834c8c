/*
 * A match, a gimmick trigger and plain damage all end in OnDamageInObject, which breaks the glass
 * once and ignores later hits.
 */
namespace Brindlecourt;

/// <summary>A cell under a glass dome. Whatever happens to the piece in it breaks the glass, which counts at once.</summary>
public sealed class PuzzleTransparentCoverSlot : PuzzleSlot, IReceiveActionTrigger
{
    [FromTemplate] private SpriteRenderer _coverRenderer = null!;
    [FromTemplate] private Animator _animator = null!;

    /// <summary>
    /// Stalls count covers where this is false as glass still lying, and may lay new glass where it
    /// is true.
    /// </summary>
    public bool IsReleased { get; private set; }

    public override void Init(PuzzleSlotInfo slotInfo)
    {
        base.Init(slotInfo);
        OrderInLayerUpdater.Update(_coverRenderer, (int)PuzzleSortingLayerType.TransparentCoverSlot);
    }

    public override void OnDamageInObject(int damage)
    {
        if (IsReleased || damage < 1)
        {
            return;
        }

        // Set before Release, so that a further hit set off by it returns early.
        IsReleased = true;
        PuzzleProductionGenerator.Instance.PlayParticle(PuzzleParticleType.VanishTransparentCoverSlotParticle, Object.Position);
        // The cover stays visible until the animation ends, but the release below does not wait
        // for that.
        StartRoutine(_animator.Play(AnimationKey.VANISH, () => _coverRenderer.Object.SetActive(false)));
        Release();
    }

    public void OnTriggerMatch() => OnDamageInObject(1);

    public void OnTriggerGimmick() => OnDamageInObject(1);
}
